import { showActionSheet, showToast } from './feedback'

export async function copyText(text: string) {
  if (navigator.clipboard) return navigator.clipboard.writeText(text)
  // Browsers keep their clipboard from addresses without HTTPS, such as that of a computer nearby.
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  document.execCommand('copy')
  field.remove()
}

/** Hands a web address to another app. Where the system can't, the user may copy it. */
export async function share({ title, text, url }: { title: string; text?: string; url: string }) {
  if (navigator.share) return navigator.share({ title, text, url })
  const answer = await showActionSheet(['复制链接'], { description: title })
  if (answer !== 0) return
  await copyText(url)
  showToast('链接已复制')
}
