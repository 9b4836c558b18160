import { CmdActivityTypeEnum } from '#app/generated/enums';

export const labourFestival = CmdActivityTypeEnum.labour;

/** The event's tables on the server. */
export enum MayDayRefName {
  labourConfigRef = 'labourConfigRef',
  labourDailyRechargeRef = 'labourDailyRechargeRef',
  labourRechargeRef = 'labourRechargeRef',
  labourRechargeAccumRef = 'labourRechargeAccumRef',
  /** Login gifts, and the pack that unlocks the extra ones. */
  labourLoginTaskRef = 'labourLoginTaskRef',
  labourLoginRechargeRef = 'labourLoginRechargeRef',
  /** Carp lottery, and the tasks that give tickets for it. */
  labourLuckyRef = 'labourLuckyRef',
  labourLuckyTaskRef = 'labourLuckyTaskRef',
  /** Lottery prizes, and rewards for the number of draws. */
  labourDrawRewardRef = 'labourDrawRewardRef',
  labourDrawTaskRef = 'labourDrawTaskRef',
}

/** Ticket of the carp lottery. */
export const luckyTicket = 280_057;
