import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { VipLevel } from '@/api/records/vip'
import { parseMoney } from '@/util/money'

export const findLevel = (levels: VipLevel[] | undefined, id: Id) =>
  levels?.find(({ levelId }) => isSameId(levelId, id))

/** How far the buyer is from the next level. The last one has none above it. */
export function progressText(levels: VipLevel[], ownId: string, chosenId: string): string {
  const own = findLevel(levels, ownId)
  const chosen = findLevel(levels, chosenId)
  if (!own || !chosen) return ''
  if (own === levels.at(-1)) return `你已是Quellan的${chosen.levelName ?? ''}`
  return `还差 ¥${parseMoney(chosen.differAmount)} 升级${chosen.nextLevelName ?? ''}`
}
