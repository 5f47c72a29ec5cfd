/*
 * Maps the codes stored in records to the labels that pages show, first by dictionary type and
 * then by code. Where an enum exists its members serve as keys, so the labels follow if a code
 * changes; the reasons and the Kelbo sources are written as plain numbers. Object keys are text,
 * so a code finds its label as a number or as a string. An unknown code gives undefined although
 * the type says string. The code for 其他 is not the same everywhere: it is 4 for replenishment and
 * repair and 5 for the other reasons.
 */
import { AftersalesStage, AftersalesType } from '../../src/api/records/aftersales'
import { BuyerOrderStatus, OrderType, SendGoodsWay } from '../../src/api/records/order'
import { Fineness } from '../../src/api/records/secondhand'

/**
 * Taken out of the enum so that the tables below can use the short names as computed keys. This
 * needs the enum at run time, so it can't become a type-only import.
 */
const { underReview, refused, beingHandled, moneyOnItsWay, returned, toBeReceived, finished, cancelled } =
  AftersalesStage

/**
 * Labels that the five kinds of aftersales share. Each dictionary spreads them first and then
 * writes its own, since the later key wins: for a return with refund, beingHandled turns from 处理中
 * into 待取货, while refused keeps 审核不通过. The spread has to stay on top, or the common labels would
 * replace the special ones. All five relabel finished, so the text here is only a default. The
 * stage moneyOnItsWay is left out because only the dictionary for refunds without a return gives
 * it a label.
 */
const aftersalesDetail = {
  [underReview]: '待审核',
  [refused]: '审核不通过',
  [beingHandled]: '处理中',
  [returned]: '待商家收货',
  [toBeReceived]: '待签收',
  [finished]: '已完成',
  [cancelled]: '已取消',
}

/** The data dictionaries: for each type the stored codes with the labels that pages show. */
export const dictionaryLabels: Record<string, Record<string, string>> = {
  buyer_order_status: {
    [BuyerOrderStatus.unpaid]: '待付款',
    [BuyerOrderStatus.paid]: '待发货',
    [BuyerOrderStatus.shipped]: '待收货',
    [BuyerOrderStatus.cancelled]: '已取消',
    [BuyerOrderStatus.completed]: '已完成',
  },
  order_type: {
    [OrderType.ordinary]: '普通订单',
    [OrderType.replenishment]: '补货订单',
    [OrderType.exchange]: '换货订单',
    [OrderType.repair]: '维修订单',
  },
  order_send_goods_way: {
    [SendGoodsWay.logistics]: '物流',
    [SendGoodsWay.express]: '快递',
    [SendGoodsWay.serviceCentre]: '服务中心配送',
    [SendGoodsWay.pickUp]: '自提',
  },
  fin_pay_mode: {
    wechat: '微信支付',
    alipay: '支付宝',
    bank: '银行转账',
    kelbo: 'Kelbo支付',
    system_auto: '系统自动',
  },
  refund_type: { 1: '全额退款', 2: '部分退款' },
  aftersales_type: {
    [AftersalesType.refund]: '仅退款',
    [AftersalesType.return]: '退货退款',
    [AftersalesType.replenishment]: '补货',
    [AftersalesType.repair]: '维修',
    [AftersalesType.exchange]: '换货',
  },
  aftersales_apply_reason_fast: {
    1: '拍错/多拍',
    2: '不想要了',
    3: '地址或电话填写错误',
    4: '商家发货太慢',
    5: '其他',
  },
  aftersales_apply_reason_refund: {
    1: '少发/漏发',
    2: '商品破损',
    3: '与商家协商一致退款',
    4: '未收到货',
    5: '其他',
  },
  aftersales_apply_reason_refund_goods: {
    1: '质量问题',
    2: '商品与描述不符',
    3: '发错货',
    4: '规格不合适',
    5: '其他',
  },
  aftersales_apply_reason_replenishment: { 1: '少发/漏发', 2: '运输途中丢失', 3: '配件缺失', 4: '其他' },
  aftersales_apply_reason_repair: { 1: '无法正常使用', 2: '零件损坏', 3: '保修期内故障', 4: '其他' },
  aftersales_apply_reason_exchange_goods: {
    1: '质量问题',
    2: '发错货',
    3: '规格不合适',
    4: '运输破损',
    5: '其他',
  },
  buyer_aftersales_refund_order_status_detail: {
    ...aftersalesDetail,
    [moneyOnItsWay]: '退款中',
    [finished]: '退款成功',
  },
  buyer_aftersales_refundgoods_order_status_detail: {
    ...aftersalesDetail,
    [beingHandled]: '待取货',
    [toBeReceived]: '待商家确认收货',
    [finished]: '退款成功',
  },
  buyer_aftersales_replenishment_order_status_detail: {
    ...aftersalesDetail,
    [beingHandled]: '待补发',
    [finished]: '补货完成',
  },
  buyer_aftersales_repair_order_status_detail: {
    ...aftersalesDetail,
    [beingHandled]: '维修中',
    [finished]: '维修完成',
  },
  buyer_aftersales_factory_direct_delivery_exchange_order_status_detail: {
    ...aftersalesDetail,
    [beingHandled]: '待返货',
    [toBeReceived]: '待买家签收',
    [finished]: '换货完成',
  },
  kelbo_source: {
    1: '注册赠送',
    2: '每日签到',
    3: '下单赠送',
    4: '下单抵扣',
    5: '购买Kelbo',
    6: '退款返还',
    7: '推荐好友注册',
    8: '抽奖',
    9: '直播领取',
    10: '推荐好友下单',
  },
  sec_fineness: {
    [Fineness.asNew]: '全新',
    [Fineness.almostNew]: '几乎全新',
    [Fineness.slightlyUsed]: '轻微使用痕迹',
    [Fineness.clearlyUsed]: '明显使用痕迹',
  },
  sec_order_status: {
    wait_pay: '待支付',
    wait_delivery: '待发货',
    wait_sign: '待收货',
    finished: '已完成',
    canceled: '已取消',
  },
}
