import { CmdActivityTypeEnum } from '#app/generated/enums';

export const moonFestival = CmdActivityTypeEnum.midAutumn;

/** The event's tables on the server. */
export enum MidAutumnRefName {
  MidAutumnConfigRef = 'MidAutumnConfigRef',
  /** Lottery prizes, and rewards for the number of draws. */
  MidAutumnDrawRewardRef = 'MidAutumnDrawRewardRef',
  MidAutumnDrawTaskRef = 'MidAutumnDrawTaskRef',
  MidAutumnRechargeAccumRef = 'MidAutumnRechargeAccumRef',
  MidAutumnRechargeDayRef = 'MidAutumnRechargeDayRef',
  MidAutumnRechargeLimitRef = 'MidAutumnRechargeLimitRef',
  MidAutumnQuestionRef = 'MidAutumnQuestionRef',
  MidAutumnLoginTaskRef = 'MidAutumnLoginTaskRef',
}
