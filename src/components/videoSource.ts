const isStream = (address: string) => /\.m3u8(\?|$)/.test(address)

interface Listener {
  /** The video can be told to play. */
  ready: () => void
  /** A stream can't begin, or go on. */
  fail: () => void
}

/**
 * Has a video element load an address: a file, or an HLS stream, for which some browsers need a library. Gives the way to
 * end that.
 */
export function loadVideo(video: HTMLVideoElement, address: string, listener: Listener): () => void {
  let end = () => {}
  function load() {
    video.src = address
    end = () => {
      video.removeAttribute('src')
      video.load()
    }
    listener.ready()
  }
  if (!isStream(address) || video.canPlayType('application/vnd.apple.mpegurl')) {
    load()
    return () => end()
  }

  let isOver = false
  import('hls.js/light').then(({ default: Hls }) => {
    if (isOver) return
    if (!Hls.isSupported()) return load()
    const stream = new Hls({ backBufferLength: 10 })
    // Who watches no longer needs nothing more.
    const rest = () => stream.stopLoad()
    const goOn = () => stream.loadingEnabled || stream.startLoad()
    video.addEventListener('pause', rest)
    video.addEventListener('play', goOn)
    end = () => {
      video.removeEventListener('pause', rest)
      video.removeEventListener('play', goOn)
      stream.destroy()
    }
    stream.on(Hls.Events.MEDIA_ATTACHED, listener.ready)
    stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && listener.fail())
    stream.loadSource(address)
    stream.attachMedia(video)
  }, listener.fail)
  return () => {
    isOver = true
    end()
  }
}
