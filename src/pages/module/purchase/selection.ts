import { isSet } from '@/api/codes'
import type { CartCheckedKey } from '@/norvane-df/store/storeExt'
import { isInStock, isSelectable, type Entry } from './entries'

export type Keys = ReadonlySet<CartCheckedKey>

export interface Selection {
  ticked: Keys
  /** Lines are ticked to be deleted, so all of them can be. */
  editing: boolean
}

/** What a tick box stands for. */
export type BoxKind = 'line' | 'goods' | 'shop' | 'list'

const keysOf = (entries: Entry[]): Keys => new Set(entries.map(({ key }) => key))

/** A box is ticked when nothing that it stands for is left to tick. */
export const isChecked = (entries: Entry[], { ticked, editing }: Selection) =>
  entries.some(({ key }) => ticked.has(key)) &&
  entries.every(entry => ticked.has(entry.key) || !(editing || isSelectable(entry)))

export const isDisabled = (entries: Entry[], { editing }: Pick<Selection, 'editing'>) =>
  !editing && !entries.some(isSelectable)

/** The box of a goods or of a shop also ticks what has to be chosen anew: the buyer is told so when he orders. */
const ticks: Record<BoxKind, (entry: Entry) => boolean> = {
  line: isSelectable,
  goods: isInStock,
  shop: isInStock,
  list: isSelectable,
}

/** Family accounts that want the same goods order it together. */
const isTwin = (one: Entry, other: Entry) =>
  one.goods.goodsId === other.goods.goodsId &&
  one.goods.isMiniAdd === other.goods.isMiniAdd &&
  isSet(one.shop.isFamilyNo) === isSet(other.shop.isFamilyNo)

/** What is ticked after a tap on the box of some entries, which are a part of all that is loaded. */
export function tap(kind: BoxKind, entries: Entry[], all: Entry[], selection: Selection): Keys {
  const { ticked, editing } = selection
  if (isDisabled(entries, selection)) return ticked
  const reached = kind === 'goods' ? all.filter(entry => isTwin(entry, entries[0])) : entries
  if (isChecked(entries, selection)) {
    const gone = keysOf(reached)
    return new Set([...ticked].filter(key => !gone.has(key)))
  }
  return new Set([...ticked, ...keysOf(reached.filter(entry => editing || ticks[kind](entry)))])
}

/** What stays ticked of all that is loaded: outside edit mode only what there is. */
export const stillTicked = (all: Entry[], { ticked, editing }: Selection): Keys =>
  keysOf(all.filter(entry => ticked.has(entry.key) && (editing || isInStock(entry))))

/** What stays ticked after edit mode: what can be ordered, and what was to be ordered `before`. */
export const endOfEditing = (all: Entry[], ticked: Keys, before: Keys): Keys =>
  keysOf(all.filter(entry => ticked.has(entry.key) && (isSelectable(entry) || before.has(entry.key))))

/** What is ticked of entries that have just been loaded. Of those that need another choice now, none is. */
export const tickedOnArrival = (arrived: Entry[], { ticked, editing }: Selection): Keys =>
  keysOf(arrived.filter(entry => ticked.has(entry.key) && (editing || isSelectable(entry))))

export const selectable = (entries: Entry[], editing: boolean): Keys =>
  keysOf(entries.filter(entry => editing || isSelectable(entry)))
