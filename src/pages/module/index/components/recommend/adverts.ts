import { $http } from '@/norvane-df/request'

/** What the back end advertises at one place of the home tab, slot by slot. */
export async function adverts(ascription: string, toastAfter = true) {
  const { data } = await $http('index.getAdvertisements', { ascription }, {}, [], '', toastAfter)
  return data ?? []
}
