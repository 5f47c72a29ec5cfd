/*
 * Serves help articles and business tips from fixed seed data. Help is read in three steps, from
 * types to titles to the text of one article, and lists leave out what the next step brings. Tips
 * get their dates from the beginning of the world: the first is dated 3 days before it, the second
 * 13.
 */
import type { BusinessTip } from '../../src/api/records/article'
import { paged, refuse, type Answers } from '../answer'
import { day, writtenTime } from '../clock'
import { businessTips } from '../seed/businessTips'
import { helpTypes } from '../seed/help'
import type { World } from '../world'

/** One comes out every ten days. */
const tipsOf = ({ begun }: World) =>
  businessTips.map((tip, index): BusinessTip => ({
    id: tip.id,
    mainMapUrl: tip.picture,
    subjectName: tip.subject,
    createDate: writtenTime(begun - (3 + 10 * index) * day),
    content: tip.html,
  }))

/** What buyers can read: help, and tips for their business. */
export const answers = {
  'bill.getHelpTypes': ({ query }) => {
    const page = paged(helpTypes, query)
    return { ...page, rows: page.rows.map(({ id, name }) => ({ id, name })) }
  },
  'bill.getHelps': ({ path: [id], query }) => {
    // An id that isn't a number becomes NaN, equals no id and so ends in the refusal.
    const { articles } = helpTypes.find(type => type.id === Number(id)) ?? refuse('帮助分类不存在')
    const page = paged(articles, query)
    return { ...page, rows: page.rows.map(article => ({ id: article.id, title: article.title })) }
  },
  'bill.getHelpContent': ({ path: [id] }) => {
    // The path names the article alone, so the articles of all types are searched.
    const article = helpTypes.flatMap(({ articles }) => articles).find(text => text.id === Number(id))
    return { msg: (article ?? refuse('文章不存在')).html }
  },

  'system.getBSs': ({ world, query }) => paged(tipsOf(world), query),
  'system.getBSsId': ({ world, path: [id] }) => ({
    data: tipsOf(world).find(tip => tip.id === Number(id)) ?? refuse('文章不存在'),
  }),
} satisfies Answers
