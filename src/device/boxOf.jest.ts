/** Nothing is laid out. */
export const boxOf = () => ({ width: 0, height: 0 })
