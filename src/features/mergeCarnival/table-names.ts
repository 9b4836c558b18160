import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The carnival of servers that have become one, among the events. */
export const carnival = CmdActivityTypeEnum.mergeCarnival;

/** Its tables, as the server calls them. */
export const carnivalTables = {
  settings: 'mergeCarnivalConfigRef',
  /** The lottery, and what many draws bring. */
  prizes: 'mergeCarnivalDrawRewardRef',
  drawTasks: 'mergeCarnivalDrawTaskRef',
  /** Gifts that are sold one after the other. */
  gifts: 'mergeCarnivalRechargeDayRef',
  /** Two that pay gold for a week. */
  plans: 'mergeCarnivalRechargePlanRef',
  ranking: 'mergeCarnivalRechargeRankRef',
  /** The shop, for goods and for money. */
  wares: 'mergeCarnivalShopRef',
  packs: 'mergeCarnivalRechargeShopRef',
  login: 'mergeCarnivalTaskLoginRef',
} as const;
