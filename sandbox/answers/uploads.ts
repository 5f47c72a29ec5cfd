/*
 * Takes the uploaded file from the form field named file, refuses without one, and keeps it for
 * the buyer.
 */
import { keepUpload } from '../account/uploads'
import { refuse, type Answers } from '../answer'

export const answers = {
  annexUpload: ({ world, buyer, files, path: [businessType] }) => {
    const file = files.find(({ field }) => field === 'file') ?? refuse('请选择要上传的文件')
    return { data: keepUpload(world, buyer, file, businessType) }
  },
} satisfies Answers
