import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The event with premium gifts. */
export const giftEvent = CmdActivityTypeEnum.perfectGift;

/** Its tables, as the server calls them. */
export enum ActPerfectGiftRef {
  PerfectGiftRechargeRef = 'PerfectGiftRechargeRef',
}
