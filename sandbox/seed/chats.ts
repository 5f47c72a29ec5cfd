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
