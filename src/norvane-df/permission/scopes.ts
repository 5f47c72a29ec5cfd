export interface PermissionScope {
  /** The permission's name as the texts show it. */
  tip: string
  /** Why the app wants it, unless the caller says more. */
  goalTips: string
  /** Android's id, and those that take its place from an API level upwards. */
  androidPermissionID: { common: string; [android: `android${number}`]: string }
}

export const permissionScopes = {
  userLocation: {
    tip: '地理位置',
    goalTips:
      '是否授权地理位置，便于匹配您所在地产品信息，查看本地同城配送商品。不授权此权限，不影响使用本app的其他功能。',
    androidPermissionID: { common: 'android.permission.ACCESS_FINE_LOCATION' },
  },
  record: {
    tip: '麦克风',
    goalTips: '',
    androidPermissionID: { common: 'android.permission.RECORD_AUDIO' },
  },
  readImage: {
    tip: '读取相册照片',
    goalTips: '是否允许读取相册照片，实现上传图片的功能，不授权此权限，不影响使用本app的其他功能。',
    androidPermissionID: {
      common: 'android.permission.WRITE_EXTERNAL_STORAGE',
      android33: 'android.permission.READ_MEDIA_IMAGES',
    },
  },
  readVideo: {
    tip: '读取相册视频',
    goalTips: '是否允许读取相册，实现上传图片的功能，不授权此权限，不影响使用本app的其他功能。',
    androidPermissionID: {
      common: 'android.permission.WRITE_EXTERNAL_STORAGE',
      android33: 'android.permission.READ_MEDIA_VIDEO',
    },
  },
  camera: {
    tip: '摄像头',
    goalTips: '是否运行使用摄像头，不授权此权限，不影响使用本app的其他功能。',
    androidPermissionID: { common: 'android.permission.CAMERA' },
  },
  device: {
    tip: '设备状态（电话）',
    goalTips:
      '是否获取设备状态（部分设备提示为电话权限），以便开启直播/使用电话，不授权此权限，不影响使用本app的其他功能。',
    androidPermissionID: { common: 'android.permission.READ_PHONE_STATE' },
  },
  phone: {
    tip: '拨打电话',
    goalTips: '实现拨打电话的功能，不授权此权限，不影响使用本app的其他功能。',
    androidPermissionID: { common: 'android.permission.CALL_PHONE' },
  },
} satisfies Record<string, PermissionScope>

export type ScopeKey = keyof typeof permissionScopes

/** The id that a phone of this API level knows the permission by. */
export function androidPermissionId({ androidPermissionID: ids }: PermissionScope, apiLevel: number): string {
  for (let level = apiLevel; level > 0; level--) {
    const id = ids[`android${level}`]
    if (id) return id
  }
  return ids.common
}
