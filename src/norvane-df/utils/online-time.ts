import { $http } from '../request'
import { getToken } from '../token'

const report = async (call: 'log.onlineTimeIn' | 'log.onlineTimeOut') => {
  if (getToken()) await $http(call)
}

/** The buyer has the app in front. */
export const onlineTimeIn = () => report('log.onlineTimeIn')

export const onlineTimeOut = () => report('log.onlineTimeOut')
