import { SHARE_URL } from '@/env'
import { share } from '@/shell'

/** A card in a chat that opens a page of the companion mini program. */
export interface MiniProgramShareCard {
  title: string
  summary?: string
  imageUrl?: string
  /** The mini program's page with its query. */
  path: string
}

/** Shares a page. Whoever can't open the mini program is led to the web page at the same path. */
export function shareCard({ title, summary, path }: MiniProgramShareCard) {
  share({ title, text: summary, url: SHARE_URL + path }).catch(error => console.info('Not shared:', error))
}
