export { Step3 as default } from '@/card/application/steps'
