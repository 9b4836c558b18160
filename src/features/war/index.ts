import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { ServerGroupType } from '#app/enum/server-group';
import { enterContest } from '#app/game/contest/enter-contest';
import { SkyBattleMain } from './sky-battle-main';
import { SkyRankMain } from './sky-rank-main';
import { SkyRankSub } from './sky-rank-sub';
import { SkyRecord } from './sky-record';
import { WarMain } from './war-main';

/** Hub of all contests between servers, and the sky ladder. */
export class CtrlWar extends CtrlBehavior {
  declare static readonly instance: CtrlWar;

  readonly warMain = this.createUI(WarMain);
  readonly skyRankMain = this.createUI(SkyRankMain);
  readonly skyRankSub = this.createUI(SkyRankSub);
  readonly skyRecord = this.createUI(SkyRecord);
  readonly skyBattleMain = this.createUI(SkyBattleMain);

  // ---- Contests, see `enterContest`. Each method returns whether the contest has opened.

  async openSkyRank(): Promise<boolean> {
    return this.skyRankMain.isLoad || enterContest(eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI);
  }

  /** @param parameter - passed to the silk road's main screen */
  openSilk(parameter = false): Promise<boolean> {
    return enterContest(eCARD_FUNCTION_TYPE.silkroad, parameter);
  }

  openMine(): Promise<boolean> {
    return enterContest(eCARD_FUNCTION_TYPE.baoshikuangchang);
  }

  openThreeVThree(): Promise<boolean> {
    return enterContest(eCARD_FUNCTION_TYPE.threeVThree);
  }

  /** Joins a server group, then calls back. */
  callLogin(callback: () => void, group: ServerGroupType): void {
    void DI.ModelMgr.ModelServer.checkAcross(callback, group);
  }
}

DI.CtrlMgr.initCtrl(CtrlWar);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlWar: CtrlWar;
  }
}
