/** The streets of the districts in which the sandbox's buyers have their shops. */
const listed: Record<string, string> = {
  武义县:
    '白洋街道 壶山街道 熟溪街道 柳城畲族镇 履坦镇 桐琴镇 泉溪镇 新宅镇 王宅镇 桃溪镇 茭道镇 大田乡 白姆乡 俞源乡 坦洪乡 西联乡 三港乡 大溪口乡',
  永康市:
    '东城街道 西城街道 江南街道 石柱镇 前仓镇 舟山镇 古山镇 方岩镇 龙山镇 西溪镇 象珠镇 唐先镇 花街镇 芝英镇',
}

/** Every district has some. Where cities have no districts, towns stand in their place. */
export const streetsOf = (district: string) => (listed[district] ?? plausible(district)).split(' ')

function plausible(district: string) {
  if (/[县旗]$/.test(district)) return '城关镇 城东镇 河西镇 新民乡'
  if (/(街道|[镇乡])$/.test(district)) return '中心社区 城东社区 河西村 新民村'
  return '中心街道 城东街道 城西街道 开发区街道 城郊镇'
}
