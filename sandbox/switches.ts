/*
 * Puts a running sandbox into the condition that a test or a person needs, and reads back what it
 * has recorded. Each entry joins a description and sample fields to a function that gets the
 * machine and the fields; the handlers written out here keep nothing themselves, but work on the
 * world, one of its buyers or the machine. A call by name goes through findSwitch, which checks
 * the fields before the handler sees them. switchFunctions offers the same way in as typed
 * functions, so both kinds of caller meet the same checks.
 */
import { inspect } from 'node:util'
import { AttestationStatus } from '../src/api/records/account'
import type { AiChatRecord, ChatRecord } from '../src/api/records/chat'
import { buyerOf, sessions, signIn, signOut } from './account/accounts'
import { approveAddressChange } from './account/addresses'
import { homePopups, latestVersion, receivedReports } from './account/app'
import { puzzles } from './account/codes'
import { answerQuestion } from './account/messages'
import { findCentre, submittedShop } from './account/shop'
import type { CallKey } from './answer'
import { channels, type Channel } from './broker'
import { callLog, refusals } from './calls'
import { writers } from './chats/arrivals'
import { day, hour, minute, moveTime, now } from './clock'
import { failureKinds, planFailure, type Failure } from './failures'
import { allHabits, habitsOf, readHabits, withOwnIds, type Habit } from './habits'
import { liveSwitches } from './live/switches'
import { secondhandSwitches } from './secondhand/switches'
import { registrationReward } from './seed/kelboRules'
import { serviceCentres } from './seed/serviceCentres'
import { checkFields, defineSwitch, type Machine, type Switch } from './switch'
import { parcelsTo } from './trade/orderBook'
import { welcome } from './trade/presents'
import { tradeSwitches } from './trade/switches'

/**
 * Every switch is a function of the running sandbox under its name, and a POST to /sandbox/<name> with the fields
 * as JSON. An area that has many declares them in a file of its own and is spread in here.
 */
