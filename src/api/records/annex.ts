/** An uploaded file. Forms send its `id`. */
export interface UploadedAnnex {
  id: number
  businessType: string
  /** What the file belongs to; empty until a form attaches it. */
  objectType: string | null
  objectId: number | null
  imageType: 'main' | 'detail' | 'video' | '' | null
  annexSize: number
  /** MIME type, such as "image/png" or "video/mp4". */
  annexType: string
  annexUrl: string
  annexName: string
  originalName: string
  storageType: string | null
  sortNo: number | null
  accessUrl: string
  url: string
  domain: string
}
