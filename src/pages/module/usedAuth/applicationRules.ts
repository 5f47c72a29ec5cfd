/*
 * Checks an application field by field and groups the checks into the three steps of the form. A
 * rule sees its field's value and, as its second argument, the application's fields, so a check
 * can depend on another answer. The steps are also merged into one set for the whole application.
 */
import { isChosen } from '@/components/df-data-picker/selection'
import { isFilled, lengthBetween, required, type Rule, type Rules } from '@/util/form'
import { isDate, otherBank, type ApplicationFields } from './applicationForm'

/** Blanks at the ends of a text don't count. */
const trimmed = (rule: Rule<string>): Rule<string> => ({
  ...rule,
  // The wrapped rule gets no other fields, so one that looks at them can't go in here.
  passes: text => rule.passes(text.trim(), {}),
})

const matches = (pattern: RegExp, message: string) => trimmed({ passes: text => pattern.test(text), message })

/** What each step has to have before the next one opens. */
export const stepRules: Rules<ApplicationFields>[] = [
  {
    licenseCopyData: [required('请上传营业执照!')],
    licenseNumber: [required('请填写统一社会信用代码!')],
    merchantName: [
      required('请填写营业名称!'),
      trimmed(lengthBetween(2, 128, '营业执照商户名称需满足2-128个字符!')),
    ],
  },
  {
    idCardCopyData: [required('请上传身份证人像面照片!')],
    idCardNationalData: [required('请上传身份证国徽面照片!')],
    idCardName: [required('请填写法人姓名!'), trimmed(lengthBetween(2, 100, '法人姓名需满足2-100个字符!'))],
    idCardNumber: [
      required('请填写法人身份证号码!'),
      matches(/^[1-9]\d{5}[12]\d{3}(0\d|1[0-2])([0-2]\d|3[01])\d{3}[\dX]$/i, '身份证号码格式错误!'),
    ],
    cardPeriodBegin: [
      required('请填写身份证有效期开始日期!'),
      trimmed({ passes: isDate, message: '身份证有效期开始日期格式错误!' }),
    ],
    cardPeriodEnd: [
      required('请填写身份证有效期结束日期!'),
      trimmed({
        // A card without an end date carries 长期 in place of a date.
        passes: text => text === '长期' || isDate(text),
        message: '身份证有效期结束日期格式错误!',
      }),
    ],
    contactEmail: [
      required('请填写能联系到您的邮箱!'),
      matches(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/, '请填写正确的邮箱!'),
    ],
  },
  {
    accountName: [required('请填写开户名称!')],
    accountNumber: [required('请填写银行帐号!')],
    bankAddress: [
      { passes: ({ province }) => isChosen(province), message: '请选择开户所在地!', required: true },
      { passes: ({ city }) => isChosen(city), message: '开户所在地至少选择到市!' },
    ],
    accountBank: [required('请选择开户银行!')],
    bankBranch: [
      {
        // Another bank than `otherBank` passes without a branch; for `otherBank` a branch without
        // an interbank number fails.
        passes: (branch, { accountBank }) => accountBank !== otherBank || isFilled(branch?.interbankNumber),
        message: '请选择开户银行支行!',
        required: true,
      },
    ],
  },
]

/**
 * A field in two steps would keep the later step's rules alone.
 */
export const applicationRules: Rules<ApplicationFields> = Object.assign({}, ...stepRules)
