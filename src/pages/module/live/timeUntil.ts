/**
 * Milliseconds until a moment. What the back end has counted also holds on a phone with another clock or zone; the date
 * is for a reply without it.
 */
export function timeUntil(counted?: number | string | null, date?: string | null): number {
  if (counted != null && counted !== '') return Number(counted)
  // IPhones don't read a date with "-" and a time behind it.
  return Date.parse((date ?? '').replaceAll('-', '/')) - Date.now()
}
