/*
 * Holds the table of third parties as rows of text with eight columns, the headings first. Rows
 * for push services come from a helper that fills in the columns they share; the container's row
 * is written out, since its use differs.
 */
import { PRIVACY_STATEMENTS } from '@/env'

/**
 * The order of the values must match the headings: the fixed texts land in columns one, six and
 * seven, the arguments in the others.
 */
const builtIn = (company: string, product: string, data: string, purpose: string, statement: string) => [
  '内嵌SDK',
  company,
  product,
  data,
  purpose,
  '消息推送',
  'SDK本机采集',
  statement,
]

/** Who else receives personal data, below the headings of the list. The last column is the party's own statement. */
export const thirdParties = [
  ['类型', '第三方公司名称', '产品类型', '共享信息名称', '使用目的', '使用场景', '共享方式', '隐私说明'],
  builtIn(
    '阿里云计算有限公司',
    '阿里云-移动推送SDK',
    '网络类型、IP地址、设备制造商、设备型号、手机操作系统、应用程序供应商标志符（IDFV）、SIM卡或国际移动用户识别码（IMSI）',
    '用于消息推送',
    PRIVACY_STATEMENTS.ALIYUN,
  ),
  builtIn(
    '北京小米移动软件有限公司',
    '小米推送 SDK',
    '设备标识符（如 Android ID、OAID、GAID）、设备信息',
    '用于小米手机用户推送消息',
    PRIVACY_STATEMENTS.XIAOMI,
  ),
  builtIn(
    '广东欢太科技有限公司',
    'OPPO 推送 SDK',
    '设备标识符（如 IMEI、ICCID、IMSI、Android ID、GAID）、应用信息（如应用包名、版本号和运行状态）、网络信息（如 IP 或域名连接结果，当前网络类型）',
    '用于oppo手机的消息推送',
    PRIVACY_STATEMENTS.OPPO,
  ),
  builtIn(
    '浙江每日互动股份有限公司',
    '个验SDK',
    '设备信息（IMEI、ANDROID_ID、DEVICE_ID、IMSI）、应用已安装列表、网络信息',
    '用于消息推送',
    PRIVACY_STATEMENTS.GETUI,
  ),
  [
    '内嵌SDK',
    '五金Quellan',
    '五金Quellan应用容器（maruvexmall）',
    '设备唯一识别码',
    '五金Quellan基于该容器开发',
    '容器自带',
    'SDK本机采集',
    '《隐私协议》',
  ],
]
