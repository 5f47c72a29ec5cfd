import { shallowReactive } from 'vue'

/** What stands on each tab's icon. */
export const tabBadges = shallowReactive<string[]>([])

/** An empty text takes the badge away. */
export const setTabBadge = (index: number, text: string) => void (tabBadges[index] = text)
