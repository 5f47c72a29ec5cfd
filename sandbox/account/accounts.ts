import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto'
import { promisify } from 'node:util'
import type { AccessToken } from '../../src/api/records/account'
import type { NewPassword } from '../../src/api/records/security'
import { refuse } from '../answer'
import { newBuyer, seedBuyer, type Buyer } from '../buyer'
import { now } from '../clock'
import { seededBuyers } from '../seed/buyers'
import { seedWorld, worldState, type World } from '../world'
import { loginsOf, ordinaryLogin } from './logins'

export const buyers = worldState(
  'buyers',
  world => new Map(seededBuyers(world).map(buyer => [buyer.id, buyer])),
)

/** Lets a world begin, with all that it and its buyers have. */
export function begin(world: World) {
  seedWorld(world)
  for (const buyer of buyers(world).values()) seedBuyer(buyer)
}

/** Who is signed in, by access token. */
export const sessions = worldState('sessions', () => new Map<string, Buyer>())

export const findByMobile = (world: World, mobile: unknown) =>
  [...buyers(world).values()].find(buyer => buyer.user.phonenumber === mobile)

/** For switches, which name buyers by their numbers. */
export function buyerOf(world: World, mobile: string) {
  const buyer = findByMobile(world, mobile)
  if (!buyer) throw new Error(`No buyer has the number ${mobile}.`)
  return buyer
}

export function signIn(world: World, buyer: Buyer): AccessToken {
  const token = randomBytes(24).toString('base64url')
  loginsOf(buyer).unshift(ordinaryLogin(buyer, now(world)))
  sessions(world).set(token, buyer)
  return { access_token: token }
}

/** Has those who are signed in in one world signed in in another one, too, if it knows them. */
export function keepSignedIn(mobiles: Map<string, string>, world: World) {
  for (const [token, mobile] of mobiles) {
    const buyer = findByMobile(world, mobile)
    if (buyer) sessions(world).set(token, buyer)
  }
}

/** The mobile numbers of who is signed in, by access token. */
export const signedIn = (world: World) =>
  new Map([...sessions(world)].map(([token, buyer]) => [token, buyer.user.phonenumber]))

export function signOut(world: World, token: string) {
  sessions(world).delete(token)
  world.dropStrangers()
}

export function addBuyer(world: World, mobile: string): Buyer {
  const buyer = newBuyer(world, world.nextId(), mobile)
  buyers(world).set(buyer.id, buyer)
  seedBuyer(buyer)
  return buyer
}

/** A cancelled account is gone for everybody. Its number can register again. */
export function removeBuyer(world: World, buyer: Buyer) {
  buyers(world).delete(buyer.id)
  for (const [token, owner] of sessions(world)) if (owner === buyer) signOut(world, token)
}

const derive = promisify<string, Buffer, number, Buffer>(scrypt)

/** Refuses a password that is repeated differently, or that isn't made of 6 to 16 letters and digits. */
export async function hashNewPassword({ password, rePassword }: NewPassword) {
  if (password !== rePassword) refuse('两次输入密码不一致')
  if (!/^(?=.*[a-z])(?=.*\d)[a-z\d]{6,16}$/i.test(password)) refuse('请设置6~16位字母和数字组合的密码')
  const salt = randomBytes(16)
  return `${salt.toString('hex')}.${(await derive(password, salt, 32)).toString('hex')}`
}

export async function isPassword(buyer: Buyer, password: string) {
  const [salt, hash] = (buyer.passwordHash ?? '').split('.').map(part => Buffer.from(part, 'hex'))
  return hash !== undefined && timingSafeEqual(await derive(password, salt, 32), hash)
}
