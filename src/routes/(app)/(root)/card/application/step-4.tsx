export { Step4 as default } from '@/card/application/steps'
