/*
 * Gathers the icons into two tables keyed by name, one for the line icons of lucide and one for
 * the SVG files among the app's own assets, and derives from their keys the type of names that may
 * be asked for. `Icon` looks a name up in these tables, and the icon test walks through both. They
 * are separate because the two kinds are drawn with different props. A new icon needs its import
 * and one entry in the right table; the name type then follows by itself. The tables hold no state
 * and nothing here changes them.
 */
import Archive from 'lucide-react-native/icons/archive'
import ArrowDown from 'lucide-react-native/icons/arrow-down'
import ArrowDownLeft from 'lucide-react-native/icons/arrow-down-left'
import ArrowLeft from 'lucide-react-native/icons/arrow-left'
import ArrowRight from 'lucide-react-native/icons/arrow-right'
import ArrowUp from 'lucide-react-native/icons/arrow-up'
import ArrowUpRight from 'lucide-react-native/icons/arrow-up-right'
import BadgeEuro from 'lucide-react-native/icons/badge-euro'
import BadgePercent from 'lucide-react-native/icons/badge-percent'
import Ban from 'lucide-react-native/icons/ban'
import BookUser from 'lucide-react-native/icons/book-user'
import CalendarCheck from 'lucide-react-native/icons/calendar-check'
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import CalendarSync from 'lucide-react-native/icons/calendar-sync'
import ChartCandlestick from 'lucide-react-native/icons/chart-candlestick'
import Check from 'lucide-react-native/icons/check'
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import ChevronsUp from 'lucide-react-native/icons/chevrons-up'
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import CircleCheck from 'lucide-react-native/icons/circle-check'
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import CircleSlash2 from 'lucide-react-native/icons/circle-slash-2'
import CircleX from 'lucide-react-native/icons/circle-x'
import Copy from 'lucide-react-native/icons/copy'
import CreditCard from 'lucide-react-native/icons/credit-card'
import Droplets from 'lucide-react-native/icons/droplets'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Equal from 'lucide-react-native/icons/equal'
import ExternalLink from 'lucide-react-native/icons/external-link'
import Eye from 'lucide-react-native/icons/eye'
import EyeOff from 'lucide-react-native/icons/eye-off'
import FingerprintPattern from 'lucide-react-native/icons/fingerprint-pattern'
import Gauge from 'lucide-react-native/icons/gauge'
import Gift from 'lucide-react-native/icons/gift'
import Grip from 'lucide-react-native/icons/grip'
import History from 'lucide-react-native/icons/history'
import Info from 'lucide-react-native/icons/info'
import Landmark from 'lucide-react-native/icons/landmark'
import Languages from 'lucide-react-native/icons/languages'
import Layers from 'lucide-react-native/icons/layers'
import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import Link from 'lucide-react-native/icons/link'
import LoaderCircle from 'lucide-react-native/icons/loader-circle'
import Lock from 'lucide-react-native/icons/lock'
import Megaphone from 'lucide-react-native/icons/megaphone'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Pencil from 'lucide-react-native/icons/pencil'
import Percent from 'lucide-react-native/icons/percent'
import Plus from 'lucide-react-native/icons/plus'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import RefreshCw from 'lucide-react-native/icons/refresh-cw'
import Repeat from 'lucide-react-native/icons/repeat'
import ScanFace from 'lucide-react-native/icons/scan-face'
import ScanLine from 'lucide-react-native/icons/scan-line'
import ScanQrCode from 'lucide-react-native/icons/scan-qr-code'
import Search from 'lucide-react-native/icons/search'
import Share2 from 'lucide-react-native/icons/share-2'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal'
import Snowflake from 'lucide-react-native/icons/snowflake'
import Sprout from 'lucide-react-native/icons/sprout'
import Sun from 'lucide-react-native/icons/sun'
import Trash2 from 'lucide-react-native/icons/trash-2'
import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import Undo2 from 'lucide-react-native/icons/undo-2'
import UserRound from 'lucide-react-native/icons/user-round'
import UserRoundX from 'lucide-react-native/icons/user-round-x'
import Waves from 'lucide-react-native/icons/waves'
import X from 'lucide-react-native/icons/x'
import Zap from 'lucide-react-native/icons/zap'

