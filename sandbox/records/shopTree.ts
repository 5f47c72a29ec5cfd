import type { ShopCategoryNode, ShopRankCategory } from '../../src/api/records/shop'
import type { ShopTree } from '../seed/shopTrees'

/** The tree as the shop's own pages show it. */
export const treeNodes = ({ isOwn, branches }: ShopTree): ShopCategoryNode[] =>
  branches.map(({ id, name, icon, parentId, children, isCurated }) => ({
    id,
    label: name,
    icon,
    parentId,
    noSeller: isOwn,
    $classify: isCurated ? 'good_goods' : undefined,
    children: treeNodes({ isOwn, branches: children }),
  }))

/** The tree as it is chosen from: its first two ranks. */
export const rankList = ({ isOwn, branches }: ShopTree): ShopRankCategory[] =>
  branches
    .filter(({ isCurated }) => !isCurated)
    .map(({ id, name, parentId, children }) => ({
      goodsCategoryId: id,
      goodsCategoryName: name,
      parentId,
      noSeller: isOwn,
      children: parentId ? undefined : rankList({ isOwn, branches: children }),
    }))
