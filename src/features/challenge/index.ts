import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { BossServerMain } from './boss/boss-server-main';
import { BossServerRank } from './boss/boss-server-rank';
import { BossServerReport } from './boss/boss-server-report';
import { CulminationInfo } from './culmination/culmination-info';
import { CulminationMain } from './culmination/culmination-main';

/** Controller of the server boss and the pinnacle tournament, in which players of several servers meet. */
export class CtrlChallenge extends CtrlBehavior {
  declare static readonly instance: CtrlChallenge;

  readonly bossServerMain = this.createUI(BossServerMain);
  readonly bossServerRank = this.createUI(BossServerRank);
  readonly bossServerReport = this.createUI(BossServerReport);
  readonly culminationMain = this.createUI(CulminationMain);
  readonly culminationInfo = this.createUI(CulminationInfo);

  openBossServerMain(): void {
    this.bossServerMain.load();
  }

  openBossServerRank(): void {
    this.bossServerRank.load();
  }

  openCulminationMain(): void {
    this.culminationMain.load();
  }

  /**
   * @param refId - seat in the pinnacle tournament
   * @param endTime - when the player can challenge again, in seconds
   */
  openCulminationInfo(refId: number, endTime: number): void {
    this.culminationInfo.load({ refId, endTime });
  }
}

DI.CtrlMgr.initCtrl(CtrlChallenge);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlChallenge: CtrlChallenge;
  }
}
