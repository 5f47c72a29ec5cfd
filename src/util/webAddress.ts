/** An address that the web view may load: http and https only. A bare "www." gets "https://". */
export function webAddress(text = ''): string {
  const address = text.startsWith('www.') ? `https://${text}` : text
  try {
    return ['http:', 'https:'].includes(new URL(address).protocol) ? address : ''
  } catch {
    return ''
  }
}

/** A page of the app's own origin could reach into the app, so it isn't given its origin. */
export function frameRights(address: string): string {
  const foreign = address && new URL(address).origin !== location.origin
  return `allow-scripts allow-forms allow-popups${foreign ? ' allow-same-origin' : ''}`
}
