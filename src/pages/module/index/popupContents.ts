import { shallowReactive } from 'vue'
import type { PictureLink } from '@/api/records/advert'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import type { PopupContents } from './homePopupChain'

/** What could pop up, as the back end has told it last: a window has it at once, and asks anew. */
export const popupContents = shallowReactive<PopupContents>({})

events.on('userLogOut', () => {
  for (const name of Object.keys(popupContents)) delete popupContents[name as keyof PopupContents]
})

export async function loadGifts() {
  Object.assign(popupContents, (await $http('index.getBuyerKelboByRegister')).data)
}

async function loadAdvert(ascription: string, keep: (advert: PictureLink) => unknown) {
  const { data } = await $http('index.getAdvertisements', { ascription })
  const advert = data?.[0]?.groups?.[0]
  if (advert) keep(advert)
}

/** Neither waits for the other one, nor fails with it. */
export const loadAdverts = () =>
  Promise.allSettled([
    loadAdvert('index_popup', advert => (popupContents.dataSource = advert)),
    loadAdvert('mkt_popup', ({ objectId }) => (popupContents.activityProgressId = objectId)),
  ])
