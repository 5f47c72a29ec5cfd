import { annexUpload } from '@/api/annex'
import type { UploadedAnnex } from '@/api/records/annex'
import { UPLOAD_MAX_SIZE } from '@/env'
import { sendFile, type UploadReply } from '@/norvane-df/request/upload'
import { chooseFiles, showLoading, showToast, type FileSource } from '@/shell'

/** Lets the user take or choose pictures, or videos. Those above `limit` megabytes are left out. */
export async function choosePicture(
  count = 1,
  sources: FileSource[] = ['camera', 'album'],
  limit = UPLOAD_MAX_SIZE,
  kind: 'image' | 'video' = 'image',
): Promise<File[]> {
  const files = await chooseFiles({ count: Math.max(1, Math.min(count, 9)), sources, kind })
  const fitting = files.filter(({ size }) => size <= limit * 1024 * 1024)
  if (fitting.length < files.length) showToast(`文件大小不能超过${limit}M`)
  return fitting
}

/**
 * Uploads a file to the back end's annex store. Never rejects: without `data` in the answer the file was
 * not taken, and `msg` tells why.
 *
 * @param businessType the area that the file belongs to, such as "account"
 * @param loading text of the indicator that blocks touches meanwhile; an empty text shows none
 */
export async function uploadPromise(
  file: File,
  businessType: string,
  { loading = '上传中...', onProgress }: { loading?: string; onProgress?: (percent: number) => void } = {},
): Promise<UploadReply<UploadedAnnex>> {
  if (!businessType) {
    console.error('请配置file或者businessType')
    return { code: -1, msg: '文件上传失败' }
  }
  return sendFile(annexUpload, file, { pathVar: [businessType], loading, onProgress })
}

/**
 * Uploads files one after another, and gives what has become of those that were taken, those that never will be, and
 * those that no answer came to. The user is told why, with a complaint that was there before. The back key ends it; what
 * has been taken until then stays.
 */
export async function uploadAll(
  files: File[],
  businessType: string,
  complaint?: string,
): Promise<{ uploaded: Map<File, UploadedAnnex>; tooLarge: Set<File>; lost: File[] }> {
  const complaints = new Set(complaint ? [complaint] : [])
  const uploaded = new Map<File, UploadedAnnex>()
  const tooLarge = new Set<File>()
  const lost: File[] = []
  for (const file of files) {
    const { data, msg, cancelled, ...reply } = await uploadPromise(file, businessType, {
      loading: '上传中',
      onProgress: percent => showLoading(`上传中 ${percent}%`),
    })
    if (data) uploaded.set(file, data)
    else complaints.add(msg)
    if (cancelled) break
    if (reply.tooLarge) tooLarge.add(file)
    else if (reply.code === -1) lost.push(file)
  }
  // Only now: the indicator of the next upload would have taken the place of a message.
  if (complaints.size) showToast([...complaints].join('\n'), { stays: true })
  return { uploaded, tooLarge, lost }
}
