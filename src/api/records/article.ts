/** What the texts of the help centre are sorted by. */
export interface HelpType {
  id: number
  name: string
}

/** A text of the help centre. */
export interface HelpArticle {
  id: number
  title: string
}

/** An article for people who run a shop. */
export interface BusinessTip {
  id: number
  mainMapUrl: string
  subjectName: string
  createDate: string
  /** HTML. */
  content: string
}
