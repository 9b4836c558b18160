import { DI } from '#app/controller/di';
import { CmdMagicCubeStatus } from '#app/generated/enums';

/** Whether a beast has come to the player. */
export function isAwake({ refId }: { refId: number }): boolean {
  return DI.CacheMgr.getCmdMagicCubeInfoVO(refId)?.status === CmdMagicCubeStatus.activated;
}
