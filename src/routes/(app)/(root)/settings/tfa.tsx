export { TfaScreen as default } from '@/settings/tfa/TfaScreen'
