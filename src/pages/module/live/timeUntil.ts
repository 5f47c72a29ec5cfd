/** Milliseconds until a date as the back end writes it. IPhones don't read one with "-" and a time behind it. */
export const timeToDate = (date?: string | null) => Date.parse((date ?? '').replaceAll('-', '/')) - Date.now()

/**
 * Milliseconds until a moment. What the back end has counted also holds on a phone with another clock or zone; the date
 * is for a reply without it.
 */
export const timeUntil = (counted?: number | string | null, date?: string | null) =>
  counted != null && counted !== '' ? Number(counted) : timeToDate(date)
