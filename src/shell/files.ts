import { showModal } from './feedback'

export type FileSource = 'camera' | 'album'

interface Choice {
  count?: number
  sources?: FileSource[]
  kind?: 'image' | 'video'
}

let chooser: HTMLInputElement | undefined

/** Whether the user is choosing files. Older browsers don't tell when he has chosen none. */
export const isChoosing = () => chooser !== undefined

/** Lets the user take or choose pictures or videos. Gives an empty list when the user chooses none. */
export async function chooseFiles({
  count = 1,
  sources = ['camera', 'album'],
  kind = 'image',
}: Choice = {}): Promise<File[]> {
  // A browser opens its chooser only right after a touch, and a question may have come in between.
  if (navigator.userActivation?.isActive === false) {
    const goOn = await showModal({
      content: kind === 'image' ? '请选择图片' : '请选择视频',
      confirmText: '选择',
    })
    if (!goOn) return []
  }
  const input = (chooser = document.createElement('input'))
  input.type = 'file'
  input.accept = `${kind}/*`
  input.multiple = count > 1
  if (!sources.includes('album')) input.setAttribute('capture', 'environment')
  await new Promise(resolve => {
    input.onchange = input.oncancel = resolve
    input.click()
  })
  chooser = undefined
  return [...input.files!].slice(0, count)
}
