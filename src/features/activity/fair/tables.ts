/** The tables that the server keeps for a fair. */
export interface FairTables {
  readonly settings: string;
  readonly login: string;
  readonly exchange: string;
  /** Packs for the whole fair, and those of the day. */
  readonly gifts: string;
  readonly dailyGifts: string;
  /** Tasks that bring what the kitchen needs, and what is made of that. */
  readonly materials: string;
  readonly recipes: string;
  /** Rewards for what is paid during the fair. */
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
