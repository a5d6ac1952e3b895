/*
 * Calls tour for the three visitors ben, emil and dora.
 */
import { tour } from './tour/tour.ts'

tour('ben', 'emil', 'dora')
