import { lengthBetween, mobileNumber, required, type Rule } from '@/util/form'

const mobile: Rule[] = [required('请输入手机号'), mobileNumber('手机号码格式不正确')]

const newPassword = (missing: string): Rule[] => [
  required(missing),
  lengthBetween(6, 20, '密码长度为6到20位'),
]

/** The rules that account forms share. */
export const AccountFormRules = {
  mobile,
  password: newPassword('请设置新的登录密码'),
  rePassword: newPassword('请再次输入新密码'),
}
