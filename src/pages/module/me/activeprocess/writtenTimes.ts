/** "2024-03-01 08:30:00" as "2024年03月01日08:30:00", with or without the hour. Other texts stay as they are. */
export const writtenOut = (time?: string | null) =>
  (time ?? '').replace(/^(\d{4}).(\d\d).(\d\d)\s?/, '$1年$2月$3日')
