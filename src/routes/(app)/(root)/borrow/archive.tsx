export { ArchiveScreen as default } from '@/borrow/archive/ArchiveScreen'
