// On a desktop the mouse plays the finger, so that what is swiped there can be tried.
import '@vant/touch-emulator'

// Else the browser would carry a picture away in the middle of a swipe.
window.addEventListener('dragstart', event => event.preventDefault())

let start = { clientX: 0, clientY: 0 }
window.addEventListener('mousedown', event => (start = event), { capture: true })

// Where a finger lets go after a swipe, it taps nothing.
window.addEventListener(
  'click',
  event => {
    const way = Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY)
    if (!event.detail || way < 10) return
    event.preventDefault()
    event.stopImmediatePropagation()
  },
  { capture: true },
)
