import { showActionSheet } from './feedback'
import { getManifest } from './table'

/** What the mobile carrier confirms: the phone's own number, as a token for the back end. */
export interface CarrierLogin {
  access_token: string
  openid: string
}

const choices = ['本机号码一键登录', '没有SIM卡']
let choice = -1

/** The services by which the phone lets a user log in. */
export const loginProviders = async () => ['univerify']

/** Identifies the app to the carrier; an empty text when the build has none. */
export const appId = () => getManifest().appId

/**
 * Prepares the log-in by the phone's own number. A browser has no SIM card, so a sheet stands in for the
 * carrier's view. Rejects without a card.
 */
export async function prepareCarrierLogin() {
  choice = await showActionSheet(choices)
  if (choice === 1) throw new Error('No SIM card.')
}

/** Rejects when the user turns back. */
export async function carrierLogin(): Promise<CarrierLogin> {
  if (choice !== 0) throw new Error('Cancelled.')
  return { access_token: crypto.getRandomValues(new Uint32Array(4)).join(''), openid: 'browser' }
}

/** Takes the carrier's view away; the sheet has gone by itself. */
export const closeCarrierLogin = () => void (choice = -1)
