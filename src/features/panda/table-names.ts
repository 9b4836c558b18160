import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The festival of the pandas, among the events. */
export const pandaFestival = CmdActivityTypeEnum.panda;

/** Its tables, as the server calls them. */
export enum PandaRefName {
  PandaConfigRef = 'PandaConfigRef',
  /** The lottery, and what many draws bring. */
  PandaDrawRewardRef = 'PandaDrawRewardRef',
  PandaDrawTaskRef = 'PandaDrawTaskRef',
  PandaRechargeAccumRef = 'PandaRechargeAccumRef',
  PandaRechargeDayRef = 'PandaRechargeDayRef',
  PandaRechargeLimitRef = 'PandaRechargeLimitRef',
  PandaQuestionRef = 'PandaQuestionRef',
  PandaLoginTaskRef = 'PandaLoginTaskRef',
}
