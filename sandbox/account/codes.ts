import { randomUUID } from 'node:crypto'
import { type CallOf, refuse } from '../answer'
import { fitsGap } from '../captcha/slider'
import { minute, now } from '../clock'
import { worldState, type World } from '../world'

interface Puzzle {
  kind: 'SLIDER' | 'SUM'
  /** How far the piece must be dragged, or what the calculation gives. */
  solution: number
}

/** Captchas that nobody has solved yet, by their id; the latest stands last. */
export const puzzles = worldState('captchas', () => new Map<string, Puzzle>())

/**
 * The numbers and purposes that codes were sent for, with the moment at which somebody has proven to have received it.
 * Every code is the same, so that it needn't be looked up.
 */
const sentCodes = worldState('smsCodes', () => new Map<string, { proven?: number }>())
const smsCode = '123456'

/** Keeps a puzzle until somebody has solved it, and gives its id. */
export function keepPuzzle(world: World, puzzle: Puzzle) {
  const uuid = randomUUID()
  puzzles(world).set(uuid, puzzle)
  return uuid
}

/** Sends a code to a number, for whoever has solved a captcha. */
export function sendSmsCode(world: World, query: CallOf<'common.smsCode'>['query']) {
  const { phoneNumber = '', type = '', uuid = '' } = query
  const puzzle = puzzles(world).get(uuid)
  if (!/^1\d{10}$/.test(phoneNumber)) refuse('手机号码格式错误')
  if (!puzzle || !isSolved(puzzle, query)) refuse('验证码错误')
  puzzles(world).delete(uuid)
  sentCodes(world).set(`${phoneNumber} ${type}`, {})
  world.log(`SMS to ${phoneNumber} (${type}): ${smsCode}`)
}

/** Refuses a code that is wrong or was never sent to this number for this purpose. */
export function checkSmsCode(world: World, mobile: string, type: string, code: unknown) {
  const sent = sentCodes(world).get(`${mobile} ${type}`)
  return (String(code) === smsCode && sent) || refuse('短信验证码错误或已失效')
}

/** As `checkSmsCode`, for calls that use the code up. */
export function takeSmsCode(world: World, mobile: string, type: string, code: unknown) {
  checkSmsCode(world, mobile, type, code)
  sentCodes(world).delete(`${mobile} ${type}`)
}

/** Uses up the proof that the holder of a number has just given by a code. */
export function takeProof(world: World, mobile: string, type: string) {
  const { proven = 0 } = sentCodes(world).get(`${mobile} ${type}`) ?? {}
  if (now(world) - proven > 10 * minute) refuse('请先完成短信验证')
  sentCodes(world).delete(`${mobile} ${type}`)
}

const isSolved = (
  { kind, solution }: Puzzle,
  { x, checkImageWidth, checkCode }: CallOf<'common.smsCode'>['query'],
) =>
  kind === 'SLIDER' ? fitsGap(solution, Number(x), Number(checkImageWidth)) : Number(checkCode) === solution
