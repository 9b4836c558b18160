import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type {
  CmdCulminationBattleCSRspMsg,
  CmdCulminationInfoCSRspMsg,
  CmdCulminationInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestCulminationBattleCS,
  RequestCulminationInfo,
  RequestCulminationInfoCS,
} from '#app/generated/requests';
import type { Net } from '#app/net/net';

const { culmination } = ServerGroupType;

/** What players of several servers challenge together. All of it is known to the servers alone. */
export class ModelChallenge extends ModelBehavior {
  static override __cname = 'ModelChallenge';
  declare static readonly instance: ModelChallenge;

  // ---- The six seats on the peak

  get culminationNet(): Net {
    return DI.ModelMgr.ModelServer.netOf(culmination);
  }

  /** When the player can challenge somebody again. */
  reqCulminationInfo(): Promise<CmdCulminationInfoRspMsg | undefined> {
    return DI.Net.send(new RequestCulminationInfo());
  }

  /** Who holds the seats. */
  reqCSCulminationInfo(): Promise<CmdCulminationInfoCSRspMsg | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(culmination, new RequestCulminationInfoCS());
  }

  /** @param refId - the seat that the player wants */
  reqCSCulminationBattle(refId: number): Promise<CmdCulminationBattleCSRspMsg | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(culmination, new RequestCulminationBattleCS({ refId }));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelChallenge: ModelChallenge;
  }
}
