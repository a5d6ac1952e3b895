export { Step1 as default } from '@/card/application/steps'
