import { UPLOAD_MAX_SIZE } from '@/env'

interface Limits {
  /** Megabytes. */
  maxSize?: number
  /** Refused endings with their dot, such as ".gif". One such file refuses the whole batch. */
  disableExtensions?: string[]
}

/** Tells which of the chosen files can be uploaded, and why the others can't. */
export function checkFiles<Chosen extends Pick<File, 'name' | 'size'>>(
  files: Chosen[],
  { maxSize = 0, disableExtensions = [] }: Limits = {},
): { fitting: Chosen[]; complaint?: string } {
  const isRefused = ({ name }: Chosen) =>
    disableExtensions.some(extension => name.toLowerCase().endsWith(extension.toLowerCase()))
  if (files.some(isRefused)) return { fitting: [], complaint: '上传文件格式错误' }

  const limit = maxSize > 0 ? maxSize : UPLOAD_MAX_SIZE
  const fitting = files.filter(({ size }) => size <= limit * 1024 * 1024)
  return { fitting, complaint: fitting.length < files.length ? `文件最大:${limit}M` : undefined }
}
