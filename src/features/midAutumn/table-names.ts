import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The mid-autumn festival, among the events. */
export const moonFestival = CmdActivityTypeEnum.midAutumn;

/** Its tables, as the server calls them. */
export enum MidAutumnRefName {
  MidAutumnConfigRef = 'MidAutumnConfigRef',
  /** The lottery, and what many draws bring. */
  MidAutumnDrawRewardRef = 'MidAutumnDrawRewardRef',
  MidAutumnDrawTaskRef = 'MidAutumnDrawTaskRef',
  MidAutumnRechargeAccumRef = 'MidAutumnRechargeAccumRef',
  MidAutumnRechargeDayRef = 'MidAutumnRechargeDayRef',
  MidAutumnRechargeLimitRef = 'MidAutumnRechargeLimitRef',
  MidAutumnQuestionRef = 'MidAutumnQuestionRef',
  MidAutumnLoginTaskRef = 'MidAutumnLoginTaskRef',
}
