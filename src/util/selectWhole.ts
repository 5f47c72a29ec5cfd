/**
 * Selects what stands in a field that has just got the focus, so that whoever types replaces it. On iPhones the end of the
 * touch that has brought the focus would put the cursor there instead; a later touch may do so.
 */
export function selectWhole(field: HTMLInputElement) {
  field.select()
  field.addEventListener('mouseup', keepSelected, { once: true })
}

function keepSelected(event: MouseEvent) {
  event.preventDefault()
  ;(event.currentTarget as HTMLInputElement).select()
}
