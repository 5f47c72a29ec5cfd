/** A captcha to answer before an SMS code is sent. */
export interface Captcha {
  uuid: string
  /** A slider's background as an image source; otherwise the Base64 text of a picture with a calculation. */
  checkImageBase64Str: string
  /** The slider's piece as an image source. */
  templateImageBase64Str?: string
}
