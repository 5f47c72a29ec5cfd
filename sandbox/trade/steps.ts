import { refuse } from '../answer'

interface Step<Status> {
  from: Status[]
  to: Status
  refusal: string
}

/** What may follow on what in the life of an order, and what is said when it may not. */
export function stepsOf<Status extends string | number, Name extends string>(
  table: Record<Name, Step<Status>>,
) {
  const may = ({ status }: { status: Status }, step: Name) => table[step].from.includes(status)

  function take(order: { status: Status }, step: Name) {
    if (!may(order, step)) refuse(table[step].refusal)
    order.status = table[step].to
  }
  return { may, take }
}
