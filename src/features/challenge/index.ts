import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { CulminationInfo } from './culmination/culmination-info';
import { CulminationMain } from './culmination/culmination-main';

/** What players of several servers challenge together. */
export class CtrlChallenge extends CtrlBehavior {
  static override __cname = 'CtrlChallenge';
  declare static readonly instance: CtrlChallenge;

  readonly culminationMain = this.createUI(CulminationMain);
  readonly culminationInfo = this.createUI(CulminationInfo);

  openCulminationMain(): void {
    this.culminationMain.load();
  }

  /**
   * @param refId - a seat on the peak
   * @param endTime - when the player can challenge somebody again, in seconds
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
