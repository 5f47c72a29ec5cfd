/*
 * Logs buyers in by password, text message code or one key, registers them, resets passwords and
 * logs out. Each way in ends with signIn, whose result is the reply; the checks before it stop the
 * request by throwing.
 */
import { addBuyer, findByMobile, hashNewPassword, isPassword, signIn, signOut } from '../account/accounts'
import { takeSmsCode } from '../account/codes'
import { refuse, type Answers } from '../answer'
import { serviceCentres } from '../seed/serviceCentres'

/** The number of the SIM card in the phone that plays the app: who logs in by one key has it. */
const simNumber = '13800000001'

export const answers = {
  'login.formLogin': async ({ world, body }) => {
    const buyer = findByMobile(world, body.username)
    // An unknown number and a wrong password get the same reply. The await matters: a bare promise
    // is truthy, so any password would pass.
    if (!buyer || !(await isPassword(buyer, String(body.password)))) refuse('账号或密码错误')
    return { data: signIn(world, buyer) }
  },

  'login.smsCodeLogin': ({ world, body }) => {
    takeSmsCode(world, body.mobile, 'buyer_sms_login', body.smsVerificationCode)
    const buyer = findByMobile(world, body.mobile) ?? refuse('该手机号尚未注册')
    return { data: signIn(world, buyer) }
  },

  'login.univerify': ({ world, body }) => {
    if (!body.access_token || !body.openid) refuse('一键登录授权失败')
    // The buyer of the SIM card is added at the first login by one key and found again at later
    // ones.
    return { data: signIn(world, findByMobile(world, simNumber) ?? addBuyer(world, simNumber)) }
  },

  'login.register': ({ world, body }) => {
    takeSmsCode(world, body.mobile, 'buyer_register', body.smsVerificationCode)
    if (findByMobile(world, body.mobile)) refuse('该手机号已注册，请直接登录')
    return { data: signIn(world, addBuyer(world, body.mobile)) }
  },

  'login.resetPassword': async ({ world, body }) => {
    // Hashing comes before the code is taken, so a new password that fails there leaves the code
    // untouched. The hash is stored only after the code and the number have passed.
    const passwordHash = await hashNewPassword(body)
    takeSmsCode(world, body.mobile, 'buyer_retrieve_password', body.smsVerificationCode)
    const buyer = findByMobile(world, body.mobile) ?? refuse('该手机号尚未注册')
    buyer.passwordHash = passwordHash
    return { data: signIn(world, buyer) }
  },

  'login.logout': ({ world, token }) => {
    signOut(world, token)
    return {}
  },

  'login.getInfo': ({ buyer: { user, profile, roles } }) => ({
    user,
    buyer: profile,
    serviceprovider: serviceCentres.find(({ id }) => id === profile.serviceProviderId),
    roles,
    permissions: ['*:*:*'],
  }),
} satisfies Answers
