import { sessions } from './account/accounts'
import { channels, type Credentials } from './broker'
import { habitsOf, topicWith, withOwnIds } from './habits'
import { topicsFor } from './live/watchers'
import type { World } from './world'

/** What a client of the message broker may hear: a buyer's phone its own messages, and who watches a live show that show's. */
export const topicsOf = (world: World, credentials: Credentials) =>
  ownTopics(world, credentials).map(topic => topicWith(habitsOf(world), topic))

function ownTopics(world: World, { clientId, userName, password = '' }: Credentials): string[] {
  const buyer = sessions(world).get(password)
  if (!buyer) return topicsFor(world, password)
  // His second phone adds something of its own.
  const isHis =
    `${withOwnIds(clientId)}:`.startsWith(`buyer:${buyer.id}:`) && userName === buyer.user.userName
  return isHis ? channels.map(channel => `${channel}/${buyer.id}`) : []
}
