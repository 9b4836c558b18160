/*
 * Holds the activity type and table names that the model, the red dots, the entry and `godBeast`
 * share.
 */
import { CmdActivityTypeEnum } from '#app/generated/enums';

export const godBeastEvent = CmdActivityTypeEnum.kylin;

/** Tables of the event, by the server's names. */
export enum GodBeastRefName {
  /**
   * The strings are the server's names, so they must stay unchanged even if a key is renamed.
   */
  GodBeastConfigRef = 'GodBeastConfigRef',
  GodBeastExplorekRef = 'GodBeastExplorekRef',
  GodBeastLotteryRef = 'GodBeastLotteryRef',
  GodBeastRechargeRef = 'GodBeastRechargeRef',
  GodBeastSkinRef = 'GodBeastSkinRef',
  GodBeastTaskRef = 'GodBeastTaskRef',
  GodBeastTaskAdditionRef = 'GodBeastTaskAdditionRef',
  GodBeastTaskAccumulateRef = 'GodBeastTaskAccumulateRef',
}
