export { ResolveScreen as default } from '@/shell/links/ResolveScreen'
