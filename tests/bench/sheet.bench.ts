/*
 * Opens the specifications of one goods five times and closes them after each, then leaves them
 * open and raises one quantity five times; both figures are the app's total work, not the time
 * that passes.
 */
import { examples } from '../../sandbox/seed/examples'
import { buildRoute } from '../../src/shell/route'
import { middleOf, type Measure } from './results'

/** The sheet of a goods with sixty specifications, in which one of them is taken. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const { goodsId: id } = examples.sixtySpecifications
  const phone = await openPhone({ at: `/#${buildRoute('/pages/module/commodity/goods-detail', { id })}` })
  await phone.see('选择规格')
  const open = await middleOf(5, async () => {
    const { total } = await phone.work(() => buyer.tap('选择规格', '.sku-row'))
    await phone.see('M12*100')
    await phone.tap('.corner-cross')
    // Rows still on their way out would pass for the next round's opened sheet.
    await phone.until(() => !document.querySelector('.sku-row'))
    return total
  })
  tell('Work until the sheet of 60 specifications is seen', 100, open)

  await phone.tap('选择规格', 'M12*100')
  const take = await middleOf(5, async () => (await phone.work(() => buyer.tap('增加M4*16'))).total)
  tell('Work after a tap in it', 50, take)
  await phone.close()
}
