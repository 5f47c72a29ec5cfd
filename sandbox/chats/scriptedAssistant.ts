import { is } from '../../src/api/codes'
import { AiResult, AiSearch, type AiChatGoods, type AiQuestion } from '../../src/api/records/chat'
import type { Buyer } from '../buyer'
import { later, minute } from '../clock'
import { findByWords, terms } from '../search/words'
import type { Goods } from '../seed/catalogue'
import { advice } from '../seed/chats'
import { assistantWrites } from './arrivals'
import type { AiMessage } from './chat'

/**
 * The assistant finds goods within two seconds, and thinks for four about anything else. It has nothing to say of what
 * it doesn't know. Who asks "慢" waits ten minutes.
 */
export function expectAssistant(buyer: Buyer, { sessionId, ...question }: AiQuestion) {
  const { recordContent, type } = question
  const isSearch = is(type, AiSearch.goods)
  const write = () =>
    assistantWrites(buyer, { sessionId, ...(isSearch ? findIn(recordContent) : think(recordContent)) })
  later(buyer.world, recordContent === '慢' ? 10 * minute : isSearch ? 2000 : 4000, write)
}

const think = (question: string): Partial<AiMessage> => ({
  resultType: AiResult.text,
  recordContent: advice.find(([about]) => about.test(question))?.[1] ?? '',
})

/** Three goods of the kind that the question speaks of. */
function findIn(question: string): Partial<AiMessage> {
  const kind = terms.find(term => question.includes(term)) ?? question
  const found = findByWords(kind).slice(0, 3)
  return {
    resultType: AiResult.goods,
    goodsObj: found.map((item, index) => assistantCard(item, `${kind}热卖榜第${index + 1}名`)),
  }
}

const assistantCard = (
  { goodsId, title, images, spuCode, price, article, sales }: Goods,
  rankName: string,
): AiChatGoods => ({
  id: goodsId,
  title,
  imageUrl: images[0],
  spuCode,
  shopPrice: price,
  rankName,
  highlights: article.features.join('、'),
  recommendedReason: `已售${sales}件，老客户回购多`,
})
