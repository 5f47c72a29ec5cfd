/** A log-in to the buyer's account. */
export interface LoginRecord {
  userName: string
  accessTime: string
  curLoginAddress: string
  /** Where the buyer usually logs in. */
  preLoginAddress: string
  /** 0: nothing is wrong with it. */
  status: number
  /** 1: from an unusual place. */
  addressAbnormalFlag: number
  /** 1: on an unusual device. */
  deviceAbnormalFlag: number
}

/** What log-ins are looked for by. Without a value a field lets all of them pass. */
export interface LoginFilter {
  /** 0: from an unusual place, 1: on an unusual device. */
  status: 0 | 1 | null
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
