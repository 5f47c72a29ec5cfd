import type { ApiEntry, ApiResponse, Reply } from '@/api'
import { AIN } from '@/env'
import { addBackKeyHandler, hideLoading, httpRequest, showLoading } from '@/shell'
import { getToken } from '../token'
import { endLogin } from '.'
import { Request, addressOf } from './client'

/** What became of an upload. */
export interface UploadReply<Data> {
  /** 1 when the file was taken, -1 when no readable answer came, else the back end's refusal. */
  code: number
  /** What to tell the user after a failure. */
  msg: string
  /** There only when the file was taken. */
  data?: Data
  /** The user has given it up, or has to log in first. */
  cancelled?: boolean
  /** Nobody needs to send the same file again. */
  tooLarge?: boolean
}

interface UploadOptions<Data> {
  /** The name that the file has in the form. */
  field?: string
  /** The form's other fields. */
  texts?: Record<string, string>
  pathVar?: string[]
  /** Text of an indicator that blocks touches meanwhile; the back key then gives the upload up. */
  loading?: string
  onProgress?: (percent: number) => void
  /** What a success without data stands for. Otherwise the file wasn't taken. */
  empty?: Data
}

/** Milliseconds without progress after which an upload is given up. A shop's connection may be slow, but it moves. */
const longestPause = 20_000
/** Milliseconds that the answer may take once all is sent. */
const longestWait = 60_000

/** Sends one file as a form. Never rejects. */
export async function sendFile<Data>(
  { url, method }: ApiEntry<Reply<Data>>,
  file: File,
  { field = 'file', texts = {}, pathVar = [], loading = '', onProgress, empty }: UploadOptions<Data> = {},
): Promise<UploadReply<Data>> {
  const form = new FormData()
  for (const [name, text] of Object.entries(texts)) form.append(name, text)
  form.append(field, file, file.name)

  const token = getToken()
  const upload = new AbortController()
  const giveUpAfter = (milliseconds: number) => setTimeout(() => upload.abort(), milliseconds)
  let patience = giveUpAfter(longestPause)
  let cancelled = false
  const uncover = coverPage(loading, () => {
    cancelled = true
    upload.abort()
  })
  try {
    const { statusCode, data } = await httpRequest({
      url: addressOf({ ...new Request().config, url, pathVar }),
      method,
      header: { AIN, Authorization: token },
      data: form,
      timeout: 0,
      signal: upload.signal,
      onProgress(percent) {
        clearTimeout(patience)
        patience = giveUpAfter(percent < 100 ? longestPause : longestWait)
        onProgress?.(percent)
      },
    })
    const reply = readReply(statusCode, data, empty)
    if (statusCode !== 401 || !token) return reply
    endLogin(token)
    return { ...reply, cancelled: true }
  } catch (error) {
    if (cancelled) return { ...failure('已取消上传'), cancelled }
    console.warn('文件上传失败', error)
    return failure('文件上传失败')
  } finally {
    clearTimeout(patience)
    uncover()
  }
}

/** Blocks touches with an indicator, if it has a text. The back key cancels what it stands for. Gives the way to end it. */
function coverPage(text: string, cancel: () => void) {
  if (!text) return () => {}
  showLoading(text)
  const release = addBackKeyHandler(cancel)
  return () => {
    release()
    hideLoading()
  }
}

export function readReply<Data>(statusCode: number, body: unknown, empty?: Data): UploadReply<Data> {
  if (statusCode === 413) return { ...failure('上传文件过大'), tooLarge: true }
  const reply = Object(body) as Partial<ApiResponse<Data>>
  const code = Number(reply.code ?? NaN)
  const data = reply.data || empty
  if (code === 1 && statusCode < 400 && data) return { code, msg: reply.msg ?? '', data }
  if (code === 1 || Number.isNaN(code)) return failure('上传失败，未知错误')
  return { code, msg: reply.msg || '上传失败' }
}

const failure = (msg: string) => ({ code: -1, msg })
