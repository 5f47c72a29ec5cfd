/*
 * Runs links through schemeTarget and compares the page, query and activityId that come out. The
 * first table puts links that name a page beside ones that must give undefined, and the second
 * holds texts that don't start with the app's scheme.
 */
import { expect, test } from 'vitest'
import { schemeTarget } from './schemeTarget'

const goods = '/pages/module/commodity/goods-detail'
const usedGoods = '/pages/module/usedGoodsDetail/index'

// "shop?id=5&uid=7" gives 7, because the last "id=" is the one inside "uid=". "shop?id=%" gives
// undefined, as decoding throws and is caught, and "toString" does because only the table's own
// keys count as pages.
test.each([
  ['goods-detail?id=12&spuCode=AB', { path: goods, query: { id: '12', spuCode: 'AB' } }],
  ['goods-detail?spuCode=AB&id=12', { path: goods, query: { id: '12', spuCode: 'AB' } }],
  ['goods-detail?id=12&spuCode=%E9%92%B3%2F1', { path: goods, query: { id: '12', spuCode: '钳/1' } }],
  ['goods-detail?shopid=5', { path: goods, query: { id: '', spuCode: '' } }],
  ['live?id=3', { path: '/pages/module/live/live', activityId: '3' }],
  ['shop?id=5', { path: '/pages/module/shop/index', query: { id: '5' } }],
  ['shop?id=5&uid=7', { path: '/pages/module/shop/index', query: { id: '7' } }],
  ['shop?id=a%20b&from=wx', { path: '/pages/module/shop/index', query: { id: 'a b' } }],
  ['depreciate?id=0', { path: '/pages/module/activity/depreciate' }],
  ['secondhandGoodsDetail?id=8', { path: usedGoods, query: { goodsId: '8' } }],
  ['secondhandReleaseGoodsDetail?id=8', { path: usedGoods, query: { goodsId: '8' } }],
  ['live?activityId=3', undefined],
  ['shop', undefined],
  ['shop?id=%', undefined],
  ['orders?id=1', undefined],
  ['toString?id=1', undefined],
])('dazurizorevaze://%s', (link, target) => {
  expect(schemeTarget(`dazurizorevaze://${link}`)).toEqual(target)
})

test.each(['', 'https://example.com/shop?id=5', 'x dazurizorevaze://shop?id=5'])(
  '"%s" is none of the app\'s links',
  link => expect(schemeTarget(link)).toBeUndefined(),
)
