export { ControlsPage as default } from '../ControlsPage'
