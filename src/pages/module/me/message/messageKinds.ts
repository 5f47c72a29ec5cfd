import { is } from '@/api/codes'
import type { MessageKind, MessageRecord } from '@/api/records/message'

interface MessageList {
  title: string
  detail: `/pages/module/me/message/${'service' | 'system' | 'consult'}-detail`
  /** When the market wrote it. */
  time: (message: MessageRecord) => string | undefined
  /** Says below each message that there is more to read. */
  more?: string
}

/** The lists of messages, which differ in these points. */
export const messageLists: Record<MessageKind, MessageList> = {
  service: {
    title: '服务消息',
    detail: '/pages/module/me/message/service-detail',
    time: ({ createDate }) => createDate,
  },
  system: {
    title: '系统消息',
    detail: '/pages/module/me/message/system-detail',
    time: ({ createDate }) => createDate,
    more: '查看详情',
  },
  guestbook: {
    title: '咨询回复',
    detail: '/pages/module/me/message/consult-detail',
    time: ({ handlerDate }) => handlerDate,
    more: '查看详情',
  },
}

/** A message that doesn't tell counts as read. */
export const isUnread = ({ isRead }: MessageRecord) => is(isRead, 0)
