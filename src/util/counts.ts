/** A number of unread messages as a badge shows it; nothing for none. */
export const unreadCount = (count?: number | null) => (count && count > 0 ? shorten(count, 99) : '')

/** The number of lines in the purchase list as a badge shows it: 99 is already "99+", and 0 is shown. */
export const purchaseCount = (count: number) => shorten(count, 98)

const shorten = (count: number, most: number) => (count > most ? '99+' : String(count))
