import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { QQQZMain } from './qqqz-main';

/** The hunt for the king of the south, who is caught and let go seven times. */
export class CtrlQQQZ extends CtrlBehavior {
  declare static readonly instance: CtrlQQQZ;

  readonly _QQQZMain = this.createUI(QQQZMain);

  /** Back into the battle that still runs, or else to the king's camp. */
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
