import { post, type Reply } from './entry'
import type { UploadedAnnex } from './records/annex'

/** Takes one file as the form field "file"; {0} = the business type, the area that the file belongs to. */
export const annexUpload = post<Reply<UploadedAnnex>>('/community/v1/annex/upload/{0}')
