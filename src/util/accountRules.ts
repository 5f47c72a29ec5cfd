/*
 * Pairs checks with the messages for account forms; comparing the two passwords is a rule apart,
 * as it reads another field.
 */
import { mobileNumber, required, type Rule } from './form'

const newPassword = (missing: string): Rule<string>[] => [
  required(missing),
  {
    // Case doesn't count: "ABC123" passes, "abcdef" lacks a digit, and "abc-123" has a sign that
    // isn't allowed.
    passes: password => /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,16}$/i.test(password),
    message: '请设置6~16位字母和数字组合的密码',
  },
]

export const repeatsPassword: Rule<string, { password: string }> = {
  passes: (repeated, { password }) => repeated === password,
  message: '两次输入密码不一致',
}

/** The rules that account forms share. */
export const AccountFormRules = {
  mobile: [required('请输入手机号'), mobileNumber('手机号码格式不正确')],
  password: newPassword('请设置新的登录密码'),
  rePassword: newPassword('请再次输入新密码'),
  smsVerificationCode: [required('请输入验证码')],
  agreed: [required('请先阅读，并同意用户协议和隐私协议')],
}
