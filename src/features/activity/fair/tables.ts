/** Names of a fair's tables on the server. */
export interface FairTables {
  readonly settings: string;
  readonly login: string;
  readonly exchange: string;
  /** Packs for the whole fair, and daily ones. */
  readonly gifts: string;
  readonly dailyGifts: string;
  /** Tasks that give materials, and recipes that use them. */
  readonly materials: string;
  readonly recipes: string;
  /** Rewards for payments during the fair. */
  readonly recharge?: string;
}

export const newYearTables = {
  settings: 'newYearConfigRef',
  login: 'newYearTaskLoginRef',
  exchange: 'newYearShopExchangeRef',
  gifts: 'newYearRechargeActivityRef',
  dailyGifts: 'newYearRechargeDayRef',
  materials: 'newYearTaskDumplingsRef',
  recipes: 'newYearShopDumplingsMakeRef',
} satisfies FairTables;

export const sweepingDayTables = {
  settings: 'sweepingDayConfigRef',
  login: 'sweepingDayTaskLoginRef',
  exchange: 'sweepingDayShopExchangeRef',
  gifts: 'sweepingDayRechargeActivityRef',
  dailyGifts: 'sweepingDayRechargeDayRef',
  materials: 'sweepingDayTaskDumplingsRef',
  recipes: 'sweepingDayShopDumplingsMakeRef',
  recharge: 'sweepingDayRechargeAccumRef',
} satisfies FairTables;

export const honourableLabourTables = {
  settings: 'mayDayConfigRef',
  login: 'mayDayTaskLoginRef',
  exchange: 'mayDayShopExchangeRef',
  gifts: 'mayDayRechargeActivityRef',
  dailyGifts: 'mayDayRechargeDayRef',
  materials: 'mayDayTaskGiftBoxRef',
  recipes: 'mayDayShopGiftBoxMakeRef',
  recharge: 'mayDayRechargeAccumRef',
} satisfies FairTables;
