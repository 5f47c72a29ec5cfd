declare module '@vant/touch-emulator'

/** It has no types of its own. What it lacks is only told by the browser. */
declare module 'hls.js/light' {
  export { default } from 'hls.js'
}
