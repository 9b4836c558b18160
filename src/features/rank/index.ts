import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { CardView } from '#app/enum/card-view';
import { CmdRankType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { Rank } from './rank';
import { RankMain } from './rank-main';
import { RoleInfo, type RoleInfoParams } from './role-info';

/** Rankings and player profiles. */
export class CtrlRank extends CtrlBehavior {
  declare static readonly instance: CtrlRank;

  readonly RankMain = this.createUI(RankMain);
  readonly Rank = this.createUI(Rank);
  readonly RoleInfo = this.createUI(RoleInfo);

  showLayerRankMain(): void {
    this.RankMain.load();
  }

  /** Loads a ranking and opens its list. Ignores further arguments, which some callers pass. */
  async showLayerRank(type: CmdRankType, ..._more: unknown[]): Promise<void> {
    await learn(type);
    this.Rank.load(type);
  }

  /**
   * Opens a player's profile.
   *
   * @param viewType - a `CardView` or a battle type, which decides the source of the data and the buttons
   * @param data - starts the fight, if the player can be challenged from the profile
   */
  showLayerRoleInfo(playerId: Int64, viewType: number = CardView.ownServer, data?: RoleInfoParams[2]): void {
    this.RoleInfo.load([playerId, viewType, data]);
  }

  unload(): void {
    this.closeScreens();
  }
}

/** Loads what the list of a ranking needs. The banquet's list loads its own data. */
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
