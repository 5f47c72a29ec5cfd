/** A captcha to answer before an SMS code is sent. */
export interface Captcha {
  uuid: string
  /** A slider's background as an image source; otherwise the Base64 text of a picture with a calculation. */
  checkImageBase64Str: string
  /** The slider's piece as an image source. */
  templateImageBase64Str?: string
}

/** Asks for an SMS code with the answer to a captcha: a calculation's result, or where a slider's piece was dropped. */
export interface SmsCodeRequest {
  phoneNumber: string
  /** What the code is for. */
  type: string
  uuid: string
  checkCode?: string
  captchaType?: 'SLIDER'
  x?: number
  y?: number
  checkImageWidth?: number
  checkImageHeight?: number
}
