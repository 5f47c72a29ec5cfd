import type { Id } from '@/api'
import { is } from '@/api/codes'
import type { ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import { events } from '@/shell'

/** What a buyer had written about goods, by their id, when he went back to change something first. */
const notes = new Map<Id, string>()
events.on('userLogOut', () => notes.clear())

const boughtIn = ({ goodsInfoDTOList }: Pick<ConfirmShopGroup, 'goodsInfoDTOList'>) =>
  goodsInfoDTOList.filter(({ isGift }) => is(isGift, 0)).map(({ goodsId }) => goodsId)

/** Gives an order the notes that were written when the same goods were about to be ordered. */
export function restoreNotes({ orderDetailList }: ConfirmOrderData) {
  for (const group of orderDetailList)
    group.noteMessage ??= boughtIn(group)
      .map(goodsId => notes.get(goodsId))
      .find(Boolean)
}

/** Keeps the notes of an order that is left. With an order that is placed they have done their work. */
export function keepNotes({ orderDetailList }: ConfirmOrderData, isPlaced: boolean) {
  for (const group of orderDetailList)
    for (const goodsId of boughtIn(group)) {
      if (isPlaced || !group.noteMessage) notes.delete(goodsId)
      else notes.set(goodsId, group.noteMessage)
    }
}
