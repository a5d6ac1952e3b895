/*
 * Calls `tour` for gina and hugo, whose entries cover earning and borrowing.
 */
import { tour } from './tour.ts'

tour('gina', 'hugo')