export const switches = {
  fail: defineSwitch(
    'Let the next calls of a key fail: "no answer", "lost answer", "HTTP 401", "HTTP 413", "HTTP 500", "code 0", "code -1", "not JSON", "nothing found", "slow" or "late" (by ms), or "early loss" (done after ms). Without times, until the reset; 0 takes it back.',
    { key: 'login.getInfo', how: 'HTTP 500', times: 1, ms: 3000 } as { key: CallKey } & Failure,
    ({ world }, { key, ...failure }) => planFailure(world, key, failure),
    { how: failureKinds },
    ['key', 'how'],
  ),
  speak: defineSwitch(
    'Answer with the same contents as ever, but in the way of other back ends: take on these habits, and drop all others. sandbox/habits.ts tells what they are.',
    { habits: [...allHabits] as Habit[] },
    ({ world }, { habits }) => {
      // The set is changed in place and not handed back, so this works because habitsOf gives out
      // the one that the world holds. Clearing it first is what drops the habits that aren't
      // named.
      const present = habitsOf(world)
      present.clear()
      for (const habit of readHabits(habits)) present.add(habit)
    },
    {},
    ['habits'],
  ),
  attest: defineSwitch(
    "Approve or reject a buyer's attestation.",
    { mobile: '13800000003', approved: true },
    ({ world }, { mobile, approved }) => {
      const buyer = buyerOf(world, mobile)
      // The template literal makes the status text, whichever of the two enum members is chosen.
      buyer.profile.authenticationStatus = `${approved ? AttestationStatus.approved : AttestationStatus.rejected}`
      // A rejected buyer gets no service centre, and one that was assigned by an earlier approval
      // stays in the profile.
      if (!approved) return
      // The centre is the one whose invitation code the buyer's shop was submitted with. If none
      // is found for it, the first of the seeded centres steps in, so an approved buyer has one in
      // either case.
      const centre = findCentre(submittedShop(buyer).invitationCode) ?? serviceCentres[0]
      Object.assign(buyer.profile, { serviceProviderId: centre.id, serviceProviderMobile: centre.mobile })
    },
    {},
    ['mobile', 'approved'],
  ),
  welcome: defineSwitch(
    'Let the gifts for new buyers wait for a buyer once more, above the home page.',
    { mobile: '13800000001' },
    ({ world }, { mobile }) =>
      Object.assign(welcome(buyerOf(world, mobile)), { kelbo: registrationReward, coupons: true }),
  ),
  approveAddressChange: defineSwitch(
    "Agree to the change of the shop's address that a buyer has asked for.",
    { mobile: '13800000001' },
    ({ world }, { mobile }) => approveAddressChange(buyerOf(world, mobile)),
  ),
  moveTime: defineSwitch(
    'Move the time on. What is due by then happens at once, such as an ended sale. With days: 1 the buyers can gather the Kelbo of the next day (签到).',
    { days: 0, hours: 1, minutes: 0 },
    async (
      { world },
      { days = 0, hours = 0, minutes = 0 }: { days?: number; hours?: number; minutes?: number },
    ) => {
      // A field that is left out counts as zero, not as the sample value above: { days: 1 } waits
      // one day, and { hours: 1, minutes: 30 } waits 90 minutes.
      const wait = days * day + hours * hour + minutes * minute
      // Exactly 3650 days still pass; one minute more is refused before the clock is touched.
      if (wait > 3650 * day) throw new Error('The time moves by ten years at most.')
      await moveTime(world, wait)
      // The clock is read only after the move has been awaited, so the answer is the time that the
      // world has arrived at.
      return new Date(now(world))
    },
  ),
  signIn: defineSwitch(
    'Sign a buyer in on a phone of his own, and get its access token.',
    { mobile: '13800000001' },
    ({ world }, { mobile }) => signIn(world, buyerOf(world, mobile)),
  ),
  expireTokens: defineSwitch(
    'Let the access tokens of a buyer expire.',
    { mobile: '13800000001' },
    ({ world }, { mobile }) => {
      const buyer = buyerOf(world, mobile)
      // A buyer can be signed in under several tokens, so the search doesn't stop at the first.
      // Owners are compared as objects, which works as long as buyerOf returns the same object
      // that the session holds.
      for (const [token, owner] of sessions(world)) if (owner === buyer) signOut(world, token)
    },
  ),
  homePopups: defineSwitch(
    'Say what the home page may open by itself: gifts for new buyers, the advert, the purchase progress. Tests begin with none.',
    { gifts: true, advert: true, progress: true },
    ({ world }, popups: Partial<ReturnType<typeof homePopups>>) => Object.assign(homePopups(world), popups),
  ),
  announceUpdate: defineSwitch(
    'Announce a new application (version) or a new resource package for the current one (wgtVersion).',
    { version: '1.8.0', wgtVersion: 1007006, upgradeContent: '全新进货体验，修复已知问题' },
    ({ world }, update: { version?: string; wgtVersion?: number; upgradeContent?: string }) =>
      Object.assign(latestVersion(world), {
        ...update,
        upgradeUrl: '/sandbox/update.apk',
        wgtUpgradeUrl: '/sandbox/update.wgt',
      }),
  ),
  push: defineSwitch(
    `Write to a buyer, on "${channels.join('", "')}". A seller's message may name its sellerId.`,
    {
      mobile: '13800000001',
      channel: 'chat' as Channel,
      message: { recordType: 0, recordContent: '您好' } as Partial<ChatRecord> | Partial<AiChatRecord>,
    },
    ({ world }, { mobile, channel, message }) => {
      // Only the presence of the field is checked, so an empty text gets through. This comes
      // before the buyer is looked up and before anything is written.
      if (!('recordContent' in message)) throw new Error('recordContent is missing.')
      // The channel is known only at run time, and the writers take different kinds of message.
      // The cast quiets the compiler, so nothing here checks that the message suits its channel.
      return writers[channel](buyerOf(world, mobile), message as never)
    },
    { channel: channels },
    ['mobile', 'channel', 'message'],
  ),
  answerGuestbook: defineSwitch(
    'Answer what a buyer has asked in the guest book: the oldest question that is open.',
    { mobile: '13800000001', text: '您好，您的建议已经收到，我们会尽快处理。' },
    ({ world }, { mobile, text }) => answerQuestion(buyerOf(world, mobile), text),
    {},
    ['mobile', 'text'],
  ),
  parcels: defineSwitch(
    'Read the codes on the parcels that are on their way to a buyer, to scan them in the app.',
    { mobile: '13800000001' },
    ({ world }, { mobile }) => parcelsTo(buyerOf(world, mobile)).map(({ parcel }) => parcel.code),
  ),
  dropConnections: defineSwitch(
    'Restart the message broker: every phone loses its connection.',
    {},
    machine => machine.dropConnections(),
  ),
  calls: defineSwitch(
    'Read the last calls of the app, of one key or all.',
    { key: '' },
    ({ world }, { key }: { key?: string }) =>
      callLog(world).filter(({ keys }) => !key || keys.some(name => name === key)),
  ),
  refusals: defineSwitch(
    'Read the calls of the app that were refused, apart from those that were let fail.',
    {},
    ({ world }) => refusals(world),
  ),
  reports: defineSwitch(
    'Read the last reports of the app: logs, online time, devices.',
    { type: '' },
    ({ world }, { type }: { type?: string }) =>
      receivedReports(world).filter(report => !type || report.type === type),
  ),
  solution: defineSwitch('Read the solution of the captcha on show.', {}, ({ world }) => {
    // The last entry counts as the captcha on show. With no entries, at(-1) gives undefined, which
    // the next line turns into an error.
    const puzzle = [...puzzles(world).values()].at(-1)
    if (!puzzle) throw new Error('No captcha is on show.')
    return puzzle.solution
  }),
  state: defineSwitch(
    'Read under which names the sandbox keeps what changes, of itself and of a buyer, or what it has under one of them.',
    { name: '', mobile: '13800000001' },
    ({ world }, { name, mobile = '13800000001' }: { name?: string; mobile?: string }) => {
      // The order matters twice: without a name the answer is two lists, the world's names and
      // then the buyer's, and a name that both use is looked up in the world.
      const owners = [world, buyerOf(world, mobile)]
      if (!name) return owners.map(({ kept }) => [...kept.keys()])
      // Asking with has instead of get keeps a name whose value is undefined from being reported
      // as unknown.
      const owner = owners.find(({ kept }) => kept.has(name))
      if (!owner) throw new Error(`Nothing is kept under the name "${name}".`)
      // The answer is text, because kept values can refer back to their buyer and world, and JSON
      // can't write such circles. Whatever is nested deeper than the given depth is abbreviated.
      return inspect(owner.kept.get(name), { depth: 3 })
    },
  ),
  ...tradeSwitches,
  ...liveSwitches,
  ...secondhandSwitches,
  reset: defineSwitch('Go back to the seed. Everybody is signed out.', {}, machine => machine.reset()),
}

