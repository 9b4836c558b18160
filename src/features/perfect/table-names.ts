import { CmdActivityTypeEnum } from '#app/generated/enums';

export const giftEvent = CmdActivityTypeEnum.perfectGift;

/** The event's tables on the server. */
export enum ActPerfectGiftRef {
  PerfectGiftRechargeRef = 'PerfectGiftRechargeRef',
}
