import { CmdActivityTypeEnum } from '#app/generated/enums';

export const carnival = CmdActivityTypeEnum.mergeCarnival;

/** The event's tables on the server. */
export const carnivalTables = {
  settings: 'mergeCarnivalConfigRef',
  /** Lottery prizes, and rewards for the number of draws. */
  prizes: 'mergeCarnivalDrawRewardRef',
  drawTasks: 'mergeCarnivalDrawTaskRef',
  /** Gift packs that are sold in order. */
  gifts: 'mergeCarnivalRechargeDayRef',
  /** Plans that pay diamonds for a week. */
  plans: 'mergeCarnivalRechargePlanRef',
  ranking: 'mergeCarnivalRechargeRankRef',
  /** Shop: goods for coins, and packs for money. */
  wares: 'mergeCarnivalShopRef',
  packs: 'mergeCarnivalRechargeShopRef',
  login: 'mergeCarnivalTaskLoginRef',
} as const;
