import { shallowReactive } from 'vue'
import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import type { PopupContents } from './homePopupChain'

/** What could pop up, as the back end has told it last: a window has it at once, and asks anew. */
export const popupContents = shallowReactive<PopupContents>({})

events.on('userLogOut', () => {
  for (const name of Object.keys(popupContents)) delete popupContents[name as keyof PopupContents]
})

/** What the back end leaves out has been claimed. */
const noGifts = { kelboNum: 0, mktCouponDtoList: null, canGetCouponDtoList: null }

export async function loadGifts() {
  Object.assign(popupContents, noGifts, (await $http('index.getBuyerKelboByRegister')).data)
}

async function advertAt(ascription: 'index_popup' | 'mkt_popup') {
  const { data } = await $http('index.getAdvertisements', { ascription })
  return data?.[0]?.groups?.[0]
}

/** A picture, or else the progress in the activity that is named in its place. What is gone meanwhile stays. */
export async function loadAdverts() {
  const picture = await advertAt('index_popup')
  if (picture) return void (popupContents.dataSource = picture)
  const named = await advertAt('mkt_popup')
  if (!named) return
  const { data } = await $http('index.getActivityProcess')
  const activity = data?.find(({ id }) => isSameId(id, named.objectId))
  if (activity) popupContents.activityProcess = activity
}
