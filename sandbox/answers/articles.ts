import type { BusinessTip } from '../../src/api/records/article'
import { paged, refuse, type Answers } from '../answer'
import { day, now, writtenTime } from '../clock'
import { businessTips } from '../seed/businessTips'
import { helpTypes } from '../seed/help'
import { worldState } from '../world'

/** One comes out every ten days. */
const tips = worldState(world =>
  businessTips.map((tip, index): BusinessTip => ({
    id: tip.id,
    mainMapUrl: tip.picture,
    subjectName: tip.subject,
    createDate: writtenTime(now(world) - (3 + 10 * index) * day),
    content: tip.html,
  })),
)

/** What buyers can read: help, and tips for their business. */
export const articleAnswers = {
  'bill.getHelpTypes': ({ query }) => {
    const page = paged(helpTypes, query)
    return { ...page, rows: page.rows.map(({ id, name }) => ({ id, name })) }
  },
  'bill.getHelps': ({ path: [id], query }) => {
    const { articles } = helpTypes.find(type => type.id === Number(id)) ?? refuse('帮助分类不存在')
    const page = paged(articles, query)
    return { ...page, rows: page.rows.map(article => ({ id: article.id, title: article.title })) }
  },
  'bill.getHelpContent': ({ path: [id] }) => {
    const article = helpTypes.flatMap(({ articles }) => articles).find(text => text.id === Number(id))
    return { msg: (article ?? refuse('文章不存在')).html }
  },

  'system.getBSs': ({ world, query }) => paged(tips(world), query),
  'system.getBSsId': ({ world, path: [id] }) => ({
    data: tips(world).find(tip => tip.id === Number(id)) ?? refuse('文章不存在'),
  }),
} satisfies Answers
