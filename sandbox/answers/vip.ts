/*
 * Answers the calls for the buyer's own level, the list of levels and the text of the rule. A
 * level is handled by its index, which picks the name, the icon and the fields of `wayOn`; the app
 * gets that index plus one as the id.
 */
import type { Answers } from '../answer'
import { channelPicture } from '../pictures'
import { vipRule } from '../seed/agreements'
import { levelOf, levels, wayOn } from '../trade/vip'

/**
 * Stands in the order of `levels`, as one index reads both; index 4 would find no icon.
 */
const icons = (['blue', 'navy', 'gold', 'red'] as const).map(tone => channelPicture('crown', tone))

export const answers = {
  'vip.myLevel': ({ buyer }) => {
    const index = levelOf(buyer)
    return {
      data: {
        curLevelId: index + 1,
        curLevelName: levels[index].name,
        levelIcon: icons[index],
        ...wayOn(buyer, index),
      },
    }
  },

  'vip.interestsList': ({ buyer }) => ({
    data: levels.map(({ name, rights }, index) => ({
      levelId: index + 1,
      levelName: name,
      levelIcon: icons[index],
      interestsStrList: rights,
      ...wayOn(buyer, index),
    })),
  }),

  'vip.rule': () => ({ data: { ruleContent: vipRule } }),
} satisfies Answers
