import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { ServerGroupType } from '#app/enum/server-group';
import { enterContest } from '#app/game/contest/enter-contest';
import { isTooLate } from './closing-time';
import { PeakDuelMain, type RacePage } from './peak-duel-main';
import { PeakDuelMatching } from './peak-duel-matching';

/** Peak duel: one-on-one battles against players of all servers. */
export class CtrlPeakDuel extends CtrlBehavior {
  declare static readonly instance: CtrlPeakDuel;

  readonly peakDuelMain = this.createUI(PeakDuelMain);
  readonly peakDuelMatching = this.createUI(PeakDuelMatching);

  /** Opens the duel. Returns false, after a tip with the reason, if the player can't enter. */
  async openLayerPeakDuelMain(page: RacePage = 0): Promise<boolean> {
    if (!DI.ModelMgr.ModelPeakDuel.funcOpen && !isTooLate()) {
      DI.showTipFW('巅峰对决未开放');
      return false;
    }
    return enterContest(eCARD_FUNCTION_TYPE.PeakDuel, page);
  }

  /** Shows a race after the player has joined the server group, and resumes his running battle. */
  showRace(page: RacePage): void {
    this.peakDuelMain.load(page);
    const { peakDuelNormal, peakDuelPeak } = enumBattleType;
    DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatPeakDuel(page ? peakDuelPeak : peakDuelNormal);
  }

  openLayerPeakDuelMatching(): void {
    this.peakDuelMatching.load();
  }

  /** Joins a server group, then calls back. */
  callLogin(callback: () => void, group: ServerGroupType): void {
    void DI.ModelMgr.ModelServer.checkAcross(callback, group);
  }
}

DI.CtrlMgr.initCtrl(CtrlPeakDuel);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPeakDuel: CtrlPeakDuel;
  }
}
