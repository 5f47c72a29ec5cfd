import type { UploadedAnnex } from '@/api/records/annex'
import { Permission } from '@/norvane-df/permission'
import { showActionSheet, showToast, type FileSource } from '@/shell'
import { choosePicture, uploadPromise } from './upload'

interface Wish {
  count?: number
  /** Megabytes; larger pictures are left out. */
  limit?: number
  /** What the pictures are for, such as "上传头像", to explain the permission. Each scope has a text of its own. */
  purpose?: string
  /** What the sheet calls its two ways. */
  labels?: [camera: string, album: string]
}

const ways: { source: FileSource; scope: 'camera' | 'readImage'; means: string }[] = [
  { source: 'camera', scope: 'camera', means: '相机拍摄' },
  { source: 'album', scope: 'readImage', means: '相册上传' },
]

/** Offers to take a photo or to choose pictures, and asks for the permission. Gives none when the user changes his mind. */
export async function takePictures({
  count,
  limit,
  purpose,
  labels = ['拍摄', '从相册选择'],
}: Wish = {}): Promise<File[]> {
  const way = ways[await showActionSheet(labels)]
  if (!way) return []
  const reason = purpose && `通过${way.means}，实现${purpose}的功能;不授权此权限，不影响使用本app的其他功能`
  if (!(await new Permission(way.scope).check(reason))) return []
  return choosePicture(count, [way.source], limit)
}

/** Takes one picture and uploads it. Gives nothing when there is none, or when it was refused; the user is told. */
export async function takeAndUpload(
  businessType: string,
  wish: Omit<Wish, 'count'> = {},
): Promise<UploadedAnnex | undefined> {
  const [file] = await takePictures(wish)
  if (!file) return undefined
  const { data, msg } = await uploadPromise(file, businessType)
  if (!data) showToast(msg)
  return data
}
