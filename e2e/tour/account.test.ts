/*
 * Calls tour for iris, anna and nobody, from this folder.
 */
import { tour } from './tour.ts'

tour('iris', 'anna', 'nobody')
