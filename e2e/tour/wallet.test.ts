import { tour } from './tour.ts'

tour('ben', 'emil', 'dora')
