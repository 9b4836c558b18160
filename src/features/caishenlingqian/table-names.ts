import { CmdActivityTypeEnum } from '#app/generated/enums';

/** Activity type of the fortune lots. */
export const fortuneEvent = CmdActivityTypeEnum.wealthGod;

/** Names of their tables on the server. */
export enum CaishenlingqianRefName {
  /** Settings. `drawCost` is the price of one lot. */
  wealthGodActConfigRef = 'wealthGodActConfigRef',
  wealthGodActDrawRewardRef = 'wealthGodActDrawRewardRef',
  wealthGodActRechargeRef = 'wealthGodActRechargeRef',
  wealthGodActRankRef = 'wealthGodActRankRef',
}
