import { onScopeDispose } from 'vue'

/** Pictures that the user has sent from here. They show as the phone has them, so that none has to come back first. */
export function useOwnPictures() {
  const own = new Map<string, string>()
  onScopeDispose(() => own.forEach(address => URL.revokeObjectURL(address)))
  return {
    keep: (url: string, file: File) => void own.set(url, URL.createObjectURL(file)),
    addressOf: (url: string) => own.get(url) ?? url,
  }
}
