import { MESSAGE_SERVER_URL } from '@/env'

export const brokerUrl = () =>
  `${location.protocol === 'https:' ? 'wss' : 'ws'}://${MESSAGE_SERVER_URL || `${location.host}/mqtt`}`
