export { useDictStore } from './dict'
export { useNorvaneStore } from './norvane'
export { useExtStore } from './storeExt'
export { useUserStore } from './user'
