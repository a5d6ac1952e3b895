/*
 * Calls tour for the two visitors gina and hugo.
 */
import { tour } from './tour/tour.ts'

tour('gina', 'hugo')
