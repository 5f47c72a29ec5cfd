import { del, get, post, type ApiResponse, type Reply } from './entry'
import type { AccessToken, UserInfo } from './records/account'
import type { Captcha, SmsCodeRequest } from './records/captcha'
import type { DictGroup } from './records/dict'
import type { CarrierLogin, PasswordLogin, PasswordReset, SmsLogin } from './records/login'
import type { Region } from './records/region'
import type { VersionRecord } from './records/version'

export const common = {
  /** Check an SMS verification code that the user typed. */
  verifyCode: post<ApiResponse, { phoneNumber: string; code: string; type: string }>(
    '/message/v1/common/sms/verifyCode',
    { auth: false },
  ),
  /** Latest app version for the terminal, platform and current version. */
  checkVersion: get<Reply<VersionRecord>, { appId: string; platform: string; version: string }>(
    '/community/v1/upgrade/lastVersion',
    { auth: false },
  ),
  /** Provinces. */
  getProvince: get<Reply<Region[] | null>>('/community/v1/manager/area/getProvinceList'),
  /** Cities of a province. */
  getCity: get<Reply<Region[] | null>, { provinceId: Region['id'] }>(
    '/community/v1/manager/area/getCityList',
  ),
  /** Districts of a city. */
  getDistrict: get<Reply<Region[] | null>, { cityId: Region['id'] }>(
    '/community/v1/manager/area/getCountyList',
  ),
  /** Streets of a district. */
  getStreet: get<Reply<Region[] | null>, { countyId: Region['id'] }>(
    '/community/v1/manager/area/getStreetList',
  ),
  /** Device and location report when the app opens or comes back. */
  reportAppOpen: post<
    ApiResponse,
    { deviceInfo: object; location: string; deviceInfo2: object; oaid: string }
  >('/account/openAppLog'),
  /** A captcha before an SMS code is sent: a picture with a calculation, or a slider. */
  getCaptcha: get<Reply<Captcha>, { captchaType?: 'SLIDER' }>('/message/v1/common/sms/sendCode/preCheck', {
    auth: false,
  }),
  /** Send an SMS verification code, with the captcha answer. */
  smsCode: get<ApiResponse, SmsCodeRequest>('/message/v1/common/sms/sendCode', { auth: false }),
}

export const login = {
  /** Password login; the reply's data carries access_token. */
  formLogin: post<Reply<AccessToken>, PasswordLogin>('/auth/login', { auth: false }),
  /** Login with an SMS code. */
  smsCodeLogin: post<Reply<AccessToken>, SmsLogin>('/auth/sms-login', { auth: false }),
  /** Register a buyer. */
  register: post<Reply<AccessToken>, SmsLogin>('/auth/register', { auth: false }),
  /** Set a new password with an SMS code. */
  resetPassword: post<Reply<AccessToken>, PasswordReset>('/auth/sms-retrieve-password', { auth: false }),
  /** The login profile UserInfo. */
  getInfo: get<UserInfo>('/account/user/getInfo'),
  /** One-key login through the mobile carrier. */
  univerify: post<Reply<AccessToken>, CarrierLogin>('/auth/univerify-login', { auth: false }),
  /** End the session on the server. */
  logout: del('/auth/logout'),
}

export const dict = {
  /** One dictionary; {0} = the dictionary type. */
  listData: get('/account/dict/data/type/{0}'),
  /** All dictionary groups (DictGroup). */
  allData: get<Reply<DictGroup[]>>('/account/dict/list'),
}

export const log = {
  /** An app log report; {0} = the report type. */
  report: post<ApiResponse, object>('/community/v1/app/logs/{0}', { auth: false }),
  /** Start of an online-time span (app in front). */
  onlineTimeIn: post('/account/v1/buyer/onlineTime/in', { auth: false }),
  /** End of an online-time span (app in back). */
  onlineTimeOut: post('/account/v1/buyer/onlineTime/out', { auth: false }),
}

export const user = {
  /** The user's profile record. */
  getProfile: get('/account/user/profile/'),
}
