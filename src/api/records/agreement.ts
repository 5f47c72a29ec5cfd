/** An agreement between the buyer and the platform. */
export interface Agreement {
  name: string
  /** HTML. */
  content: string
}
