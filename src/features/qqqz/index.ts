import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { QQQZMain } from './qqqz-main';

/** Seven captures: a weekly hunt for the king of the south. */
export class CtrlQQQZ extends CtrlBehavior {
  declare static readonly instance: CtrlQQQZ;

  readonly _QQQZMain = this.createUI(QQQZMain);

  /** Resumes a running battle, or else opens the main screen. */
  showQQQZMain(): void {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    if (!battleMgr.checkIsCombatByType(enumBattleType.qiqinqizongBoss, true)) this._QQQZMain.load();
  }
}

DI.CtrlMgr.initCtrl(CtrlQQQZ);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlQQQZ: CtrlQQQZ;
  }
}
