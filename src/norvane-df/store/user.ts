import { defineStore } from 'pinia'
import type { Reply } from '@/api'
import { is } from '@/api/codes'
import {
  AttestationStatus,
  type AccessToken,
  type AccountUser,
  type BuyerProfile,
  type SellerProfile,
  type ServiceCentre,
  type UserInfo,
  type WarehousePosition,
} from '@/api/records/account'
import type { CarrierLogin, PasswordLogin, PasswordReset, SmsLogin } from '@/api/records/login'
import { AIN, IMG_URL } from '@/env'
import { events } from '@/shell'
import { mpushRemoveAlias } from '../plugins/mpush'
import { $http } from '../request'
import { UserInfoData } from '../start/data'
import { removeToken, setToken } from '../token'
import { useExtStore } from './storeExt'
import { defaultAvatar } from './defaultAvatar'

const noPosition: WarehousePosition = { id: -1, wareHouseName: '未分配分拣仓', ifCurrent: '0' }

const { none, submitted, underReview, rejected } = AttestationStatus

/** The signed-in user: token, rights and profile records. */
export const useUserStore = defineStore('user', {
  state: () => ({
    token: '',
    name: '',
    avatar: '',
    defaultSellerAvatar: `${IMG_URL}/static/module/sellerDefaultAvatar.png`,
    defaultAvatar,
    deptName: '' as string | undefined,
    roles: [] as string[],
    permissions: [] as string[],
    user: {} as Partial<AccountUser>,
    buyer: {} as Partial<BuyerProfile>,
    seller: {} as Partial<SellerProfile>,
    position: {} as Partial<WarehousePosition>,
    serviceprovider: {} as Partial<ServiceCentre>,
    /** The page that was refused for want of a login. */
    navigatorTo: '',
    currentRole: '',
    /** The home page's chain of pop-ups may still run. */
    showModel: false,
    /** The home page may still open the float window for a running live show. */
    showLive: false,
    /** The home page shows its widget of frequently bought goods. */
    showLog: false,
  }),

  getters: {
    /** Mobile number of the profile that this app serves. */
    business_mobile: state => state[AIN].mobile,
    /** The buyer's shop is attested. Most of the app is open to such buyers only. */
    authFlag: state => is(state.buyer.authenticationStatus, AttestationStatus.approved),
    /** It isn't, as far as the back end has told. */
    isUnattested: state => is(state.buyer.authenticationStatus, none, submitted, underReview, rejected),
  },

  actions: {
    SET_TOKEN(token: string) {
      this.token = token
    },
    SET_NAME(name: string) {
      this.name = name
    },
    SET_AVATAR(avatar: string) {
      this.avatar = avatar
    },
    SET_ROLES(roles: string[]) {
      this.roles = roles
    },
    SET_PERMISSIONS(permissions: string[]) {
      this.permissions = permissions
    },
    SET_USER_OTHER_INFO(info: Partial<UserInfo>) {
      this.user = info.user ?? {}
      this.buyer = info.buyer ?? {}
      this.seller = info.seller ?? {}
      this.position = info.position ?? noPosition
      this.deptName = info.user?.dept?.deptName
      this.serviceprovider = info.serviceprovider ?? {}
    },
    SET_POSITION(position?: WarehousePosition) {
      this.position = position ?? noPosition
    },
    SET_NAVIGATOR(path: string) {
      this.navigatorTo = path
    },
    SET_CURRENTROLE(role: string) {
      this.currentRole = role
    },
    SET_MODEL(show: boolean) {
      this.showModel = show
    },
    SET_LIVE(show: boolean) {
      this.showLive = show
    },
    SET_GOODSLOG(show: boolean) {
      this.showLog = show
    },

    formLogin(body: PasswordLogin) {
      return this.logIn($http('login.formLogin', body, {}, [], '', false))
    },
    univerifyLogin(body: CarrierLogin) {
      return this.logIn($http('login.univerify', body, {}, [], '', false))
    },
    smsLogin(body: SmsLogin) {
      return this.logIn($http('login.smsCodeLogin', body, {}, [], '', false))
    },
    /** A password reset signs the user in. */
    forgetPwd(body: PasswordReset) {
      return this.logIn($http('login.resetPassword', body, {}, [], '', false))
    },

    /** Rejects with the back end's reply; the page shows its message. */
    async logIn(call: Promise<Reply<AccessToken>>) {
      const { data } = await call
      this.acceptToken(data.access_token)
    },

    /** Stores a new token. Whoever listens to "tokenChange" brings the app up to date. */
    acceptToken(token: string) {
      if (!token) throw new Error('The log-in brought no token.')
      setToken(token)
      this.SET_TOKEN(token)
      events.emit('tokenChange')
    },

    /** Takes the loaded profile over. For a fresh one, reload `UserInfoData` first. */
    async GetInfo() {
      const info = await UserInfoData.ready()
      const profile = info[AIN]
      if (!profile || !info.user) throw new Error('The profile lacks its records.')
      if (info.roles?.length) {
        this.SET_ROLES(info.roles)
        this.SET_PERMISSIONS(info.permissions)
      } else {
        this.SET_ROLES(['ROLE_DEFAULT'])
      }
      this.SET_NAME(info.user.nickName)
      this.SET_AVATAR(profile.avatarUrl || this.defaultAvatar)
      this.SET_USER_OTHER_INFO(info)
      this.SET_MODEL(true)
      this.SET_LIVE(true)
      this.SET_GOODSLOG(true)
      return info
    },

    /** Ends the login on this phone. The profile stays until the next one is loaded. */
    async FedLogOut() {
      mpushRemoveAlias(this.business_mobile).catch(error => console.warn('Push alias not removed:', error))
      this.SET_TOKEN('')
      this.SET_ROLES([])
      this.SET_PERMISSIONS([])
      removeToken()
      useExtStore().forgetPurchaseList()
      events.emit('userLogOut')
    },
  },
})
