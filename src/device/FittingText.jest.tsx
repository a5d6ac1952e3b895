// There is no browser to measure in.
export { FittingText } from './FittingText'
