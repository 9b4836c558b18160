import { DI } from '#app/controller/di';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';

const [points, level] = [1500019, 1500020];

/** The player's points towards the next level of the pass. */
export const passPoints = (): number => DI.CacheMgr.getCmdSundriesVO(points)?.number ?? 0;
export const passLevel = (): number => DI.CacheMgr.getCmdSundriesVO(level)?.number ?? 0;

/** Whether the player has bought the pass for this week. */
export function hasPass(info: CmdRechargeTypeInfo | undefined): boolean {
  return !!info?.buyInfo.some(({ endTime }) => endTime > TimeUtil.now());
}
