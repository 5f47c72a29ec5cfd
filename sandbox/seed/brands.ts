/*
 * Holds the brands that the catalogue puts on its goods. The widely sold ones name their
 * departments, and the catalogue picks makers from them by department. The small ones are cut out
 * of a block of text and have no departments, so they are not picked that way; the catalogue gives
 * them goods one by one, by their place in the list. In that text the first character of each word
 * is the initial and the rest the name: "AA&B工具" becomes A&B工具 under A.
 */
import { shopPicture } from '../pictures'
import type { Department } from './goods'

export interface Brand {
  id: number
  name: string
  /** The letter that lists of brands put it under. */
  initial: string
  departments: Department[]
}

/**
 * Without departments the rest parameter is an empty array, not undefined, so filters can call
 * includes on it.
 */
const brand = (id: number, name: string, initial: string, ...departments: Department[]): Brand => ({
  id,
  name,
  initial,
  departments,
})

/**
 * Every department needs at least one brand here: the catalogue takes a remainder by the number of
 * makers, and with none it would read the name of undefined. Ids from 431 on belong to the small
 * brands.
 */
const widelySold = [
  brand(401, '匠铎', 'J', '五金工具', '电动工具'),
  brand(402, '擎驭', 'Q', '电动工具', '农具园艺'),
  brand(403, '栓固达', 'S', '紧固件', '门窗锁具'),
  brand(404, '沐扉', 'M', '门窗锁具', '水暖卫浴'),
  brand(405, '安笠', 'A', '劳保安防', '日用百货'),
  brand(406, '彩垣', 'C', '涂料辅材'),
  brand(407, '沛涟', 'P', '水暖卫浴', '农具园艺'),
  brand(408, '炬澜', 'J', '电工电料', '照明灯具'),
  brand(409, '昱禾', 'Y', '照明灯具', '电工电料'),
  brand(410, '垦岳', 'K', '农具园艺', '仓储搬运'),
  brand(411, '灶小满', 'Z', '日用百货', '水暖卫浴'),
  brand(412, '驮峰达', 'T', '仓储搬运', '紧固件'),
  brand(413, '钺工', 'Y', '五金工具', '电动工具', '涂料辅材'),
  brand(414, '铁陀螺', 'T', '五金工具', '紧固件', '仓储搬运'),
  brand(415, '恒拧', 'H', '五金工具', '紧固件', '门窗锁具'),
  brand(416, '霆钻', 'T', '电动工具', '仓储搬运'),
  brand(417, '守檐', 'S', '门窗锁具', '劳保安防'),
  brand(418, '工盾堂', 'G', '劳保安防', '涂料辅材'),
  brand(419, '刷匠李', 'S', '涂料辅材', '日用百货'),
  brand(420, '润坊', 'R', '水暖卫浴', '日用百货'),
  brand(421, '伏特佳', 'F', '电工电料', '照明灯具'),
  brand(422, '满屋星', 'M', '照明灯具', '电工电料'),
  brand(423, '稻阡', 'D', '农具园艺', '劳保安防'),
]

/** Each of these makes one thing only. */
export const smallBrands = `
A安镖 AA&B工具 B拔峰 B佰楔 BB50%合金 C铖炉 CC#精匠 D鼎榫 D笃捶 E峨铆 E鄂锉王 F锋耒 F伏榔 G罡凿 G谷镰 H铧樵 H鸿錾
J矩犁 J犟锤 K铿锚 K夔工 L砾锋 L犁小二 M茂錾 M牟钳 N铌匠 N农小锤 O欧榫 O鸥扳手 P磐捶 P圃艺刃 Q锲锵 Q堑工 R韧锯
R熔小匠 S榫卯记 S铄刃 T镗野 T砣稳 W稳锲 W乌钳 X楔子王 X旋小匠 Y砚锤 Z砧上花 Z铮犁
`
  .trim()
  .split(/\s+/)
  .map(([initial, ...name], index) => brand(431 + index, name.join(''), initial))

/**
 * The order counts, since the catalogue picks a maker by its position among those of a department.
 */
export const brands = [...widelySold, ...smallBrands]

export const brandImage = ({ name, id }: Brand) => shopPicture(name, id)

/** Brands under their letters, in the order of the alphabet. */
export function byInitial(among: Brand[]) {
  // The default sort compares character codes, which is alphabetical order as long as the initials
  // are all capitals.
  const initials = [...new Set(among.map(({ initial }) => initial))].sort()
  return initials.map(key => ({ key, group: among.filter(({ initial }) => initial === key) }))
}

/** The brands of some goods. */
export const brandsOf = (goods: { brand: string }[]) => {
  // Going through the set gives each brand once, in the order of the brand list and not of the
  // goods. A name that the list lacks is dropped.
  const names = new Set(goods.map(({ brand }) => brand))
  return brands.filter(({ name }) => names.has(name))
}
