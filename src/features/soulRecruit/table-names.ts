import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The recruitment of souls, among the events. */
export const soulEvent = CmdActivityTypeEnum.summon;

/** The tables of the event, as the server calls them. */
export enum SoulRecruitRefName {
  /** Settings. */
  SoulRecruitConfigRef = 'SoulRecruitConfigRef',
  /** The souls whom players can wish for, and all other prizes. */
  SoulRecruitLotteryRef = 'SoulRecruitLotteryRef',
  /** Treasures, and the tasks that let a player choose them. */
  SoulRecruitParyRef = 'SoulRecruitParyRef',
  SoulRecruitParyTaskRef = 'SoulRecruitParyTaskRef',
  /** The wares of the exchange, and packs with what it takes. */
  SoulRecruitChangeRef = 'SoulRecruitChangeRef',
  SoulRecruitChangeRechargeRef = 'SoulRecruitChangeRechargeRef',
  /** Packs with what a draw takes. */
  SoulRecruitLimitRef = 'SoulRecruitLimitRef',
  /** Tasks, and the packs that they open. */
  SoulRecruitGiftRef = 'SoulRecruitGiftRef',
  SoulRecruitGiftRechargeRef = 'SoulRecruitGiftRechargeRef',
  /** Tasks of the day, and boxes for their points. */
  SoulRecruitTaskRef = 'SoulRecruitTaskRef',
  SoulRecruitBoxTaskRef = 'SoulRecruitBoxTaskRef',
  /** Gifts for coming, which no page shows for now. */
  SoulRecruitLoginRef = 'SoulRecruitLoginRef',
}
