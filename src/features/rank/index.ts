import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { CardView } from '#app/enum/card-view';
import { CmdRankType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { Rank } from './rank';
import { RankMain } from './rank-main';
import { RoleInfo, type RoleInfoParams } from './role-info';

/** Shows who leads, and who somebody is. */
export class CtrlRank extends CtrlBehavior {
  declare static readonly instance: CtrlRank;

  readonly RankMain = this.createUI(RankMain);
  readonly Rank = this.createUI(Rank);
  readonly RoleInfo = this.createUI(RoleInfo);

  showLayerRankMain(): void {
    this.RankMain.load();
  }

  /** Opens the list of a ranking as it is now. Some callers say more, which nobody needs. */
  async showLayerRank(type: CmdRankType, ..._more: unknown[]): Promise<void> {
    await learn(type);
    this.Rank.load(type);
  }

  /**
   * Opens a player's card.
   *
   * @param viewType - how he is looked at: a `CardView` or a kind of battle
   * @param data - for those who can be challenged from there
   */
  showLayerRoleInfo(playerId: Int64, viewType: number = CardView.ownServer, data?: RoleInfoParams[2]): void {
    this.RoleInfo.load([playerId, viewType, data]);
  }

  /** Closes all its screens. */
  unload(): void {
    this.closeScreens();
  }
}

/** Asks for what the list of a ranking shows. The banquet's does so itself. */
function learn(type: CmdRankType): Promise<unknown> | undefined {
  const { ModelGuild, ModelRank } = DI.ModelMgr;
  if (type === CmdRankType.Guild) return ModelGuild.CmdGuildLevelRankInfoReqMsg();
  if (type === CmdRankType.SummonFeast) return undefined;
  if (type !== CmdRankType.GuildBoss) return ModelRank.requestCmdGetTargetRankInfo(type);
  return ModelGuild.CmdGuildBossGetRankReqMsg(ModelGuild.bossRankData?.bossRefId);
}

DI.CtrlMgr.initCtrl(CtrlRank);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRank: CtrlRank;
  }
}
