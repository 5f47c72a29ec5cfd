/** A length for a bound style: 750 rpx are the width of the phone. Style sheets write "20rpx" themselves. */
export const rpx = (length: number) => `${length / 100}rem`

/** The same length in pixels, to compare it with measured boxes and scroll offsets. */
export const rpxToPx = (length: number) =>
  (length / 100) * parseFloat(getComputedStyle(document.documentElement).fontSize)
