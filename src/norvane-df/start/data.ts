import { $http } from '../request'
import { ReadyData } from './ReadyData'

/** The login profile. */
export const UserInfoData = new ReadyData(() => $http('login.getInfo', {}, {}, [], false, false))

/** All data dictionaries. */
export const DictData = new ReadyData(() => $http('dict.allData', {}, {}, [], false, false))

/** Both of them, as they stood when this was last loaded. */
export const AppConfigData = new ReadyData(
  () => Promise.all([UserInfoData.reload(), DictData.reload()]),
  () => Promise.all([UserInfoData.ready(), DictData.ready()]),
)
