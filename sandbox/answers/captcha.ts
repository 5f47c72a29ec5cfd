/*
 * Hands out picture puzzles and SMS codes and checks the codes. The solution of a puzzle stays in
 * the world under a uuid, and the app receives that uuid with the picture.
 */
import { checkSmsCode, keepPuzzle, sendSmsCode } from '../account/codes'
import type { Answers } from '../answer'
import { drawSlider } from '../captcha/slider'
import { drawSum } from '../captcha/sum'
import { now } from '../clock'

export const answers = {
  'common.getCaptcha': ({ world, query }) => {
    if (query.captchaType === 'SLIDER') {
      // Only the pictures go out; x is the answer and isn't part of the reply.
      const { x, background, piece } = drawSlider()
      const uuid = keepPuzzle(world, { kind: 'SLIDER', solution: x })
      return { data: { uuid, checkImageBase64Str: background, templateImageBase64Str: piece } }
    }
    const { result, picture } = drawSum()
    const uuid = keepPuzzle(world, { kind: 'SUM', solution: result })
    return { data: { uuid, checkImageBase64Str: picture.toString('base64') } }
  },

  'common.smsCode': ({ world, query }) => {
    sendSmsCode(world, query)
    return {}
  },

  'common.verifyCode': ({ world, body }) => {
    // Marks the code as proven at this time, which happens only if checkSmsCode hasn't refused it.
    checkSmsCode(world, body.phoneNumber, body.type, body.code).proven = now(world)
    return {}
  },
} satisfies Answers
