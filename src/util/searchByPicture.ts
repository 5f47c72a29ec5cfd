import { index } from '@/api/home'
import { SearchMode, type FoundGoods } from '@/api/records/search'
import { sendFile } from '@/norvane-df/request/upload'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'
import type { ComprehensiveSearchContext } from '@/norvane-df/store/storeExt'
import { showModal, showToast } from '@/shell'
import { takeFiles } from './takeFiles'

/** Lets the user take or choose a picture to search for. */
export async function takePicture(): Promise<File | undefined> {
  const [picture] = await takeFiles({ purpose: '以图搜图', shrink: true })
  return picture
}

/**
 * Opens the page of goods that look like a picture, as soon as they are found. After a failure the user can try again
 * without taking another picture, unless this one is too large.
 */
export async function searchByPicture(picture: File, market?: ComprehensiveSearchContext): Promise<void> {
  const { data, msg, cancelled, tooLarge } = await send(picture, market)
  if (cancelled) return showToast(msg)
  if (tooLarge) {
    showToast(msg)
    const other = await takePicture()
    return other && searchByPicture(other, market)
  }
  if (!data) {
    const triesAgain = await showModal({ content: msg, confirmText: '重试' })
    return triesAgain ? searchByPicture(picture, market) : undefined
  }
  useExtStore().SET_IMGAGEDATA(data)
  // With its address the page can search for the same picture elsewhere.
  const query = { url: URL.createObjectURL(picture) }
  await router.push({ path: '/pages/module/recommend/image-search', query })
}

/** The picture that has been given an address. */
export async function pictureAt(url: string): Promise<File> {
  const blob = await (await fetch(url)).blob()
  return new File([blob], blob.type.replace('image/', 'picture.'), { type: blob.type })
}

/** Goods that look like a picture, on the whole platform or in a market. Gives nothing after a failure; the user is told. */
export async function findByPicture(
  picture: File,
  market?: ComprehensiveSearchContext,
): Promise<FoundGoods[] | undefined> {
  const { data, msg } = await send(picture, market)
  if (!data) showToast(msg)
  return data
}

const send = (picture: File, market?: ComprehensiveSearchContext) =>
  sendFile(index.imagesearch, picture, { field: 'imageFile', texts: placeOf(market), loading: '搜索中' })

/** The fields that keep a search within a market. */
function placeOf(market?: ComprehensiveSearchContext): Record<string, string> {
  if (!market || !isWithin(market)) return { from: '', comprehensiveId: '', streetId: '' }
  const { comprehensiveId, streetId } = market
  return {
    from: 'comprehensiveMarketGoods',
    comprehensiveId: String(comprehensiveId),
    streetId: String(streetId ?? ''),
  }
}

/** Whether a search keeps to its market. Without one it looks everywhere. */
export const isWithin = ({ comprehensiveId, searchMode }: ComprehensiveSearchContext) =>
  searchMode === SearchMode.inMarket && comprehensiveId !== ''
