import { DI } from '#app/controller/di';
import { placeholder } from '#app/controller/placeholder';
import type { CmdPlayerCommonInfoRspMsg } from '#app/generated/messages';
import { RequestPlayerCommonInfo } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

/** Asks who somebody is, on whichever server he plays, and whom he leads into a kind of battle. */
function requestCmdPlayerCommonInfo(
  playerId: Int64,
  fightType: number,
): Promise<CmdPlayerCommonInfoRspMsg | undefined> {
  return DI.Net.send(new RequestPlayerCommonInfo({ playerId, fightType }));
}

/** Until the silk road is built, it only knows the players of other servers. */
export const ModelSilk = {
  __cname: 'ModelSilk',
  instance: placeholder({ requestCmdPlayerCommonInfo }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSilk: typeof ModelSilk.instance;
  }
}
