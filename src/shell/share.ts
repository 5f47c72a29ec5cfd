import { showActionSheet, showToast } from './feedback'

/** Copies a text, and tells whether it could. */
export async function copyText(
  text: string,
  message = '复制成功',
  settings?: Parameters<typeof showToast>[1],
) {
  if (await write(text)) showToast(message, settings)
  else showToast('复制失败，请重试', { icon: 'error' })
}

async function write(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    // Browsers keep their clipboard from addresses without HTTPS, such as that of a computer nearby.
    const field = document.createElement('textarea')
    field.value = text
    document.body.append(field)
    field.select()
    const isCopied = document.execCommand('copy')
    field.remove()
    return isCopied
  }
}

/** Hands a web address to another app. Where the system can't, the user may copy it. */
export async function share({ title, text, url }: { title: string; text?: string; url: string }) {
  if (navigator.share) return navigator.share({ title, text, url })
  const answer = await showActionSheet(['复制链接'], { description: title })
  if (answer === 0) await copyText(url, '链接已复制')
}
