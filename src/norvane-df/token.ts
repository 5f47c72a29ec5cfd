import { storage } from '@/shell'

const key = 'access-token'

/** The access token exactly as the login reply gave it, or an empty text. */
export const getToken = () => storage.get<string>(key) ?? ''

export const setToken = (token: string) => storage.set(key, token)

export const removeToken = () => storage.remove(key)

/** Tells when another tab has logged in or out. */
export const onLoginElsewhere = (hear: () => void) => storage.onChangedElsewhere(key, hear)
