import { useNorvaneStore } from '../store/norvane'
import { ReadyData } from './ReadyData'

/** The version check. Its outcome stands in the store's `versionInfo`. */
export const VersionData = new ReadyData(() => useNorvaneStore().GetVersion())
