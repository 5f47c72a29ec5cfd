import { IMG_URL } from '@/env'
import { composePoster } from './poster'

/** The picture in the middle of the QR code, and the part of its width that it takes. */
export const codeMark = { picture: `${IMG_URL}/static/auth/Frame.png`, share: 0.25 }

const pictures = `${IMG_URL}/static/module/newuser`

/** What a buyer sends to friends: the invitation code in letters, and as a QR code to scan. */
export const invitationPoster = (code: string) =>
  composePoster({ name: '五金Quellan邀请码', width: 300, height: 473 }, [
    { picture: `${pictures}/sharebg.png`, x: 0, y: 0, width: 300, height: 473 },
    { picture: `${pictures}/top1.png`, x: 42, y: 35, width: 224, height: 29 },
    { picture: `${pictures}/top2.png`, x: 102, y: 87, width: 94, height: 22 },
    { text: code, x: 150, y: 206, size: 32, colour: '#f25389' },
    { code, x: 90, y: 255, width: 120, ...codeMark },
  ])
