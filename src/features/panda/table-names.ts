import { CmdActivityTypeEnum } from '#app/generated/enums';

export const pandaFestival = CmdActivityTypeEnum.panda;

/** The event's tables on the server. */
export enum PandaRefName {
  PandaConfigRef = 'PandaConfigRef',
  /** Lottery prizes, and rewards for the number of draws. */
  PandaDrawRewardRef = 'PandaDrawRewardRef',
  PandaDrawTaskRef = 'PandaDrawTaskRef',
  PandaRechargeAccumRef = 'PandaRechargeAccumRef',
  PandaRechargeDayRef = 'PandaRechargeDayRef',
  PandaRechargeLimitRef = 'PandaRechargeLimitRef',
  PandaQuestionRef = 'PandaQuestionRef',
  PandaLoginTaskRef = 'PandaLoginTaskRef',
}
