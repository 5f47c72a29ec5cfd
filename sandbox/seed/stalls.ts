/*
 * Reads the small shops from a text table, one to a line, as rows that still lack an id and a
 * seller type; registered adds these.
 */
import type { Department } from './goods'
import { draw } from './shuffle'

/** The small shops of the market, with what they sell. Each offers a few goods. */
const table = `
周记五金 | 五金工具 紧固件
永昌工具行 | 五金工具 电动工具
老李螺丝 | 紧固件
方岩电动工具维修部 | 电动工具
胡库锁具批发 | 门窗锁具
诚信劳保 | 劳保安防
小姚手套厂直营店 | 劳保安防 日用百货
永祥油漆 | 涂料辅材
龙山胶水胶带 | 涂料辅材 日用百货
清溪水暖器材 | 水暖卫浴
东城洁具 | 水暖卫浴
金辉电线电缆 | 电工电料
前仓开关插座 | 电工电料 照明灯具
唐先灯具 | 照明灯具
满江红照明 | 照明灯具 电工电料
石柱农具 | 农具园艺
春耕园艺用品 | 农具园艺 劳保安防
舟山锅具 | 日用百货
花街日杂 | 日用百货 农具园艺
象珠塑料制品 | 日用百货 仓储搬运
西溪货架 | 仓储搬运
大力搬运设备 | 仓储搬运 五金工具
陈氏标准件 | 紧固件 门窗锁具
国强五金商行 | 五金工具 门窗锁具
阿芳日用品 | 日用百货
双飞磨具磨料 | 电动工具 五金工具
正大焊材 | 电动工具 劳保安防
光明电料 | 电工电料
建华门窗配件 | 门窗锁具
长城建材 | 涂料辅材 水暖卫浴
吴师傅水电 | 水暖卫浴 电工电料
新世纪工具城12号 | 五金工具
桥下螺丝钉子 | 紧固件 五金工具
丰收农资 | 农具园艺
安全帽专卖 | 劳保安防
好又多百货批发 | 日用百货 照明灯具
精工量具 | 五金工具 电工电料
恒通阀门 | 水暖卫浴
百家锁行 | 门窗锁具
彩虹涂料 | 涂料辅材
顺风脚轮 | 仓储搬运 门窗锁具
亮晶晶灯泡 | 照明灯具
田园喷雾器 | 农具园艺 水暖卫浴
利群五金日杂 | 日用百货 五金工具 紧固件
`

/**
 * Chosen by the line's index, so moving a line can change its reason, and a longer or shorter list
 * can change many.
 */
const reasons = ['新店开张', '价格实在', '回头客多', '一件起批', '老板自送']

export const stalls = table
  .trim()
  .split('\n')
  .map((line, index) => {
    // Needs exactly " | " between name and departments, and single spaces between these. 五金工具 紧固件
    // becomes two departments and the main business 五金工具、紧固件.
    const [name, sold] = line.split(' | ')
    return {
      name,
      departments: sold.split(' ') as Department[],
      mainBusiness: sold.replaceAll(' ', '、'),
      reasons: [reasons[draw(index) % reasons.length]],
      services: ['48小时发货'],
    }
  })
