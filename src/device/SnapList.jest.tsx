// The phone's own list needs no layout to draw its first items.
export { SnapList } from './SnapList'
