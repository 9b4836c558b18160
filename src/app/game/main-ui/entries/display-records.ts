import { DI } from '#app/controller/di';
import type { CmdDisplayVO, CmdGameExtend } from '#app/generated/messages';
import type { MessageName, Messages } from '#framework/proto/messages';

/** What the server says of a function, if that is to show its button. */
export function shownRecord(functionId: number): CmdDisplayVO | undefined {
  const record = DI.CacheMgr.getCmdDisplayVO(functionId);
  return record?.display && !isBlocked(functionId) ? record : undefined;
}

/** A shop that reviews the game must not see some functions where nobody can pay. */
export function isBlocked(functionId: number): boolean {
  const { tishenActId } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  return tishenActId.includes(functionId) && !DI.SDKMgr.getSDK().isCanPay();
}

/** What a display record says beyond its end, as the message that suits its function. Some are wrapped twice. */
export function readExtend<Name extends MessageName>(
  extend: CmdGameExtend | null | undefined,
  name: Name,
): Messages[Name] | undefined {
  if (!extend?.clazzName) return undefined;
  const { protoMgr } = DI.Net;
  if (extend.clazzName === name) return protoMgr.decodeDataByName(name, extend.message);
  return readExtend(protoMgr.decodeDataByName('CmdGameExtend', extend.message), name);
}
