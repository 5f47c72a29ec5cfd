import { areaList } from '@vant/area-data'
import type { BankBranch } from '../../src/api/records/applyment'

/** What is none of the others: its branch has to be named. */
export const otherBank = '其他银行'

const banks = [
  '工商银行',
  '农业银行',
  '中国银行',
  '建设银行',
  '交通银行',
  '招商银行',
  '邮政储蓄银行',
  '浦发银行',
]

export const bankNames = [...banks, '中信银行', '兴业银行', '民生银行', '平安银行', otherBank]

/** Those in the country have a branch in every district. */
const local = ['农村商业银行', '村镇银行', ...banks]

export const bankBranches = Object.entries(areaList.county_list).flatMap(([id, county]) =>
  local.map((bank, index): BankBranch => ({
    interbankNumber: `${102 + index}${id}${String((Number(id) * 7 + index) % 1000).padStart(3, '0')}`,
    branchName: `${bank}${areaList.city_list[id.slice(0, 4) + '00'] ?? ''}${county}支行`,
  })),
)
