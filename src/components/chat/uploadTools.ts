import { takeFiles, type Way } from '@/util/takeFiles'
import { checkFiles } from '../df-upload-multiple/checkFiles'

/** What the input of a chat offers beside writing. */
export interface Tool {
  text: string
  /** The name of an icon of the kit. */
  icon: string
  act: () => unknown
}

const ways = {
  album: [
    { label: '选择照片', source: 'album' },
    { label: '选择视频', source: 'album', kind: 'video' },
  ],
  camera: [
    { label: '拍照', source: 'camera' },
    { label: '拍视频', source: 'camera', kind: 'video' },
  ],
} satisfies Record<string, Way[]>

/** Lets the buyer take or choose pictures and videos, and hands them on in their order, with why some are left out. */
export function uploadTools(send: (files: File[], complaint?: string) => unknown): Tool[] {
  const take = (from: keyof typeof ways) => async () => {
    const wish = { ways: ways[from], count: 9, limit: Infinity, shrink: true, purpose: '发送图片和视频' }
    const { fitting, complaint } = checkFiles(await takeFiles(wish))
    await send(fitting, complaint)
  }
  return [
    { text: '相册', icon: 'photo-o', act: take('album') },
    { text: '拍摄', icon: 'photograph', act: take('camera') },
  ]
}