/**
 * Taken from the object itself, so a switch added above or in a spread table gets its typed
 * function without further work.
 */
type Table = typeof switches
type FieldsOf<Name extends keyof Table> = Parameters<Table[Name]['run']>[1]

/** The switches as functions: `await sandbox.attest({ mobile: '13800000003', approved: true })`. */
export type SwitchFunctions = {
  /**
   * If an empty object would satisfy the fields, the argument may be left out altogether; if even
   * one field is required, it must be given. Awaited unwraps a handler's own promise, so moveTime
   * resolves to a Date just as a synchronous handler resolves to its plain result.
   */
  [Name in keyof Table]: (
    ...fields: object extends FieldsOf<Name> ? [FieldsOf<Name>?] : [FieldsOf<Name>]
  ) => Promise<Awaited<ReturnType<Table[Name]['run']>>>
}

/**
 * A switch found by a name at run time has fields of no known type; checkFields has to do what the
 * compiler can't.
 */
type AnyRun = (machine: Machine, fields: object) => unknown

/**
 * Gives undefined for an unknown name and leaves it to the caller what to make of that. Otherwise
 * the result is a function that checks and then runs, so that nobody who comes this way can skip
 * the check.
 */
export function findSwitch(name: string): AnyRun | undefined {
  // Looks at own properties only, or names such as "toString" would find what every object
  // inherits.
  if (!Object.hasOwn(switches, name)) return
  const found = switches[name as keyof Table] as never as Switch<object, unknown>
  return (machine, fields) => {
    // The return value isn't used, so only an exception keeps the switch from running.
    checkFields(found, fields)
    return found.run(machine, fields)
  }
}

/**
 * Binds each switch to one machine. The fields travel through JSON so that withOwnIds can replace
 * ids anywhere in their text; hence a handler gets a copy, in which undefined properties are gone
 * and a Date has become a string. As the functions are async, an error from the check or the
 * handler arrives as a rejected promise.
 */
export function switchFunctions(machine: Machine): SwitchFunctions {
  const functions = Object.keys(switches).map(name => [
    name,
    // A test may name a record by the id that it has read on a page.
    async (fields: object = {}) =>
      findSwitch(name)?.(machine, JSON.parse(withOwnIds(JSON.stringify(fields)))),
  ])
  // The compiler doesn't compare these entries with SwitchFunctions; they agree because both are
  // derived from the keys of switches.
  return Object.fromEntries(functions)
}
