/**
 * Selects what stands in a field that has just got the focus, so that whoever types replaces it. On iPhones the touch that
 * has brought the focus puts the cursor there afterwards. It may end beside the field, which can have moved meanwhile.
 */
export function selectWhole(field: HTMLInputElement) {
  field.select()
  const selectAgain = () => setTimeout(() => document.activeElement === field && field.select())
  window.addEventListener('mouseup', selectAgain, { capture: true, once: true })
}
