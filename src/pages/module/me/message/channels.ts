import type { MessageCounts } from '@/api/records/message'
import { SERVICE_HOTLINE } from '@/env'
import type { PageRoute } from '@/shell'
import { kindOf, startOf } from '@/util/chatKinds'

/** A row of the message centre: who writes there, the newest message, and how many are unread. */
export interface Channel {
  id: 'agent' | 'sellers' | 'hotline' | 'service' | 'system' | 'answers'
  icon: string
  name: string
  /** Nothing is said of messages that nothing is known of. */
  text?: string
  date: string
  /** The unread messages of the agent are counted for all badges together. */
  count: number
  /** What a tap opens. Without a page it dials the hotline. */
  page?: PageRoute
  hidden?: boolean
}

const channel = (row: Omit<Channel, 'date' | 'count'>): Channel => ({ date: '', count: 0, ...row })

/** As long as nothing is known of the messages. */
export const emptyChannels = (): Channel[] => [
  channel({
    id: 'agent',
    icon: 'service',
    name: '客服',
    text: '遇到问题快去找您的专属客服沟通吧',
    page: '/pages/module/customerService/index',
    hidden: true,
  }),
  channel({
    id: 'sellers',
    icon: 'shop',
    name: '商家客服',
    text: '商家沟通列表',
    page: '/pages/module/communication/chat-list',
  }),
  channel({ id: 'hotline', icon: 'phone', name: '在线客服', text: `在线电话：${SERVICE_HOTLINE}` }),
  channel({
    id: 'service',
    icon: 'coupon',
    name: '服务消息',
    page: '/pages/module/me/message/service',
  }),
  channel({
    id: 'system',
    icon: 'volume',
    name: '系统消息',
    page: '/pages/module/me/message/system',
  }),
  channel({
    id: 'answers',
    icon: 'comment',
    name: '咨询回复',
    page: '/pages/module/me/message/consult',
  }),
]

export function chatPreview({ type, title }: NonNullable<MessageCounts['csData']>) {
  const kind = kindOf(type)
  return kind?.seen.service ? kind.name || startOf(title) : title
}

/** The rows with what the back end has just told. A row without a newest message keeps the one that it had. */
export function updateChannels(channels: Channel[], counts: MessageCounts): Channel[] {
  const { csData, serviceMsg, systemMsg, feedback } = counts
  const news: Partial<Record<Channel['id'], Partial<Channel>>> = {
    agent: {
      hidden: !counts.csId,
      ...(csData && counts.csId && { text: chatPreview(csData), date: csData.formatCreateDate }),
    },
    service: { count: counts.serviceCount ?? 0, ...newest(serviceMsg) },
    system: { count: counts.systemCount ?? 0, ...newest(systemMsg) },
    answers: { count: counts.feedbackCount ?? 0, ...newest(feedback) },
  }
  return channels.map(row => ({ ...row, text: row.text ?? '暂无消息', ...news[row.id] }))
}

const newest = (message: MessageCounts['serviceMsg']) =>
  message && { text: message.content, date: message.formatCreateDate }
