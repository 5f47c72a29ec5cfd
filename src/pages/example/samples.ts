/*
 * Holds ready-made values for the samples: a chosen region, an uploaded picture and a payment
 * order. They are plain constants, shaped like what the pickers, the upload and the cashier work
 * with.
 */
import type { UploadedAnnex } from '@/api/records/annex'
import type { RegionSelection } from '@/components/df-data-picker/selection'
import { IMG_URL } from '@/env'

/**
 * The union fields repeat the four levels and must change with them: the names are joined without
 * a sign, the ids with a comma after each, even the last.
 */
export const region: RegionSelection = {
  province: { id: 330000, name: '浙江省' },
  city: { id: 330700, name: '金华市' },
  district: { id: 330784, name: '永康市' },
  street: { id: 330784007, name: '古山镇' },
  unionName: '浙江省金华市永康市古山镇',
  unionId: '330000,330700,330784,330784007,',
}

const picture = `${IMG_URL}/goods/hammer/1.png`

/**
 * The three address fields share one picture, so whichever of them is read shows the same image.
 */
export const uploadedPicture: UploadedAnnex = {
  id: 1,
  businessType: 'account',
  objectType: null,
  objectId: null,
  imageType: null,
  annexSize: 1024,
  annexType: 'image/png',
  annexUrl: picture,
  annexName: '1.png',
  originalName: '羊角锤.png',
  storageType: null,
  sortNo: null,
  accessUrl: picture,
  url: picture,
  domain: '',
}

/** It belongs to nobody, so that nothing can ever be paid with it. */
export const sampleOrder = {
  miniuser: '0000000000000000',
  msgType: 'trade.appPreOrder',
  package: 'Sign=ALI',
  minipath: 'pages/appPay/test/test',
  appScheme: 'iOS:dazurizorevaze;Android:dazurizorevaze',
  sign: '0'.repeat(32),
  prepayid: `ori=${'0'.repeat(23)}`,
  noncestr: 'x'.repeat(32),
  timestamp: '20270101000000',
}
