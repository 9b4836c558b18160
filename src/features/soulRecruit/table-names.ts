import { CmdActivityTypeEnum } from '#app/generated/enums';

export const soulEvent = CmdActivityTypeEnum.summon;

/** The event's tables on the server. */
export enum SoulRecruitRefName {
  SoulRecruitConfigRef = 'SoulRecruitConfigRef',
  /** Prizes of a draw, including the souls that can be wished for. */
  SoulRecruitLotteryRef = 'SoulRecruitLotteryRef',
  /** Treasures, and the tasks that unlock them. */
  SoulRecruitParyRef = 'SoulRecruitParyRef',
  SoulRecruitParyTaskRef = 'SoulRecruitParyTaskRef',
  /** Items of the exchange, and packs with its currency. */
  SoulRecruitChangeRef = 'SoulRecruitChangeRef',
  SoulRecruitChangeRechargeRef = 'SoulRecruitChangeRechargeRef',
  /** Packs with draw tickets. */
  SoulRecruitLimitRef = 'SoulRecruitLimitRef',
  /** Tasks, and the packs that they unlock. */
  SoulRecruitGiftRef = 'SoulRecruitGiftRef',
  SoulRecruitGiftRechargeRef = 'SoulRecruitGiftRechargeRef',
  /** Daily tasks, and chests for their points. */
  SoulRecruitTaskRef = 'SoulRecruitTaskRef',
  SoulRecruitBoxTaskRef = 'SoulRecruitBoxTaskRef',
  /** Login gifts. No page shows them yet. */
  SoulRecruitLoginRef = 'SoulRecruitLoginRef',
}
