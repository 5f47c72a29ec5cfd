export interface PasswordLogin {
  username: string
  password: string
}

/** A log-in or a registration with an SMS code. */
export interface SmsLogin {
  mobile: string
  smsVerificationCode: string
}

export interface PasswordReset extends SmsLogin {
  password: string
  rePassword: string
}

/** What the phone's carrier says of the SIM card. */
export interface CarrierLogin {
  appid: string
  access_token: string
  openid: string
}
