import type { CodeOf, Flag } from '../codes'

/** A log-in to the buyer's account. */
export interface LoginRecord {
  userName: string
  accessTime: string
  curLoginAddress: string
  /** Where the buyer usually logs in. */
  preLoginAddress: string
  /** Something is unusual about it: */
  status: CodeOf<0 | 1>
  /** the place, */
  addressAbnormalFlag: Flag
  /** or the device. */
  deviceAbnormalFlag: Flag
}

/** What is unusual about the log-ins that are looked for. */
export enum LoginOddity {
  place = 0,
  device = 1,
}

/** What log-ins are looked for by. Without a value a field lets all of them pass. */
export interface LoginFilter {
  status: LoginOddity | null
  /** "2025-05-01 08:00" */
  accessTimeStart: string | null
  accessTimeEnd: string | null
}

export interface LoginSearch extends LoginFilter {
  userName: string | null
}

export interface NewPassword {
  password: string
  rePassword: string
}
