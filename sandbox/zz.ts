/**
 * Set once, when the module loads, to the string that the call returns.
 */
export const x: string = mergePartX(5)
