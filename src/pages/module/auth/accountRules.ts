/*
 * Gives account forms their checks by field, with the message for input that breaks them.
 */
import { lengthBetween, mobileNumber, required, type Rule } from '@/util/form'

/**
 * Both password fields share the length limits and differ in the message for an empty one.
 */
const newPassword = (missing: string): Rule<string>[] => [
  required(missing),
  lengthBetween(6, 20, '密码长度为6到20位'),
]

/** The rules that account forms share. */
export const AccountFormRules = {
  mobile: [required('请输入手机号'), mobileNumber('手机号码格式不正确')],
  password: newPassword('请设置新的登录密码'),
  rePassword: newPassword('请再次输入新密码'),
  smsVerificationCode: [required('请输入验证码')],
  agreed: [required('请先阅读，并同意用户协议和隐私协议')],
}
