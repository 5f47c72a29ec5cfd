import { defineStore } from 'pinia'
import type { DictGroup, DictItem } from '@/api/records/dict'
import { DictData } from '../start/data'

/** The back end's data dictionaries, which turn stored codes into labels. */
export const useDictStore = defineStore('dict', {
  state: () => ({ dicts: [] as DictGroup[] }),

  getters: {
    getDictsByType:
      ({ dicts }) =>
      (type: string): DictItem[] => {
        if (!type) console.error('字典类型不能为空！')
        return dicts.find(group => group.dictType === type)?.dictItemList ?? []
      },
  },

  actions: {
    SET_DICT_DATA(dicts: DictGroup[] | null) {
      this.dicts = dicts ?? []
    },
    /** Stores the dictionaries as soon as they are loaded. */
    InitDictData() {
      DictData.ready().then(
        ({ data }) => this.SET_DICT_DATA(data),
        () => {},
      )
    },
  },
})
