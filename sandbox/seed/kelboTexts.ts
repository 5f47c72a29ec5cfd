/*
 * Fills two HTML texts with the numbers of kelboRules while the module loads, so the amounts shown
 * follow the constants. The share of an order that Kelbo can pay is written out in words and has
 * to be changed by hand.
 */
import { friendRewards, kelboPerYuan, signInRewards } from './kelboRules'

/**
 * One pair of cells for each day, wrapped into a row below: the seventh gives 第7天 and 15个.
 */
const everyDay = signInRewards.map((num, index) => `<td>第${index + 1}天</td><td>${num}个</td>`)

/** What the page of Kelbo's rules says. */
export const kelboRule = `
<h3>一、什么是Kelbo</h3>
<p>Kelbo是平台送给门店的积分，下单时可以当钱用：<strong>${kelboPerYuan}个Kelbo抵1元</strong>，每笔订单最多抵商品金额的五分之一。</p>
<h3>二、怎样获得</h3>
<ul>
  <li>订单签收后，按实付金额赠送，具体比例见商品页；</li>
  <li>每日签到，连续签到送得更多；</li>
  <li>推荐好友注册，送${friendRewards.registered}个；好友首次下单，再送${friendRewards.ordered}个；</li>
  <li>在“我的Kelbo”页面购买。</li>
</ul>
<h3>三、退款怎么算</h3>
<p>订单取消或者退款后，用掉的Kelbo会原数退回。</p>
<h3>四、有效期</h3>
<p>Kelbo长期有效，不能提现，也不能转给别的账号。</p>
`

/** What the page for signing in says. */
export const signInRule = `
<p>每天可以签到一次，打开签到页面就算签到。连续签到，奖励逐日增加：</p>
<table>${everyDay.map(cells => `<tr>${cells}</tr>`).join('')}</table>
<p>签满${signInRewards.length}天后，从第1天重新开始；中间漏签一天，也从第1天重新开始。</p>
<p>奖励的Kelbo马上到账，可以在下单时使用。</p>
`
