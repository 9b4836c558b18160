import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { MayDayMain } from './main';
import { MayDayAttendLuck } from './tickets';

/** The May Day event. */
export class CtrlMayDay extends CtrlBehavior {
  declare static readonly instance: CtrlMayDay;

  readonly main = this.createUI(MayDayMain);

  openMain(): void {
    this.main.load();
  }

  /** @param left - tickets that the player can still use today */
  showAttendLuck(left: number): void {
    this.createUI(MayDayAttendLuck).load(left);
  }
}

DI.CtrlMgr.initCtrl(CtrlMayDay);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMayDay: CtrlMayDay;
  }
}
