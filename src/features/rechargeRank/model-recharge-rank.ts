import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGetTargetRankInfoRspMsg, CmdRankDataInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

/** Knows who has paid most today, as far as it was asked for, and what the places bring. */
export class ModelRechargeRank extends ModelBehavior {
  declare static readonly instance: ModelRechargeRank;

  /** The last answer. */
  get RankInfo(): CmdGetTargetRankInfoRspMsg | undefined {
    return DI.ModelMgr.ModelRank.getCmdGetTargetRankInfoRspMsg(CmdRankType.RechargeRank);
  }

  /** In the order of the places. One that is free has no `info`. */
  get newRankData(): readonly CmdRankDataInfo[] {
    return this.RankInfo?.rankInfos ?? [];
  }

  /** The rewards, and what they take. Load `rechargeRankRef` before asking. */
  get refRewards(): readonly RefRow<'rechargeRankRef'>[] {
    return DI.Ref.RefMgrrechargeRankRef.getRefAll();
  }

  /** Asks for the first places. `RANK_UPDATE` tells that they are known. */
  CmdGetTargetRankInfo(type: CmdRankType, topRank: number): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    return DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(type, topRank);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRechargeRank: ModelRechargeRank;
  }
}
