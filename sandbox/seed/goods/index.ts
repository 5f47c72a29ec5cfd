import { doorFittings } from './doorFittings'
import { electrics } from './electrics'
import { fasteners } from './fasteners'
import { garden } from './garden'
import { household } from './household'
import { lighting } from './lighting'
import { paints } from './paints'
import { plumbing } from './plumbing'
import { powerTools } from './powerTools'
import { safety } from './safety'
import { tools } from './tools'
import { warehouse } from './warehouse'

/**
 * What each department of the market sells. A table lists second-rank categories ("#"), third-rank categories with
 * the kind of goods on their picture ("##"), and their articles:
 *
 *     name, @ another picture | features | how many units make a pack | sizes with the factory's price per unit
 */
export const departments = {
  五金工具: tools,
  电动工具: powerTools,
  紧固件: fasteners,
  门窗锁具: doorFittings,
  劳保安防: safety,
  涂料辅材: paints,
  水暖卫浴: plumbing,
  电工电料: electrics,
  照明灯具: lighting,
  农具园艺: garden,
  日用百货: household,
  仓储搬运: warehouse,
}

export type Department = keyof typeof departments
