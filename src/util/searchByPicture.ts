import { index } from '@/api/home'
import { sendFile } from '@/norvane-df/request/upload'
import { useExtStore } from '@/norvane-df/store'
import { $tools } from '@/norvane-df/utils/tools'
import { hideLoading, showLoading, showToast } from '@/shell'
import { takePictures } from './takePictures'

/** Lets the user take or choose a picture, and shows the goods that look like it. */
export async function searchByPicture() {
  const [picture] = await takePictures({ purpose: '以图搜图', limit: Infinity })
  if (!picture) return
  showLoading('搜索中')
  const { data, msg } = await sendFile(index.imagesearch, picture, { field: 'imageFile' })
  hideLoading()
  if (!data) return showToast(msg)
  useExtStore().SET_IMGAGEDATA(data)
  $tools.routerTo('/pages/module/recommend/image-search')
}
