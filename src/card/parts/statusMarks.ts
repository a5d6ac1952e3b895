/*
 * Keeps in one table how a card status is marked: icon, colour and text keys. A status without an
 * entry gives undefined, just as null does, so a caller must be ready to draw no mark.
 */
import type { MessageKey } from '@/i18n/i18n'
import type { IconName } from '@/ui/icons/icons'
import type { ColorRole } from '@/ui/theme/theme'

import type { CardStatusOut } from '../data/cardRecords'

export interface StatusMark {
  icon: IconName
  color: ColorRole
  /** On the picture of the card. */
  badge: MessageKey
  /** In the summary of the tabs. */
  label?: MessageKey
}

/**
 * The constant assertion keeps the literal types; widened to string they would not fit IconName
 * and ColorRole when spread below.
 */
const ended = { icon: 'ban', color: 'textError' } as const

/**
 * DELETED has no label, only a badge.
 */
const marks: Partial<Record<CardStatusOut, StatusMark>> = {
  FROZEN: {
    icon: 'snowflake',
    color: 'link',
    badge: 'card.status-badge.frozen',
    label: 'card.wallet-section.status.frozen',
  },
  BLOCKED: { ...ended, badge: 'card.status-badge.blocked', label: 'card.wallet-section.status.blocked' },
  EXPIRED: { ...ended, badge: 'card.status-badge.expired', label: 'card.wallet-section.status.expired' },
  DELETED: { ...ended, badge: 'card.status-badge.terminated' },
}

/** A card that can pay has none. */
export const statusMark = (status: CardStatusOut | null) => (status ? marks[status] : undefined)
