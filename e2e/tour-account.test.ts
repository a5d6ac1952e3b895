/*
 * Calls tour for iris, anna and the visitor without an account.
 */
import { tour } from './tour/tour.ts'

tour('iris', 'anna', 'nobody')
