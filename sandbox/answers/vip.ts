import type { Answers } from '../answer'
import { channelPicture } from '../pictures'
import { vipRule } from '../seed/agreements'
import { levelOf, levels, wayOn } from '../trade/vip'

export const answers = {
  'vip.myLevel': ({ buyer }) => {
    const index = levelOf(buyer)
    return {
      data: {
        curLevelId: index + 1,
        curLevelName: levels[index].name,
        levelIcon: channelPicture('crown', index),
        ...wayOn(buyer, index),
      },
    }
  },

  'vip.interestsList': ({ buyer }) => ({
    data: levels.map(({ name, rights }, index) => ({
      levelId: index + 1,
      levelName: name,
      levelIcon: channelPicture('crown', index),
      interestsStrList: rights,
      ...wayOn(buyer, index),
    })),
  }),

  'vip.rule': () => ({ data: { ruleContent: vipRule } }),
} satisfies Answers
