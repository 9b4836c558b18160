import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The draw of lots before the god of wealth, among the events. */
export const fortuneEvent = CmdActivityTypeEnum.wealthGod;

/** Its tables, as the server calls them. */
export enum CaishenlingqianRefName {
  /** Settings: `drawCost` is what a lot takes. */
  wealthGodActConfigRef = 'wealthGodActConfigRef',
  wealthGodActDrawRewardRef = 'wealthGodActDrawRewardRef',
  wealthGodActRechargeRef = 'wealthGodActRechargeRef',
  wealthGodActRankRef = 'wealthGodActRankRef',
}
