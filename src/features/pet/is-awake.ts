import { DI } from '#app/controller/di';
import { CmdMagicCubeStatus } from '#app/generated/enums';

/** Returns whether a beast's tasks are done. */
export function isAwake({ refId }: { refId: number }): boolean {
  return DI.CacheMgr.getCmdMagicCubeInfoVO(refId)?.status === CmdMagicCubeStatus.activated;
}
