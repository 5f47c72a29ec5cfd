/** Distances from the right and the lower edge of the phone. */
interface FloatPlace {
  right: number
  bottom: number
}

/** A window that a finger drags. */
export interface FloatWindow {
  width: number
  height: number
  /** As a drag takes it from here, wherever the window is declared. */
  place: FloatPlace
  /** How near it comes to the right and the lower edge of the phone, and to the others. */
  margins: [near: number, far: number]
}

/** Where the window stands after a finger has moved. */
export const movedPlace = (
  { place: { right, bottom }, width, height, margins: [near, far] }: FloatWindow,
  by: { x: number; y: number },
  phone: { width: number; height: number },
): FloatPlace => ({
  right: Math.max(near, Math.min(right - by.x, phone.width - width - far)),
  bottom: Math.max(near, Math.min(bottom - by.y, phone.height - height - far)),
})
