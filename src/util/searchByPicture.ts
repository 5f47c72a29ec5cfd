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
  const answer = await send(picture, market)
  if (!answer) return
  const { data, msg, cancelled, sent } = answer
  if (cancelled) return showToast(msg)
  if (!data) {
    const triesAgain = await showModal({ content: msg, confirmText: '重试' })
    return triesAgain ? searchByPicture(sent, market) : undefined
  }
  useExtStore().SET_IMGAGEDATA(data)
  // With its address the page can search for the same picture elsewhere.
  const query = { url: URL.createObjectURL(sent) }
  await router.push({ path: '/pages/module/recommend/image-search', query })
}

/** The picture that has been given an address. */
export async function pictureAt(url: string): Promise<File> {
  const blob = await (await fetch(url)).blob()
  return new File([blob], blob.type.replace('image/', 'picture.'), { type: blob.type })
}

/**
 * Goods that look like a picture, on the whole platform or in a market, with the picture that they look like: in place
 * of one that is too large the user can take another. Gives nothing after a failure; the user is told.
 */
export async function findByPicture(
  picture: File,
  market?: ComprehensiveSearchContext,
): Promise<{ goods: FoundGoods[]; sent: File } | undefined> {
  const answer = await send(picture, market)
  if (!answer) return undefined
  const { data: goods, msg, sent } = answer
  if (goods) return { goods, sent }
  showToast(msg, { stays: true })
}

/** Has the user take another picture as long as it is too large. Gives nothing when he doesn't. */
async function send(picture: File, market?: ComprehensiveSearchContext) {
  const texts = placeOf(market)
  for (let sent: File | undefined = picture; sent; sent = await takePicture()) {
    const reply = await sendFile(index.imagesearch, sent, {
      field: 'imageFile',
      texts,
      loading: '搜索中',
      empty: [],
    })
    if (!reply.tooLarge) return { ...reply, sent }
    showToast(reply.msg, { stays: true })
  }
}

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
