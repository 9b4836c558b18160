import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

/** Returns the expiry time of a look as text. */
export function expiryText(refId: number): string {
  if (!DI.ModelMgr.ModelPlayerHead.isActive(refId)) return FW.G_W('未获得');
  const endTime = DI.CacheMgr.getCmdOrnamentVO(refId)?.endTime;
  return endTime ? TimeUtil.time2String(endTime * 1000) : FW.G_W('永久');
}
