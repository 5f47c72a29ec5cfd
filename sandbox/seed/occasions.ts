/*
 * Turns a text table into a category tree with one branch for each occasion. The leaves are the
 * very category objects of the departments, found by name, so they keep their own ids.
 */
import { categories } from './articles'
import type { Category } from './category'

/** What is bought together, whichever department it lies in. */
const table = `
新房装修 | 乳胶漆 玻璃胶 刷子滚筒 水泥砂浆 砖瓦瓷砖 吸顶灯 墙壁开关 墙壁插座 门锁 电线
水电维修 | PVC管件 PPR管件 软管卡箍 阀门 水龙头 花洒 地漏 空气开关 万用表 胶带
春耕农忙 | 铁锹 锄头耙子 喷雾器 水管水壶 水桶 割草机 水泵 雨靴 手推车 绳索链条
果园修剪 | 园艺剪 绿篱剪 手锯 电锯油锯 梯子 斧头 劳保手套 扎带 铁丝 油桶
工地开工 | 安全帽 反光衣 路锥警示 消防器材 独轮车 手电钻 电锤电镐 膨胀螺栓 卷尺 台钳夹具
家具安装 | 螺丝刀 套筒内六角 自攻螺丝 合页 拉手 脚轮 支架层板 挂钩磁铁 塑料胀管 水平尺角尺
店铺开张 | 货架 零件盒 电子秤 手推车 投光灯 灯管 线盘 接线板插头 挂锁 扫把拖把
过冬备货 | 取暖器 热风吹风 水壶杯具 锅具 燃气灶 手电筒 头灯 电池 衣架雨伞 口罩耳罩
`

const thirds = categories.flatMap(({ children }) => children.flatMap(({ children = [] }) => children))
const firstId = 130000

/** The largest first-rank category. Its third-rank ones lie in a department, too. */
export const occasions: Category = {
  goodsCategoryId: firstId,
  goodsCategoryName: '场景选购',
  children: table
    .trim()
    .split('\n')
    .map((line, index) => {
      // The name comes before the bar, the third-rank categories after it, parted by single
      // spaces. Each must match an existing name exactly, or undefined lands among the children.
      const [name, things] = line.split(' | ')
      return {
        goodsCategoryId: firstId + (index + 1) * 100,
        goodsCategoryName: name,
        children: things
          .split(' ')
          .map(thing => thirds.find(({ goodsCategoryName }) => goodsCategoryName === thing)!),
      }
    }),
}
