import { kelboPerYuan, registrationReward } from './kelboRules'

type Exchange = [buyer: string, seller: string]

/** What a shopkeeper asks a seller again and again. "{}" is a goods of the seller's. */
export const sellerExchanges: Exchange[] = [
  ['{}还有货吗？', '有的，仓库还有三十多箱，今天下单明天就发。'],
  ['{}最低什么价？', '您是老客户了，整箱拿再让您两个点。'],
  ['有没有16的？顾客在店里等', '有，16的和18的都有现货，要几个？'],
  ['昨天到的货少了一包，麻烦查一下', '不好意思老板，已经查到了，明天跟车给您补上。'],
  ['{}能不能拆零卖？', '可以拆，拆零按零售价的八五折算。'],
  ['这批{}质量不错，顾客都说好', '谢谢老板！下周还有一批新款到，到时候给您留着。'],
  ['今天能送到吗？', '下午四点前的单子，今天傍晚能到。'],
  ['{}包装换了？', '是的，厂家换了新包装，里面的东西没变。'],
  ['发票什么时候开？', '月底统一开，到时候发到您邮箱。'],
  ['好的', '不客气，有需要随时找我。'],
]

/** The agent of the customer service answers likewise. */
export const serviceExchanges: Exchange[] = [
  ['优惠券怎么用不了？', '您好，这张券要满300元才能用，您再加一件就够了。'],
  ['送货时间能改到上午吗？', '可以的，已经帮您备注了，明天上午送到。'],
  ['怎么换绑手机号？', '您好，请在“我的—设置—账号与安全”里更换。'],
  ['谢谢', '不客气，祝您生意兴隆！'],
]

/** What the agent has written last. */
export const serviceNews = [
  '老板您好，这里是您的专属客服。',
  '上次您问的角磨机已经降价了，可以看一下。',
  '老板您好，您要的膨胀螺丝已经到货了，今天下单明天上午送到。',
]

/** What a seller answers, by what the buyer's text speaks of. */
export const sellerReplies: [about: RegExp, answer: string][] = [
  [/价|钱|便宜|优惠/, '老板放心，给您的是批发底价，整箱拿还能再便宜两个点。'],
  [/货|有没有|还有/, '有现货的，今天下单明天就发。'],
  [/送|发|到/, '下午四点前下单，今天就能发出。'],
  [/谢|好的/, '不客气，有需要随时找我。'],
]

/** What the agent of the customer service answers likewise. */
export const serviceReplies: typeof sellerReplies = [
  [/券|优惠/, '您好，优惠券在结算时会自动抵扣，“我的优惠券”里能看到每张券的使用条件。'],
  [/送|发货|物流|到货/, '您好，您的订单在“我的订单”里能看到物流，有延误我马上帮您催。'],
  [/退|换|坏|少/, '您好，请在订单里点“申请售后”，拍张照片传上来，我们当天处理。'],
  [/谢|好的/, '不客气，祝您生意兴隆！'],
]

/** What the AI assistant knows, in Markdown. */
export const advice: typeof sellerReplies = [
  [
    /新用户|新人|奖励/,
    `新用户注册并通过认证后，有这些奖励：

1. **${registrationReward}个Kelbo**，下单时当钱用
2. **新人优惠券**，首页弹窗里领取
3. **新客专享价**，首单就能用`,
  ],
  [
    /kelbo/i,
    `获得Kelbo有四个办法：

- **每日签到**：连续签到送得更多
- **下单**：订单签收后按实付金额赠送
- **推荐好友**：好友注册、首次下单都送
- **购买**：在“我的Kelbo”页面

下单时 **${kelboPerYuan}个Kelbo抵1元**。`,
  ],
  [
    /退|换|售后/,
    `售后这样申请：

1. 打开“我的订单”，找到那张订单
2. 点“申请售后”，选好商品和原因
3. 拍照上传，提交

| 原因 | 时限 |
| --- | --- |
| 少发、错发 | 签收后2天 |
| 质量问题 | 签收后7天 |`,
  ],
  [/螺丝|钉|膨胀/, '木板用**自攻螺丝**，砖墙用**膨胀螺丝**。\n\n> 打孔直径要跟膨胀管的外径一样。'],
]
