import type { Id } from '@/api'
import { is } from '@/api/codes'
import type { ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import { buyerStorage } from '@/norvane-df/buyerStorage'

/** What a buyer has written about goods that he hasn't ordered yet, by their id. */
const storage = buyerStorage<Record<Id, string>>('orderNotes', { untilLogOut: true })

const boughtIn = ({ goodsInfoDTOList }: Pick<ConfirmShopGroup, 'goodsInfoDTOList'>) =>
  goodsInfoDTOList.filter(({ isGift }) => is(isGift, 0)).map(({ goodsId }) => goodsId)

/** Gives an order the notes that were written when the same goods were about to be ordered. */
export function restoreNotes({ orderDetailList }: ConfirmOrderData) {
  const notes = storage.get() ?? {}
  for (const group of orderDetailList)
    group.noteMessage ??= boughtIn(group)
      .map(goodsId => notes[goodsId])
      .find(Boolean)
}

/** Keeps the notes of an order. With an order that is placed they have done their work. */
export function keepNotes({ orderDetailList }: ConfirmOrderData, isPlaced: boolean) {
  const notes = { ...storage.get() }
  for (const group of orderDetailList)
    for (const goodsId of boughtIn(group)) {
      if (isPlaced || !group.noteMessage) delete notes[goodsId]
      else notes[goodsId] = group.noteMessage
    }
  storage.set(notes)
}
