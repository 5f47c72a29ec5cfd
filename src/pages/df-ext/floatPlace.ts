/** Distances from the right and the lower edge of the phone. */
export interface FloatPlace {
  right: number
  bottom: number
}

export const floatSize = { width: 112, height: 192 }
const margin = 20

/** As a drag takes it from here, wherever the window is declared. */
export const firstPlace: FloatPlace = { right: margin, bottom: margin }

/** Where the window stands after a finger has moved. It keeps off the edges of the phone. */
export const movedPlace = (
  { right, bottom }: FloatPlace,
  by: { x: number; y: number },
  phone: { width: number; height: number },
): FloatPlace => ({
  right: within(right - by.x, phone.width - floatSize.width - margin),
  bottom: within(bottom - by.y, phone.height - floatSize.height - margin),
})

const within = (distance: number, most: number) => Math.max(margin, Math.min(distance, most))
