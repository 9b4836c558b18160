import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The festival of those who work, among the events. */
export const labourFestival = CmdActivityTypeEnum.labour;

/** Its tables, as the server calls them. */
export enum MayDayRefName {
  labourConfigRef = 'labourConfigRef',
  labourDailyRechargeRef = 'labourDailyRechargeRef',
  labourRechargeRef = 'labourRechargeRef',
  labourRechargeAccumRef = 'labourRechargeAccumRef',
  /** Gifts for coming, and the pack that adds more to them. */
  labourLoginTaskRef = 'labourLoginTaskRef',
  labourLoginRechargeRef = 'labourLoginRechargeRef',
  /** The pond of the lucky carp, and what brings tickets for it. */
  labourLuckyRef = 'labourLuckyRef',
  labourLuckyTaskRef = 'labourLuckyTaskRef',
  /** The lottery, and what many draws bring. */
  labourDrawRewardRef = 'labourDrawRewardRef',
  labourDrawTaskRef = 'labourDrawTaskRef',
}

/** What is thrown into the pond. */
export const luckyTicket = 280_057;
