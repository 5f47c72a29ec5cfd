import type { UploadedAnnex } from '@/api/records/annex'
import { Permission } from '@/norvane-df/permission'
import { showActionSheet, showToast, type FileSource } from '@/shell'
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
}

const pictures: Way[] = [
  { label: '拍摄', source: 'camera' },
  { label: '从相册选择', source: 'album' },
]

/** Lets the user take or choose files, and asks for the permission. Gives none when the user changes his mind. */
export async function takeFiles({ ways = pictures, count, limit, purpose }: Wish = {}): Promise<File[]> {
  const way = ways[await showActionSheet(ways.map(({ label }) => label))]
  if (!way) return []
  const { source, kind = 'image' } = way
  const means = source === 'camera' ? '相机拍摄' : '相册上传'
  const reason = purpose && `通过${means}，实现${purpose}的功能;不授权此权限，不影响使用本app的其他功能`
  const scope = source === 'camera' ? 'camera' : kind === 'video' ? 'readVideo' : 'readImage'
  if (!(await new Permission(scope).check(reason))) return []
  return choosePicture(count, [source], limit, kind)
}

/** Takes one file and uploads it. Gives nothing when there is none, or when it was refused; the user is told. */
export async function takeAndUpload(
  businessType: string,
  wish: Omit<Wish, 'count'> = {},
): Promise<UploadedAnnex | undefined> {
  const [file] = await takeFiles(wish)
  if (!file) return undefined
  const { data, msg } = await uploadPromise(file, businessType)
  if (!data) showToast(msg)
  return data
}
