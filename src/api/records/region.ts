/** A province, city, district or street. */
export interface Region {
  id: number
  name: string
}
