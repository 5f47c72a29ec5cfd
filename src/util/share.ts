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

/** For a goods or a shop that has no summary of its own. */
export const shareSummary = '我在五金Quellan平台上发现一款超好的产品，赶紧跟我一起来体验！'

/** Shares a page. Whoever can't open the mini program is led to the web page at the same path. */
export function shareCard({ title, summary, path }: MiniProgramShareCard) {
  share({ title, text: summary, url: SHARE_URL + path }).catch(error => console.info('Not shared:', error))
}
