import { is } from '../src/api/codes'
import { ChatKind } from '../src/api/records/chat'
import type { CallKey } from './answer'
import { worldState } from './world'

/**
 * In what back ends differ though they answer the same. The sandbox can take on each of these:
 *
 * - "no messages": a success says nothing
 * - "nulls": what is empty is null, be it a list, a text or a record
 * - "gaps": it is missing
 * - "text ids": ids are texts of 19 digits, which no number holds exactly
 * - "text numbers": codes, counts and prices are texts
 * - "short days": the names of lists that belong to a day are written "20260102"
 */
export const allHabits = ['no messages', 'nulls', 'gaps', 'text ids', 'text numbers', 'short days'] as const

export type Habit = (typeof allHabits)[number]
type Habits = ReadonlySet<Habit>

export function readHabits(names: readonly string[]): Habits {
  const stranger = names.find(name => !allHabits.includes(name as Habit))
  if (stranger !== undefined) throw new Error(`"${stranger}" is none of the habits: ${allHabits.join(', ')}.`)
  return new Set(names as Habit[])
}

/** `SANDBOX_HABITS="nulls,text ids" npm run tour` lets every sandbox begin with these, and "all" with all. */
const { SANDBOX_HABITS: wanted = '' } = process.env
const fromStart = readHabits(wanted === 'all' ? allHabits : wanted.split(',').filter(Boolean))

export const habitsOf = worldState('habits', () => new Set(fromStart))

/** Their message is what was asked for. */
const answeredByMessage = new Set<CallKey>([
  'bill.getHelpContent',
  'index.kingKongDistrictBannerImg',
  'me.visitQrcode',
  'order.getActServiceProviderInfo',
  'order.refundApplyCheckForLocal',
])

/** Their data are an id. */
const answeredById = new Set<CallKey>(['csSeller.getChatSend', 'service.getChatSend'])

/** The reply to a successful call, as a back end with these habits gives it. */
export function replyWith(habits: Habits, keys: CallKey[], reply: Record<string, unknown>) {
  const isSilent = habits.has('no messages') && !keys.some(key => answeredByMessage.has(key))
  const { data, ...others } = isSilent ? { ...withoutPraise(reply), data: withoutPraise(reply.data) } : reply
  return {
    ...(tellWith(habits, others) as object),
    data: tellWith(habits, data, keys.some(key => answeredById.has(key)) ? 'id' : 'data'),
  }
}

/** Some replies say within their data, too, how it went. What speaks against a step stays. */
function withoutPraise<Told>(told: Told): Told {
  const { msg, ...others } = Object(told) as { msg?: string; code?: string | number }
  return msg === undefined || Number(others.code) === 0 ? told : (others as Told)
}

/** Any value under its name, as a back end with these habits tells it. */
export function tellWith(habits: Habits, value: unknown, name = ''): unknown {
  if (isEmpty(value)) return habits.has('gaps') ? undefined : habits.has('nulls') ? null : value
  if (Array.isArray(value)) return value.map(item => tellWith(habits, item, name))
  if (typeof value === 'object') {
    const isCard = is((value as { recordType?: ChatKind }).recordType, ChatKind.goods, ChatKind.shop)
    const fields = Object.entries(value!).map(([field, content]) => [
      habits.has('short days') ? field.replace(/^(\d{4})-(\d\d)-(\d\d)$/, '$1$2$3') : field,
      tellWith(habits, content, isCard && field === 'recordContent' ? 'id' : field),
    ])
    return Object.fromEntries(fields)
  }
  const isNumber = typeof value === 'number'
  if (value && holdsIds.test(name) && /^\d{1,10}(,\d{1,10})*$/.test(`${value}`))
    return habits.has('text ids') ? `${value}`.replace(/\d+/g, longId) : value
  return isNumber && habits.has('text numbers') ? `${value}` : value
}

/** The topic of a buyer, or of a show, ends with its id. */
export const topicWith = (habits: Habits, topic: string) =>
  topic.replace(/\d+$/, id => tellWith(habits, id, 'id') as string)

/** The values that a page is opened with: of all habits, they know only the long ids. */
export const valuesWith = <Values>(habits: Habits, values: Values) =>
  tellWith(readHabits([...habits].filter(habit => habit === 'text ids')), values) as Values

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && !Object.keys(value).length)

/**
 * How good a second-hand goods is has a code, whatever its name says. A bank's region has its id for a code, and one call
 * answers by an id in its message.
 */
const holdsIds = /^id$|(?<!^fineness)Ids?$|IdList$|^bankAddress\w*Code$|^msg$/

const longId = (id: string) => `77000000${id.padStart(10, '0')}7`

/** What the app sends, with the sandbox's own ids in place of the long ones. One that was rounded isn't found. */
export const withOwnIds = (sent: string) =>
  sent.replace(/"77000000(\d{10})7"|77000000(\d{10})7/g, (_, alone, within) => `${Number(alone ?? within)}`)
