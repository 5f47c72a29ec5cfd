/*
 * Plays one sale from both sides, from the order to its deletion. The two phones share one
 * sandbox, so what one does changes what the other finds. The steps take turns, and a turn ends by
 * waiting for a text that proves the step is done, because the other phone's next step builds on
 * it.
 */
import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { usedExamples } from '../sandbox/secondhand/examples'
import { current, openApp, openPhone } from './app'

/** Nobody is quicker: on what has taken another one's place, a tap that is counts as a second one. */
const pause = () => new Promise(resolve => setTimeout(resolve, 350))

/** What somebody does on his phone, by the texts that he sees. */
const hand = (page: Page) => ({
  // Takes the first match in the current page, while `press` takes the last one in the whole
  // document, where a pop-up's text comes after the same words in the page. `exact` has no effect
  // on a pattern.
  tap: (text: string | RegExp) =>
    pause().then(() => current(page).getByText(text, { exact: true }).first().tap()),
  /** In a pop-up. */
  press: (text: string) => pause().then(() => page.getByText(text, { exact: true }).last().tap()),
  fill: (field: string, text: string) => page.getByPlaceholder(field).fill(text),
  see: (text: string | RegExp) => page.getByText(text).first().waitFor(),
  back: () => page.goBack(),
})

test('two shopkeepers trade a used goods, each on his own phone', async () => {
  const { goodsId } = usedExamples.own
  const { page, sandbox } = await openApp({
    as: '13800000002',
    at: `/#/pages/module/usedGoodsDetail/index?goodsId=${goodsId}`,
  })
  const buyer = hand(page)
  await buyer.tap('直接买')
  await buyer.tap('确认购买')
  await buyer.press('确认')
  await buyer.see('支付方式')

  const otherPhone = await openPhone(sandbox, { as: '13800000001', at: '/#/pages/module/usedHome/index' })
  const seller = hand(otherPhone.page)
  await seller.see('区域')
  await seller.tap('我的')
  await seller.tap(/我卖出的/)
  await seller.tap('改价')
  await seller.press('5')
  await seller.press('确定')
  // The buyer pays next; without this wait he could still meet the old price.
  await seller.see('操作成功')

  await buyer.tap('确认支付')
  await buyer.see('¥5.00')
  await buyer.press('立即支付')
  await buyer.tap('查看订单')
  await buyer.see('买家已付款，等待卖家发货')

  await seller.tap('待发货')
  await seller.tap(/^货号/)
  await seller.tap('复制地址')
  await seller.see('复制成功')
  await seller.tap('我已发货')
  await seller.press('物流')
  await seller.fill('请输入物流单号', 'DB10086')
  await seller.fill('请输入物流公司', '德邦物流')
  await seller.fill('请输入物流电话', '057987110888')
  await seller.press('我已发货')
  await seller.see('卖家已发货，等待买家收货')

  await buyer.back()
  await buyer.tap('返回首页')
  await buyer.tap('我的')
  await buyer.tap(/我买到的/)
  await buyer.tap('待收货')
  await buyer.tap(/^货号/)
  await buyer.tap('查看')
  await buyer.see('DB10086')
  await buyer.press('我知道了')
  await buyer.tap('确认收货')
  await buyer.press('确定')
  await buyer.see('交易完成')
  await buyer.tap('删除订单')
  await buyer.press('确认')
  await buyer.see('操作成功')

  // The buyer has deleted the order by now, yet the seller must still find it, with the price of 5
  // that he set.
  await seller.back()
  await seller.tap('完成')
  await seller.tap(/^货号/)
  await seller.see('签收时间')
  await seller.see('￥5.00')
})
