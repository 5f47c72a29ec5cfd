/** The assistant's, beside each of its answers. */
export const assistantPicture = '/static/module/customerService/avatar.png'
