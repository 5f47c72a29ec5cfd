/*
 * Serves the choices for the application form, such as regions, banks and branches, reads the
 * buyer's papers and passes the finished form to apply. Profiles and uploaded pictures are
 * answered only for their owner.
 */
import { uploadedFiles } from '../account/uploads'
import { paged, refuse, type Answers } from '../answer'
import { apply, lastApplication, papersOf } from '../secondhand/applications'
import { marketDisclaimer } from '../seed/agreements'
import { bankBranches, bankNames } from '../seed/banks'
import { regionsWithin } from '../seed/regions'

/** What somebody needs to become a seller in the second-hand market. */
export const answers = {
  'usedAuth.getProvinceList': () => ({ data: regionsWithin(0) }),
  'usedAuth.getAreaCityList': ({ path: [id] }) => ({ data: regionsWithin(id) }),
  'usedAuth.getAreaCountyList': ({ path: [id] }) => ({ data: regionsWithin(id) }),
  'usedAuth.getBankList': () => ({ data: bankNames.map(bankName => ({ bankName })) }),
  'usedAuth.getBranchList': ({ query }) => {
    const words = (query.keyword ?? '').split('/').filter(Boolean)
    if (!words.length) refuse('请输入关键字')
    // Words must occur in the order typed and without overlap, as each search starts where the
    // last match ended. A missing word gives -1 plus its length, which is less than the length and
    // ends the test; a match at 0 gives exactly the length and passes.
    const hasAll = (name: string) => {
      let from = 0
      return words.every(word => (from = name.indexOf(word, from) + word.length) >= word.length)
    }
    return paged(
      bankBranches.filter(({ branchName }) => hasAll(branchName!)),
      query,
    )
  },

  'usedAuth.characterRecognition': ({ world, buyer, body: { fileType, fileUrl } }) => {
    // An address that was never uploaded has no owner and is refused as well.
    if (uploadedFiles(world).get(fileUrl)?.owner !== buyer) refuse('图片识别失败，请手动填写')
    // The details come from the buyer's papers, not from the picture; the file type only decides
    // which part is returned.
    const { creditCode, companyName, ...card } = papersOf(buyer)
    return { data: fileType === 'license' ? { creditCode, companyName } : card }
  },
  'usedAuth.wechatApplyment': ({ buyer, body }) => {
    apply(buyer, body)
    return {}
  },
  'usedAuth.getLastApplyInfo': ({ buyer }) => ({ data: lastApplication(buyer) }),
  'usedAuth.getBuyerInfo': ({ buyer, path: [id] }) =>
    Number(id) === buyer.id ? { data: buyer.profile } : refuse('只能查看自己的资料'),
  'usedAuth.getDisclaimer': () => ({ data: marketDisclaimer }),
} satisfies Answers
