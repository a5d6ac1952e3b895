/*
 * Holds the catalogue of products in titled sections, starting from the defaults written out here.
 * The shared constants are spread into the entries, and some products stand in two sections as
 * separate objects. A new catalogue takes the place of the old one as a whole, and a completed
 * logout brings the defaults back.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { logout } from '@/session/authActions'

/** A saved catalogue may be of another version of the app, so its names are any texts. */
export interface ExploreProduct {
  /** The message key of its name, and its identity. */
  title: string
  iconName: string
  colorName: string
  featureFlag?: string
  requiresVerification?: boolean
  pinned?: boolean
}

export interface ExploreProductSection {
  title: string
  list: ExploreProduct[]
}

const finance = { colorName: 'productIconFinance' } as const
/**
 * Spread ahead of an entry's own fields, so that these win: staking keeps 'featureEarnStaking' and
 * would fall back to 'featureEarn' if the order were turned round.
 */
const earn = { colorName: 'productIconEarn', featureFlag: 'featureEarn' } as const

const wallet: ExploreProduct = {
  title: 'explore-products.products.wallet',
  iconName: 'wallet',
  ...finance,
}
const exchange: ExploreProduct = {
  title: 'explore-products.products.swap',
  iconName: 'exchange',
  ...finance,
}
const card: ExploreProduct = {
  title: 'explore-products.products.card',
  iconName: 'card',
  ...finance,
  featureFlag: 'featureCard',
}
const creditLine: ExploreProduct = {
  title: 'explore-products.products.credit',
  iconName: 'creditLine',
  ...finance,
  featureFlag: 'featureCreditLine',
}
const referral: ExploreProduct = {
  title: 'explore-products.products.referral',
  iconName: 'referral',
  ...finance,
  requiresVerification: true,
}
const savings: ExploreProduct = { title: 'explore-products.products.savings', iconName: 'pull', ...earn }

/**
 * Returns a copy, as the same constants also stand in the first section, where they carry no mark.
 */
const pinned = (product: ExploreProduct): ExploreProduct => ({ ...product, pinned: true })

/** The first section is the user's own list of shortcuts. */
export const defaultExploreProducts: ExploreProductSection[] = [
  {
    title: 'explore-products.sections.pinned',
    list: [wallet, savings, card, creditLine, exchange, referral],
  },
  {
    title: 'explore-products.sections.finance',
    list: [wallet, exchange, card, creditLine, referral].map(pinned),
  },
  {
    title: 'explore-products.sections.earn',
    list: [
      { title: 'explore-products.products.flexible', iconName: 'flexible', ...earn, pinned: false },
      { title: 'explore-products.products.fixed', iconName: 'fixed', ...earn, pinned: true },
      pinned(savings),
      {
        title: 'explore-products.products.staking',
        iconName: 'pull',
        ...earn,
        featureFlag: 'featureEarnStaking',
        pinned: false,
      },
    ],
  },
]

const initialState = { sections: defaultExploreProducts }

const exploreProductsSlice = createSlice({
  name: 'exploreProducts',
  initialState,
  reducers: {
    // Nothing is merged with the former state, so the payload has to be the complete catalogue,
    // with the first section included.
    setExploreProducts: (_, { payload }: PayloadAction<ExploreProductSection[]>) => ({ sections: payload }),
  },
  // A logout that is still pending or has failed leaves the catalogue as it is.
  extraReducers: (builder) => builder.addCase(logout.fulfilled, () => initialState),
})

export const { setExploreProducts } = exploreProductsSlice.actions
export const exploreProductsReducer = exploreProductsSlice.reducer
