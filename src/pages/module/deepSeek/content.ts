import { is } from '@/api/codes'
import { AiResult, type AiChatGoods } from '@/api/records/chat'
import { isQuestion, type AssistantMessage } from './assistantHistory'

const nothingFound = '抱歉，Zivo知识量有限，没有查询到您所说的相关内容，切换其他关键词试试~'

/** What there is to see of a question or an answer: goods, a text in Markdown, or nothing that this app knows. */
export function contentOf(message: AssistantMessage): { goods?: AiChatGoods[]; text?: string } {
  const { resultType, goodsObj, recordContent: text } = message
  if (isQuestion(message)) return { text }
  if (is(resultType, AiResult.goods) && goodsObj?.length) return { goods: goodsObj }
  if (!resultType || is(resultType, AiResult.goods, AiResult.text)) return { text: text || nothingFound }
  return {}
}
