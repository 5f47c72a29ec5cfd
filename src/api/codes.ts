import type { Id } from './entry'

/**
 * A code as it arrives: its number, or the text of it. The enum that names it stands beside the record. Whoever reads
 * one asks `is` or `has`, as `===` knows only one of the two forms; a table with the names for its keys knows both.
 */
export type CodeOf<Names extends number> = Names | `${Names}`

/**
 * "Yes" or "no" as it arrives. `isSet` reads it, and takes whatever isn't a plain yes for a no. Where only a plain no
 * counts, the field is a `CodeOf<0 | 1>`, and `is(field, 0)` asks for that.
 */
export type Flag = boolean | CodeOf<0 | 1>

/** The names that a code can be compared with. Of one that has come through an address there is only the text. */
type NamesOf<Code> = [Extract<Code, number>] extends [never] ? NumberIn<Code> : Extract<Code, number>
type NumberIn<Text> = Text extends `${infer Value extends number}` ? Value : never

/** Whether a code is one of these: `is(order.buyerOrderStatus, BuyerOrderStatus.unpaid)`. */
export const is = <Code extends string | number | boolean>(
  code: Code | null | undefined,
  ...names: NamesOf<NoInfer<Code>>[]
): boolean => names.some(name => String(name) === String(typeof code === 'boolean' ? Number(code) : code))

/** Whether a code is among others: `has(goods.mktActivity, Activity.live)`. A text holds codes of one digit. */
export const has = <Code extends string | number>(
  codes: string | readonly Code[] | null | undefined,
  name: NamesOf<NoInfer<Code>>,
): boolean => [...(codes ?? [])].some(code => String(code) === String(name))

export const isSet = (flag: Flag | null | undefined): boolean => Number(flag) === 1

/** A few flags also say yes by another number than 1. */
export const isNonZero = (flag: unknown): boolean => Boolean(Number(flag))

/**
 * Whether two ids name the same record. `===` doesn't tell, as either may be a number or its text: from the back end, an
 * address, a message. Where one is missing there is no record.
 */
export const isSameId = (one: Id | null | undefined, other: Id | null | undefined): boolean =>
  one != null && String(one) === String(other)

/** Whether a record came after another one of its kind: ids grow, also those that are too long for a number. */
export function isNewer(one: Id, other: Id): boolean {
  const [mine, others] = [String(one), String(other)]
  return mine.length === others.length ? mine > others : mine.length > others.length
}

/**
 * An id as the number that many calls want. One that is too long for a number would come to name another record, so it
 * stays as it came.
 */
export const numericId = (id: Id): Id => (String(Number(id)) === String(id) ? Number(id) : id)

/** Whether a file of the back end, which has a MIME type, is a video. Otherwise it's a picture. */
export const isVideo = ({ annexType }: { annexType?: string | null }): boolean =>
  annexType?.startsWith('video') ?? false
