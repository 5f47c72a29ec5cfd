/*
 * Loads the details of one raffle and hands on the `data` of the reply.
 */
import type { Id } from '@/api'
import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'

export const useRaffle = (id: Id = '') =>
  useLoad(async () => (await $http('raffle.getClientRaffleDetail', { id })).data)
