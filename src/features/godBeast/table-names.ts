import { CmdActivityTypeEnum } from '#app/generated/enums';

export const godBeastEvent = CmdActivityTypeEnum.kylin;

/** What the server calls the tables of the event. */
export enum GodBeastRefName {
  GodBeastConfigRef = 'GodBeastConfigRef',
  GodBeastExplorekRef = 'GodBeastExplorekRef',
  GodBeastLotteryRef = 'GodBeastLotteryRef',
  GodBeastRechargeRef = 'GodBeastRechargeRef',
  GodBeastSkinRef = 'GodBeastSkinRef',
  GodBeastTaskRef = 'GodBeastTaskRef',
  GodBeastTaskAdditionRef = 'GodBeastTaskAdditionRef',
  GodBeastTaskAccumulateRef = 'GodBeastTaskAccumulateRef',
}
