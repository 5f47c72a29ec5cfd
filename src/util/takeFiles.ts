import type { UploadedAnnex } from '@/api/records/annex'
import { Permission } from '@/norvane-df/permission'
import { hideLoading, showActionSheet, showLoading, showToast, type FileSource } from '@/shell'
import { shrinkPicture } from './shrinkPicture'
import { choosePicture, uploadPromise } from './upload'

/** One way to come by a file, as the sheet offers it. */
export interface Way {
  label: string
  source: FileSource
  kind?: 'image' | 'video'
}

interface Wish {
  /** What the sheet offers: to take a photo or to choose pictures, unless other ways are given. */
  ways?: Way[]
  count?: number
  /** Megabytes; larger files are left out. */
  limit?: number
  /** What the files are for, such as "上传头像", to explain the permission. Each scope has a text of its own. */
  purpose?: string
  /** Pictures come with no more than 1,600 pixels on the longer side, for a slow line. */
  shrink?: boolean
}

const pictures: Way[] = [
  { label: '拍摄', source: 'camera' },
  { label: '从相册选择', source: 'album' },
]

export const videos: Way[] = [
  { label: '上传视频', source: 'album', kind: 'video' },
  { label: '拍视频', source: 'camera', kind: 'video' },
]

/** Lets the user take or choose files, and asks for the permission. Gives none when the user changes his mind. */
export async function takeFiles({
  ways = pictures,
  count,
  limit,
  purpose,
  shrink = false,
}: Wish = {}): Promise<File[]> {
  const way = ways[await showActionSheet(ways.map(({ label }) => label))]
  if (!way) return []
  const { source, kind = 'image' } = way
  const means = source === 'camera' ? '相机拍摄' : '相册上传'
  const reason = purpose && `通过${means}，实现${purpose}的功能;不授权此权限，不影响使用本app的其他功能`
  const scope = source === 'camera' ? 'camera' : kind === 'video' ? 'readVideo' : 'readImage'
  if (!(await new Permission(scope).check(reason))) return []
  if (!shrink || kind !== 'image') return choosePicture(count, [source], limit, kind)
  return shrinkAll(await choosePicture(count, [source], Infinity))
}

/** One after the other, as a large photo takes much of a small phone's memory. */
async function shrinkAll(files: File[]) {
  const shrunk: File[] = []
  if (files.length) showLoading('处理中')
  for (const file of files) shrunk.push(await shrinkPicture(file))
  if (files.length) hideLoading()
  return shrunk
}

/** Takes one file and uploads it. Gives nothing when there is none, or when it was refused; the user is told. */
export async function takeAndUpload(
  businessType: string,
  wish: Omit<Wish, 'count'> = {},
): Promise<UploadedAnnex | undefined> {
  const [file] = await takeFiles(wish)
  if (!file) return undefined
  const { data, msg } = await uploadPromise(file, businessType)
  if (!data) showToast(msg, { stays: true })
  return data
}
