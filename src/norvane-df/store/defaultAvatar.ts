/**
 * Turns an inline drawing into a data address; btoa throws on characters beyond Latin-1, so the
 * drawing must do without them.
 */
const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="70" height="70" viewBox="0 0 70 70"><rect width="70" height="70" rx="35" fill="#d5e4f7"/><circle cx="35" cy="27" r="12" fill="#7ba6d9"/><path d="M12 62a23 20 0 0 1 46 0 35 35 0 0 1-46 0z" fill="#7ba6d9"/></svg>`

/** Shown for a user without a picture. */
export const defaultAvatar = `data:image/svg+xml;base64,${btoa(picture)}`
