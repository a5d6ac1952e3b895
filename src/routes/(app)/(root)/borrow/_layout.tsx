export { FeatureStack as default } from '@/shell/stack/FeatureStack'
