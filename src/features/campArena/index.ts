/*
 * Loads the arena's screens, each created once as a field, so that opening and closing act on the
 * same object. Where a screen depends on the contest's state, the method asks `ModelCampArena` and
 * shows a tip instead if the condition fails. The screens for the player's matches, the groups,
 * the support and the ranking go through `callLogin`, which connects to the other servers first.
 * Conditions that need no answer from those servers can be checked before connecting.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { CmdSportsBattlePlayer, CmdSportsPlayer } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { CampArenaBattleInfo } from './camp-arena-battle-info';
import { CampArenaGuess } from './camp-arena-guess';
import { CampArenaMain } from './camp-arena-main';
import { CampArenaRaceInfo } from './camp-arena-race-info';
import { CampArenaRank } from './camp-arena-rank';
import { CampArenaRankInfo } from './camp-arena-rank-info';
import { CampArenaRankReward } from './camp-arena-rank-reward';
import { CampArenaRecordList } from './camp-arena-record-list';
import { CampArenaSelectHero } from './camp-arena-select-hero';
import { CampArenaWinner } from './camp-arena-winner';
import { CampArenaWinnerList } from './camp-arena-winner-list';
import { ContestKind, StageState } from './schedule';

/** Opens the screens of the camp arena, or tells the player why one isn't available yet. */
export class CtrlCampArena extends CtrlBehavior {
  declare static readonly instance: CtrlCampArena;

  readonly campArenaMain = this.createUI(CampArenaMain);
  readonly campArenaSelectHero = this.createUI(CampArenaSelectHero);
  readonly campArenaRaceInfo = this.createUI(CampArenaRaceInfo);
  readonly campArenaBattleInfo = this.createUI(CampArenaBattleInfo);
  readonly campArenaWinner = this.createUI(CampArenaWinner);
  readonly campArenaWinnerList = this.createUI(CampArenaWinnerList);
  readonly campArenaRecordList = this.createUI(CampArenaRecordList);
  readonly campArenaGuess = this.createUI(CampArenaGuess);
  readonly campArenaRank = this.createUI(CampArenaRank);
  readonly campArenaRankInfo = this.createUI(CampArenaRankInfo);
  readonly campArenaRankReward = this.createUI(CampArenaRankReward);

  openMain(): void {
    this.campArenaMain.load();
  }

  /**
   * In a king contest the editor also opens for a player who hasn't signed up. `requestSign`
   * relies on this: it sends players with incomplete teams here.
   */
  openSelectHero(): void {
    const { ModelCampArena } = DI.ModelMgr;
    if (!ModelCampArena.getIsOpenToday()) {
      DI.showTipFW('活动未开启');
    } else if (ModelCampArena.getCurRaceType() === ContestKind.supreme && !ModelCampArena.getSignState()) {
      DI.showTipFW('没有晋级至尊赛，无法调整布阵');
    } else {
      this.campArenaSelectHero.load();
    }
  }

  // ---- Contest

  openRaceInfo(): void {
    this.callLogin(async () => {
      const { ModelCampArena } = DI.ModelMgr;
      // The order matters: the request stores the list of matches that the check for an empty list
      // reads below. A refused request ends here without a tip from this method.
      if (!(await ModelCampArena.requestRaceInfo())) return;
      if (!ModelCampArena.getSignState()) DI.showTipFW('没有报名，无法查看');
      else if (!ModelCampArena.getTlCmdSportsBattlePlayer().length) DI.showTipFW('预赛尚未开启，无法查看');
      else this.campArenaRaceInfo.load();
    });
  }

  openBattleInfo(): void {
    this.callLogin(() => {
      // The group results open once the stage `groupStart` is over. While it is coming or running,
      // the player gets the tip.
      if (DI.ModelMgr.ModelCampArena.getRaceTimeData('groupStart').state === StageState.over) {
        this.campArenaBattleInfo.load();
      } else {
        DI.showTipFW('预赛尚未结束，无法查看');
      }
    });
  }

  openGuess(): void {
    if (DI.ModelMgr.ModelCampArena.getIsOpenToday()) this.callLogin(() => this.campArenaGuess.load());
    else DI.showTipFW('活动未开启');
  }

  /** @param duel - match whose battles are listed */
  openRecordList(duel: CmdSportsBattlePlayer): void {
    this.campArenaRecordList.load(duel);
  }

  closeRaceInfo(): void {
    closeIfOpen(this.campArenaRaceInfo);
  }

  closeBattleInfo(): void {
    closeIfOpen(this.campArenaBattleInfo);
  }

  // ---- Champions and rankings

  openWinner(): void {
    this.campArenaWinner.load();
  }

  openWinnerList(): void {
    this.campArenaWinnerList.load();
  }

  openRank(): void {
    // A `getCurTypeId()` of 0 or undefined counts as having no ranking, and no connection is made
    // then.
    if (DI.ModelMgr.ModelCampArena.getCurTypeId()) this.callLogin(() => this.campArenaRank.load());
    else DI.showTipFW('暂无排行');
  }

  openRankInfo(player: CmdSportsPlayer): void {
    this.campArenaRankInfo.load(player);
  }

  openRankReward(): void {
    this.campArenaRankReward.load();
  }

  /** Connects to the group of servers and calls back, unless the player has left the arena by then. */
  callLogin(callback: () => void, group = ServerGroupType.sports): void {
    // Remembers whether the main screen was loaded when the connection was requested. If it was
    // and has gone by the time of the answer, the callback is dropped, so no screen pops up over
    // another part of the game. If it wasn't loaded, for example because the call came from
    // elsewhere, the callback runs regardless.
    const { isLoad: wasHere } = this.campArenaMain;
    void DI.ModelMgr.ModelServer.checkAcross(() => {
      if (!wasHere || this.campArenaMain.isLoad) callback();
    }, group);
  }
}

DI.CtrlMgr.initCtrl(CtrlCampArena);

/**
 * Adds the controller's key for the type checker, so that `DI.CtrlMgr.CtrlCampArena` has a type.
 * It creates nothing at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCampArena: CtrlCampArena;
  }
}
