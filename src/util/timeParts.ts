/** How long it is until something happens. */
export type TimeLeft = Record<'days' | 'hours' | 'minutes' | 'seconds', number>

export const twoDigits = (part: number) => String(part).padStart(2, '0')

/** Hours, minutes and seconds as a clock shows them. Days count as hours. */
export function clockParts(milliseconds: number): string[] {
  const { days, hours, minutes, seconds } = timeParts(milliseconds)
  return [days * 24 + hours, minutes, seconds].map(twoDigits)
}

/** Splits milliseconds, so that all parts together are the whole. */
export const timeParts = (milliseconds: number) => ({
  days: Math.floor(milliseconds / 86400000),
  hours: Math.floor(milliseconds / 3600000) % 24,
  minutes: Math.floor(milliseconds / 60000) % 60,
  seconds: Math.floor(milliseconds / 1000) % 60,
  milliseconds: milliseconds % 1000,
})
