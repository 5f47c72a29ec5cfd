import type { ApiEntry, ApiResponse, Reply } from '@/api'
import { AIN } from '@/env'
import { httpRequest } from '@/shell'
import { getToken } from '../token'
import { Request, addressOf } from './client'

/** What became of an upload. */
export interface UploadReply<Data> {
  /** 1 when the file was taken, -1 when no readable answer came, else the back end's refusal. */
  code: number
  /** What to tell the user after a failure. */
  msg: string
  /** There only when the file was taken. */
  data?: Data
}

interface UploadOptions {
  field?: string
  pathVar?: string[]
  onProgress?: (percent: number) => void
}

/** Sends one file as a form. Never rejects. */
export async function sendFile<Data>(
  { url, method }: ApiEntry<Reply<Data>>,
  file: File,
  { field = 'file', pathVar = [], onProgress }: UploadOptions = {},
): Promise<UploadReply<Data>> {
  const form = new FormData()
  form.append(field, file, file.name)
  try {
    const { statusCode, data } = await httpRequest({
      url: addressOf({ ...new Request().config, url, pathVar }),
      method,
      header: { AIN, Authorization: getToken() },
      data: form,
      // Large files over a shop's slow connection.
      timeout: 300000,
      onProgress,
    })
    return readReply(statusCode, data)
  } catch (error) {
    console.warn('文件上传失败', error)
    return failure('文件上传失败')
  }
}

export function readReply<Data>(statusCode: number, body: unknown): UploadReply<Data> {
  if (statusCode === 413) return failure('上传文件过大')
  const reply = Object(body) as Partial<ApiResponse<Data>>
  const code = Number(reply.code ?? NaN)
  if (code === 1 && statusCode < 400 && reply.data) return { code, msg: reply.msg ?? '', data: reply.data }
  if (code === 1 || Number.isNaN(code)) return failure('上传失败，未知错误')
  return { code, msg: reply.msg || '上传失败' }
}

const failure = (msg: string) => ({ code: -1, msg })
