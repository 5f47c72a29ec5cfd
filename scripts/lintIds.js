/** Whether an expression names an id: `id`, `goodsId`, `goods.id`, `query.goodsId!`, `id ?? ''`. */
function isId(node) {
  if (node?.type === 'Identifier') return /^id$|Id$/.test(node.name)
  if (node?.type === 'MemberExpression') return !node.computed && isId(node.property)
  if (node?.type === 'LogicalExpression') return isId(node.left)
  return (
    ['TSNonNullExpression', 'TSAsExpression', 'ChainExpression'].includes(node?.type) && isId(node.expression)
  )
}

const isZero = node => node.type === 'Literal' && node.value === 0

/** Long ids don't fit into a number: it would name another record. */
const noNumber = {
  create: context => ({
    CallExpression(node) {
      const { callee, arguments: given, parent } = node
      if (callee.type !== 'Identifier' || callee.name !== 'Number' || !isId(given[0])) return
      // Whether there is one at all can be told.
      if (parent.type === 'BinaryExpression' && [parent.left, parent.right].some(isZero)) return
      context.report({
        node,
        message: 'A long id gets lost here. Take `numericId` or `isSameId` of src/api/codes.',
      })
    },
  }),
}

export default { meta: { name: 'ids' }, rules: { 'no-number': noNumber } }
