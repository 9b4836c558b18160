import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdPlayerCommonInfoRspMsg } from '#app/generated/messages';
import { RequestPlayerCommonInfo } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

/** Meets players of other servers. */
export class ModelSilk extends ModelBehavior {
  static override __cname = 'ModelSilk';
  declare static readonly instance: ModelSilk;

  /** Asks who somebody is, on whichever server he plays, and whom he leads into a kind of battle. */
  requestCmdPlayerCommonInfo(
    playerId: Int64,
    fightType: number,
  ): Promise<CmdPlayerCommonInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerCommonInfo({ playerId, fightType }));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSilk: ModelSilk;
  }
}
