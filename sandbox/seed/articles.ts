import { categoryPicture } from '../pictures'
import type { Category } from './category'
import { departments, type Department } from './goods'

/** A kind of thing that several shops sell, each under its own brand and at its own price. */
export interface Article {
  name: string
  department: Department
  /** The categories that it lies in, one of each rank. */
  categoryIds: [number, number, number]
  /** What its pictures show. */
  picture: string
  features: string[]
  saleUnit: string
  /** How many units make a pack. */
  startWholesale: number
  /** The pack as titles write it; empty when the unit is sold alone. */
  pack: string
  sizes: { name: string; price: number }[]
}

type Branch = Required<Omit<Category, 'goodsCategoryIcon'>>

export const categories: Branch[] = []
export const articles: Article[] = []

for (const [index, [name, table]] of Object.entries(departments).entries())
  readDepartment(name as Department, (index + 1) * 10000, table)

/** Third-rank categories are numbered within their second-rank one, and these within the department: 10203. */
function readDepartment(department: Department, id: number, table: string) {
  const first: Branch = { goodsCategoryId: id, goodsCategoryName: department, children: [] }
  categories.push(first)
  let second = first
  let third: Category = first
  let categoryKind = ''

  for (const line of table.trim().split('\n')) {
    const [mark, name, kind] = line.split(' ')
    if (mark === '#') {
      const goodsCategoryId = id + (first.children.length + 1) * 100
      second = { goodsCategoryId, goodsCategoryName: name, children: [] }
      first.children.push(second)
    } else if (mark === '##') {
      categoryKind = kind
      third = {
        goodsCategoryId: second.goodsCategoryId + second.children.length + 1,
        goodsCategoryName: name,
        goodsCategoryIcon: categoryPicture(kind),
      }
      second.children.push(third)
    } else {
      const categoryIds = [id, second.goodsCategoryId, third.goodsCategoryId] as Article['categoryIds']
      articles.push({ department, categoryIds, ...readArticle(line, categoryKind) })
    }
  }
}

function readArticle(line: string, categoryKind: string) {
  const [title, features, pack, sizes] = line.split(' | ')
  const [name, picture = categoryKind] = title.split(' @')
  const [, count, saleUnit] = /^(\d+)(.+)\//.exec(pack) ?? [pack, '1', pack]
  return {
    name,
    picture,
    features: features.split(' '),
    saleUnit,
    startWholesale: Number(count),
    pack: count === '1' ? '' : pack,
    sizes: sizes.split(', ').map(size => {
      const space = size.lastIndexOf(' ')
      return { name: size.slice(0, space), price: Number(size.slice(space)) }
    }),
  }
}
