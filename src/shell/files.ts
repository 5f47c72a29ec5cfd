import { showModal } from './feedback'

export type FileSource = 'camera' | 'album'

interface Choice {
  count?: number
  sources?: FileSource[]
  kind?: 'image' | 'video'
}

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
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = `${kind}/*`
  input.multiple = count > 1
  if (!sources.includes('album')) input.setAttribute('capture', 'environment')
  return new Promise(resolve => {
    input.onchange = () => resolve([...input.files!].slice(0, count))
    input.oncancel = () => resolve([])
    input.click()
  })
}
