import { defineStore } from 'pinia'
import { AIN, LOCATION_TIME } from '@/env'
import { advertisingId, deviceId, getPosition, systemInfo } from '@/shell'
import { Permission } from '../permission'
import { $http } from '../request'
import { installedResources } from '../update/packages'
import { compareVersions, hasNewerPackage } from '../update/versions'
import { useUserStore } from './user'

const now = () => Date.now()
const secondsSince = (moment: number) => (now() - moment) / 1000

/** Position and device id are left alone until the configured day has come. */
const isLocationTime = () => now() > new Date(LOCATION_TIME).getTime()

/** The device, the installed version, and the app's own comings and goings. */
export const useNorvaneStore = defineStore('norvane', {
  state: () => ({
    versionInfo: {
      appName: '',
      appVersion: '',
      remoteLastVersion: '',
      upgradeUrl: '',
      upgradeContent: '',
      /** The application itself is behind. */
      needUpdate: false,
      versionCompareFlag: 'eq' as 'lower' | 'eq' | 'upper',
      /** The application is current, but a newer resource package exists. */
      hotfix: false,
      hotfixPackageUrl: '',
      hotfixRemoteVersion: '' as string | number,
      localResourcePackageVersion: '' as string | number,
    },
    deviceInfo: {
      deviceId: '',
      deviceType: '',
      deviceBrand: '',
      deviceModel: '',
      osName: '',
      osVersion: '',
      osAndroidAPILevel: '' as string | number,
      appVersion: '',
      appWgtVersion: '',
      appName: '',
    },
    deviceInfo2: { imei: '', imsi: '', uuid: '', deviceId2: '' },
    nid: { oaid: '' },
    location: { longitude: '' as string | number, latitude: '' as string | number, err: '' },
    lastTriggerExitTime: 0,
    lastHideTime: 0,
    urlSchema: { launcher: '', schemaArgs: '', history: [] as unknown[] },
  }),

  getters: {
    /** "longitude,latitude", or an empty text. */
    locationText: ({ location }) =>
      location.longitude ? `${location.longitude},${location.latitude}` : location.err,
  },

  actions: {
    SET_GEO_DATA(data: Partial<typeof this.location>) {
      Object.assign(this.location, data)
    },
    SET_DEVICE_INFO(data: Partial<typeof this.deviceInfo>) {
      Object.assign(this.deviceInfo, data)
    },
    SET_DEVICE_INFO2(data: Partial<typeof this.deviceInfo2>) {
      Object.assign(this.deviceInfo2, data)
    },
    SET_NID(data: Partial<typeof this.nid>) {
      Object.assign(this.nid, data)
    },
    SET_VERSION_INFO(data: Partial<typeof this.versionInfo>) {
      Object.assign(this.versionInfo, data)
    },
    SET_TRIGGER_TIME() {
      this.lastTriggerExitTime = now()
    },
    SET_HIDE_TIME() {
      this.lastHideTime = now()
    },
    SET_URL_SCHEMA(data: typeof this.urlSchema) {
      this.urlSchema = { ...data, history: [...data.history, ...this.urlSchema.history] }
    },

    /** Seconds since the back key last only warned. */
    tiggerExitInteval() {
      return secondsSince(this.lastTriggerExitTime)
    },
    /** Seconds since the app last went to the background, 0 if it never did. */
    tiggerHideInteval() {
      return this.lastHideTime && secondsSince(this.lastHideTime)
    },

    /** Asks the back end for the latest version and compares it with the installed one. */
    async GetVersion() {
      const { appName, appVersion, osName } = this.GetDeviceInfo()
      this.SET_VERSION_INFO({ appName, appVersion })
      const query = { appId: AIN, platform: osName, version: appVersion }
      const { data } = await $http('common.checkVersion', query)
      const versionCompareFlag = compareVersions(appVersion, data.version)
      this.SET_VERSION_INFO({
        localResourcePackageVersion: installedResources(),
        hotfixRemoteVersion: data.wgtVersion,
        hotfix: versionCompareFlag !== 'lower' && hasNewerPackage(data, installedResources()),
        hotfixPackageUrl: data.wgtUpgradeUrl,
        remoteLastVersion: data.version,
        upgradeUrl: data.upgradeUrl,
        upgradeContent: data.upgradeContent,
        versionCompareFlag,
        needUpdate: versionCompareFlag === 'lower',
      })
    },

    GetDeviceInfo() {
      const info = systemInfo()
      this.SET_DEVICE_INFO(info)
      return info
    },

    GetDeviceInfo2() {
      if (isLocationTime()) this.SET_DEVICE_INFO2({ deviceId2: deviceId() })
    },

    /** Stores the position of an attested buyer who allows it. */
    async GetGeo() {
      if (!isLocationTime() || !useUserStore().authFlag) return
      if (!(await new Permission('userLocation').check('', true))) return
      try {
        const { longitude, latitude } = await getPosition()
        this.SET_GEO_DATA({ longitude, latitude })
      } catch (error) {
        console.warn('No position:', error)
      }
    },

    /** Waits 200 ms at the most; a later answer is still stored. */
    async GetOAID() {
      const answer = advertisingId().then(
        oaid => this.SET_NID({ oaid }),
        error => console.info('No OAID:', error.message),
      )
      await Promise.race([answer, new Promise(resolve => setTimeout(resolve, 200))])
    },
  },
})
