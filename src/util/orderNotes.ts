import type { Id } from '@/api'
import { is } from '@/api/codes'
import type { ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import { buyerStorage } from '@/norvane-df/buyerStorage'

interface Note {
  text: string
  /** The shop that it was written to. */
  seller?: Id
  /** What else he had chosen for their order, by its names on the page. */
  choices?: Record<string, string>
  /** When it was written. */
  since: number
}

/** What a buyer has written about goods that he hasn't ordered yet, by their id. */
const storage = buyerStorage<Record<Id, Note>>('orderNotes', { untilLogOut: true })

const day = 86_400_000

/** Whoever comes back later than that has something else in mind. */
const recentNotes = (): Record<Id, Note> =>
  Object.fromEntries(Object.entries(storage.get() ?? {}).filter(([, { since }]) => Date.now() - since < day))

const boughtIn = ({ goodsInfoDTOList }: Pick<ConfirmShopGroup, 'goodsInfoDTOList'>) =>
  goodsInfoDTOList.filter(({ isGift }) => is(isGift, 0)).map(({ goodsId }) => goodsId)

/**
 * Gives an order the notes that were written when the same goods were about to be ordered. Tells what else was chosen then:
 * beside his own words the buyer would take what the market offers for that.
 */
export function restoreNotes({ orderDetailList }: ConfirmOrderData): Record<string, string> {
  const notes = recentNotes()
  for (const group of orderDetailList)
    group.noteMessage ||= boughtIn(group)
      .map(goodsId => notes[goodsId]?.text)
      .find(Boolean)
  return Object.assign({}, ...orderDetailList.flatMap(boughtIn).map(goodsId => notes[goodsId]?.choices))
}

/** Keeps the notes of an order until that is placed, and what else has been chosen for it. */
export function keepNotes({ orderDetailList }: ConfirmOrderData, choices: Record<string, string> = {}) {
  const notes = recentNotes()
  for (const group of orderDetailList)
    for (const goodsId of boughtIn(group)) {
      const text = group.noteMessage ?? ''
      if (text || Object.keys(choices).length)
        notes[goodsId] = { text, seller: group.sellerId, choices, since: Date.now() }
      else delete notes[goodsId]
    }
  storage.set(notes)
}

/**
 * The notes about goods that have been ordered have done their work, also where they were written for others of the same
 * shop, too, which the buyer has left out.
 */
export function forgetNotes(ordered: { goodsId: Id }[]) {
  const notes = recentNotes()
  const sent = ordered.flatMap(({ goodsId }) => notes[goodsId] ?? [])
  for (const { goodsId } of ordered) delete notes[goodsId]
  for (const note of Object.values(notes))
    if (sent.some(({ text, seller }) => text === note.text && seller === note.seller)) note.text = ''
  storage.set(notes)
}