import BorrowFilled from '@assets/icons/borrow-filled.svg'
import Borrow from '@assets/icons/borrow.svg'
import EarnFilled from '@assets/icons/earn-filled.svg'
import Earn from '@assets/icons/earn.svg'
import Exchange from '@assets/icons/exchange.svg'
import Google from '@assets/icons/google.svg'
import HomeFilled from '@assets/icons/home-filled.svg'
import Home from '@assets/icons/home.svg'
import InfoFilled from '@assets/icons/info-filled.svg'
import WalletFilled from '@assets/icons/wallet-filled.svg'
import Wallet from '@assets/icons/wallet.svg'

/** Each icon by itself, since the whole package would come into the bundle otherwise. */
export const lineIcons = {
  archive: Archive,
  'arrow-down': ArrowDown,
  'arrow-down-left': ArrowDownLeft,
  'arrow-left': ArrowLeft,
  'arrow-right': ArrowRight,
  'arrow-up': ArrowUp,
  'arrow-up-right': ArrowUpRight,
  'badge-euro': BadgeEuro,
  'badge-percent': BadgePercent,
  ban: Ban,
  'book-user': BookUser,
  'calendar-check': CalendarCheck,
  'calendar-days': CalendarDays,
  'calendar-sync': CalendarSync,
  'chart-candlestick': ChartCandlestick,
  check: Check,
  'chevron-down': ChevronDown,
  'chevron-right': ChevronRight,
  'chevrons-up': ChevronsUp,
  'circle-alert': CircleAlert,
  'circle-check': CircleCheck,
  'circle-question-mark': CircleQuestionMark,
  'circle-slash-2': CircleSlash2,
  'circle-x': CircleX,
  copy: Copy,
  'credit-card': CreditCard,
  droplets: Droplets,
  ellipsis: Ellipsis,
  equal: Equal,
  'external-link': ExternalLink,
  eye: Eye,
  'eye-off': EyeOff,
  'fingerprint-pattern': FingerprintPattern,
  gauge: Gauge,
  gift: Gift,
  grip: Grip,
  history: History,
  info: Info,
  landmark: Landmark,
  languages: Languages,
  layers: Layers,
  'layout-grid': LayoutGrid,
  link: Link,
  'loader-circle': LoaderCircle,
  lock: Lock,
  megaphone: Megaphone,
  'message-circle': MessageCircle,
  pencil: Pencil,
  percent: Percent,
  plus: Plus,
  'receipt-text': ReceiptText,
  'refresh-cw': RefreshCw,
  repeat: Repeat,
  'scan-face': ScanFace,
  'scan-line': ScanLine,
  'scan-qr-code': ScanQrCode,
  search: Search,
  'share-2': Share2,
  'shield-check': ShieldCheck,
  'shopping-bag': ShoppingBag,
  'sliders-horizontal': SlidersHorizontal,
  snowflake: Snowflake,
  sprout: Sprout,
  sun: Sun,
  'trash-2': Trash2,
  'triangle-alert': TriangleAlert,
  'undo-2': Undo2,
  'user-round': UserRound,
  'user-round-x': UserRoundX,
  waves: Waves,
  x: X,
  zap: Zap,
} as const

/**
 * Drawings from the app's assets. `Icon` gives these a width and a height, while a line icon gets
 * `size`, `fill` and `strokeWidth`; an entry in the wrong table would receive props meant for the
 * other kind. `Icon` also looks here first, so a key that stood in both tables would resolve to
 * this one, and the spread in the icon test would likewise keep only this entry. Keep the keys
 * distinct: `info` is a line icon, `info-filled` is one of these. A filled variant is an entry of
 * its own, as with `home` and `home-filled`, and the caller picks between the two by name.
 */
export const ownIcons = {
  borrow: Borrow,
  'borrow-filled': BorrowFilled,
  earn: Earn,
  'earn-filled': EarnFilled,
  exchange: Exchange,
  google: Google,
  home: Home,
  'home-filled': HomeFilled,
  'info-filled': InfoFilled,
  wallet: Wallet,
  'wallet-filled': WalletFilled,
} as const

/**
 * The union of both key sets, so a caller need not know which table holds an icon. `typeof` reads
 * the tables themselves: adding an entry allows its name at once, and removing or renaming one
 * makes each typed use of the old name a compile error. A name that comes as a plain string, say
 * from a server, does not fit this type and has to be matched to a key first. For example,
 * `'wallet'` and `'arrow-up'` are accepted, while `'arrowUp'` is not, since the keys are written
 * with hyphens.
 */
export type IconName = keyof typeof lineIcons | keyof typeof ownIcons
