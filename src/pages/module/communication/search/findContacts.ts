import type { ChatConversation } from '@/api/records/chat'

/** The conversations whose shop or mobile number holds the words as they are typed. */
export const findContacts = (conversations: ChatConversation[], words: string) =>
  conversations.filter(({ sellerNo, mobile }) => sellerNo.includes(words) || mobile?.includes(words))

/** What is left of a text between the words, in capitals or not. No sign in them has a meaning of its own. */
export const between = (text: string, words: string) =>
  text.split(new RegExp(words.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'), 'i'))
