/*
 * Describes the referral activity, with both rewards taken from friendRewards, which also fills
 * the text of Kelbo's rules. The HTML names no amounts, so a changed reward needs no new wording
 * here.
 */
import type { ReferralRule } from '../../src/api/records/referral'
import { friendRewards } from './kelboRules'

export const referralRule: ReferralRule = {
  recommendNum: friendRewards.registered,
  recommendOrderNum: friendRewards.ordered,
  recommendActivityName: '五金好友一起进货',
  recommendActivityBeginTime: '2025.01.01',
  recommendActivityEndTime: '2027.12.31',
  recommendActivityRule: `
<p>1、活动期间，您把邀请码或二维码发给开五金店的朋友，朋友注册时填写您的邀请码，<strong>门店认证通过后</strong>您即可获得Kelbo。</p>
<p>2、好友首次下单并确认收货后，您可再获得一份Kelbo。首单发生退款的，不计奖励。</p>
<p>3、同一手机号、同一门店只能被邀请一次，亲情账号不参与活动。</p>
<p>4、奖励在满足条件后24小时内到账，可在“邀请记录”和“Kelbo明细”中查看。</p>
<p>5、以虚假门店、批量注册等方式获取奖励的，平台将收回奖励并终止其活动资格。</p>`,
}
