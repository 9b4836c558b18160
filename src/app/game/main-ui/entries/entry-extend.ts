import { DI } from '#app/controller/di';
import type { CmdGameExtend } from '#app/generated/messages';
import type { MessageName, Messages } from '#framework/proto/messages';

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
