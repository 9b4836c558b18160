import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGetTargetRankInfoRspMsg, CmdRankDataInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

/** The cached daily recharge ranking, and its rewards. */
export class ModelRechargeRank extends ModelBehavior {
  declare static readonly instance: ModelRechargeRank;

  get RankInfo(): CmdGetTargetRankInfoRspMsg | undefined {
    return DI.ModelMgr.ModelRank.getCmdGetTargetRankInfoRspMsg(CmdRankType.RechargeRank);
  }

  /** Entries in the order of their ranks. A vacant rank has no `info`. */
  get newRankData(): readonly CmdRankDataInfo[] {
    return this.RankInfo?.rankInfos ?? [];
  }

  /** Rewards with the recharge that they need. `rechargeRankRef` must be loaded. */
  get refRewards(): readonly RefRow<'rechargeRankRef'>[] {
    return DI.Ref.RefMgrrechargeRankRef.getRefAll();
  }

  /** Loads the top ranks. Sends `RANK_UPDATE`. */
  CmdGetTargetRankInfo(type: CmdRankType, topRank: number): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    return DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(type, topRank);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRechargeRank: ModelRechargeRank;
  }
}
