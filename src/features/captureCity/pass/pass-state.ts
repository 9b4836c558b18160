import { DI } from '#app/controller/di';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';

const [points, level] = [1500019, 1500020];

/** What the player has towards the next level of the pass. */
export const passPoints = (): number => DI.CacheMgr.getCmdSundriesVO(points)?.number ?? 0;
export const passLevel = (): number => DI.CacheMgr.getCmdSundriesVO(level)?.number ?? 0;

/** Whether the pass is bought for this week. */
export function hasPass(info: CmdRechargeTypeInfo | undefined): boolean {
  return !!info?.buyInfo.some(({ endTime }) => endTime > TimeUtil.now());
}
