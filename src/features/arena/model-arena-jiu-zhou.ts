import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdCrossServerBattleType } from '#app/generated/enums';
import type { CmdActivityEndBC, CmdJiuZhouMonster } from '#app/generated/messages';
import { RequestGetBattleReport } from '#app/generated/requests';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import { TournamentBets } from './tournament-bets';
import { TournamentRequests } from './tournament-requests';
import { TournamentStages } from './tournament-stages';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.JIUZHOU_END_CB]: [end: CmdActivityEndBC];
  }
}

/** Minimum stars with which a relief hero counts for the camps of a team. */
const starsForCamps = 10;

/** The tournament: its stages, its bets and its battles. */
export class ModelArenaJiuZhou extends modelOf({
  requests: TournamentRequests,
  stages: TournamentStages,
  bets: TournamentBets,
}) {
  declare static readonly instance: ModelArenaJiuZhou;

  /** Whether the player has seen his result of the last season, in either tournament. Not reset by a logout. */
  hadOpenLastComplete = false;
  hadOpenLastCSComplete = false;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.Net, 'CmdActivityEndBC', this.showWinners);
  }

  /** Switches between the tournament of the player's server and the one between all servers. */
  swichServerType(): void {
    this.isCrossServer = !this.isCrossServer;
  }

  private showWinners(end?: CmdActivityEndBC): void {
    if (!end) return;
    void DI.CtrlMgr.getCCtrlArena(arena => arena.openArenaJiuZhouTheThree(end));
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_END_CB, end);
  }

  // ---- Battles

  async cmdGetBattleReport(battleId: string): Promise<void> {
    if (this.isCrossServer) await this.cmdGetCSBattleReportReqMsg(battleId);
    else await DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.jiuzhou);
  }

  async cmdGetCSBattleReportReqMsg(battleId: string): Promise<void> {
    const { jiuZhou } = CmdCrossServerBattleType;
    const answer = await DI.Net.send(new RequestGetBattleReport({ battleId, type: jiuZhou }));
    if (!answer) return this.error('战报错误', battleId);
    const fightType = enumBattleType.jiuzhoucs;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType, justWatch: true });
  }

  /** Shows the camp bonus of a team. */
  refreshLeftCamp(
    widget: ViewCampItem,
    slots: readonly ViewHeroItem[],
    relief: CmdJiuZhouMonster | undefined,
  ): void {
    widget.updateByFormationInfos(heroesIn(slots), campOf(relief));
  }

  /** Opens the details of a team's camp bonus. */
  showCampRestraint(slots: readonly ViewHeroItem[], relief: CmdJiuZhouMonster | undefined): void {
    DI.CtrlMgr.CtrlHero.campRestraint.load([{ vo: heroesIn(slots) }, campOf(relief)]);
  }
}

function heroesIn(slots: readonly ViewHeroItem[]) {
  return slots.flatMap(({ visible, vo }) => (visible && vo ? vo : []));
}

/** Camp that a relief hero counts for. -1 for none. */
function campOf(relief: CmdJiuZhouMonster | undefined): number {
  if (!relief || relief.star < starsForCamps) return -1;
  return DI.Ref.RefMgrmonsterRef.getRef('refId', relief.monsterRefId)?.camp ?? -1;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelArenaJiuZhou: ModelArenaJiuZhou;
  }
}
