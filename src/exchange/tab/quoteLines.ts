/** Of the small lines above the button: a problem takes exactly the fee's place, so that the button never moves. */
export const LINE_HEIGHT = 17
export const LINE_GAP = 8
