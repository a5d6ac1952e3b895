export { Step2 as default } from '@/card/application/steps'
