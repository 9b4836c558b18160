import { DI } from '#app/controller/di';
import type { CmdDisplayVO, CmdGameExtend } from '#app/generated/messages';
import type { MessageName, Messages } from '#framework/proto/messages';

/** Returns the server's display record of a function, or `undefined` if its button is hidden. */
export function shownRecord(functionId: number): CmdDisplayVO | undefined {
  const record = DI.CacheMgr.getCmdDisplayVO(functionId);
  return record?.display && !isBlocked(functionId) ? record : undefined;
}

/** Returns whether a function is hidden for app store reviews. This only applies where payments are disabled. */
export function isBlocked(functionId: number): boolean {
  const { tishenActId } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  return tishenActId.includes(functionId) && !DI.SDKMgr.getSDK().isCanPay();
}

/** Decodes the extra message of a display record. Some are wrapped twice. */
export function readExtend<Name extends MessageName>(
  extend: CmdGameExtend | null | undefined,
  name: Name,
): Messages[Name] | undefined {
  if (!extend?.clazzName) return undefined;
  const { protoMgr } = DI.Net;
  if (extend.clazzName === name) return protoMgr.decodeDataByName(name, extend.message);
  return readExtend(protoMgr.decodeDataByName('CmdGameExtend', extend.message), name);
}
