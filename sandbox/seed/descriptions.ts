/*
 * Works out the details of a goods page from the article, the shop and the goods number, with
 * nothing stored per goods. Materials are looked up by department, promises by the name of the
 * service, and the video by the picture. The description is a piece of HTML that sets the sizes in
 * a table and places three views of the article between the texts.
 */
import type { Parameter, ServicePromise } from '../../src/api/records/goodsDetail'
import { goodsPicture } from '../pictures'
import type { Goods } from './catalogue'
import type { Department } from './goods'

/**
 * The Record type makes the compiler ask for an entry when a department is added. All articles of
 * a department state the same material.
 */
const materials: Record<Department, string> = {
  五金工具: '铬钒钢',
  电动工具: '铝合金、工程塑料',
  紧固件: '碳钢镀锌',
  门窗锁具: '304不锈钢',
  劳保安防: '涤纶、丁腈',
  涂料辅材: '环保树脂',
  水暖卫浴: '59铜、PPR',
  电工电料: '无氧铜、阻燃PC',
  照明灯具: '铝材、PC灯罩',
  农具园艺: '锰钢、硬木柄',
  日用百货: '不锈钢、PP',
  仓储搬运: '冷轧钢',
}

/**
 * The keys have to match the service names of the shops character for character. A name without an
 * entry, say 免费开票, is described as 本店承诺：免费开票。
 */
const promises: Record<string, string> = {
  '24小时发货': '付款后24小时内发出，节假日顺延。',
  '48小时发货': '付款后48小时内发出，节假日顺延。',
  当日达: '上午十点前下单，当天送到门店。',
  次日达: '下午四点前下单，第二天送到门店。',
  送货上门: '由服务中心送到门店，卸货到店门口。',
  七天退换: '签收后七天内，不影响二次销售可以退换。',
  破损包赔: '签收时发现破损，拍照联系商家即可赔付。',
  缺一补一: '少发漏发，核实后随下一车补齐。',
  可拆零: '不足一盒也可以订货。',
  工厂直发: '由工厂直接发货，没有中间环节。',
}

/** Promises that say all by their names have no description of their own. */
export const servicePromises = ({ shop }: Goods): ServicePromise[] =>
  shop.services.map(name => ({ name, description: promises[name] ?? `本店承诺：${name}。` }))

/**
 * Depends on the literal service name, so renaming that service in the shops would make their
 * goods count as not returnable.
 */
export const isReturnable = ({ shop }: Goods) => shop.services.includes('七天退换')

/** Drills are shown at work. */
export const videoOf = ({ article }: Goods) => (article.picture === 'drill' ? '/media/drill.mp4' : undefined)

export const materialOf = ({ article }: Goods) => materials[article.department]

/**
 * An empty pack counts as none, which is why || is used: an article sold by 把 then shows 1把. The
 * goods number is passed on as text, so its leading zeros stay.
 */
export const parametersOf = ({ article, spuCode }: Goods): Parameter[] => [
  { key: '货号', value: spuCode },
  { key: '包装', value: article.pack || `1${article.saleUnit}` },
  { key: '特点', value: article.features.join('、') },
  { key: '规格', value: article.sizes.map(({ name }) => name).join('、') },
]

/** What the shop writes below its goods, with pictures between the words. */
export const descriptionOf = ({ brand, article, subTitle, shop }: Goods) => `
<h3>${brand}${article.name}</h3>
<p>${subTitle}。${article.features.join('，')}，门店好卖，客户用着放心。</p>
<p><img src="${goodsPicture(article.picture, 3)}" alt="${article.name}"></p>
<table><tr><th>规格</th><th>单位</th></tr>${article.sizes
  .map(({ name }) => `<tr><td>${name}</td><td>${article.saleUnit}</td></tr>`)
  .join('')}</table>
<p><img src="${goodsPicture(article.picture, 10)}" alt="包装"></p>
<p><strong>订货须知</strong></p>
<ul><li>${article.pack ? `整包装发货：${article.pack}` : `按${article.saleUnit}起订`}。</li>
<li>尺寸为手工测量，允许少量误差。</li><li>批量定制请联系${shop.name}。</li></ul>
<p><img src="${goodsPicture(article.picture, 17)}" alt="细节"></p>`
