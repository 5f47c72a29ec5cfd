/** What a new version brings, as the back end's editors wrote it: plain text with character entities. */
export function releaseNotes(text: string): string {
  const reader = document.createElement('textarea')
  reader.innerHTML = text
  return reader.value
}
