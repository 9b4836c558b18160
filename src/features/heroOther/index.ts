import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { TacticalChange } from './tactical-change';
import { TacticalUp } from './tactical-up';

/** Controller of the arrays (战阵) in which teams stand. */
export class CtrlHeroOther extends CtrlBehavior {
  declare static readonly instance: CtrlHeroOther;

  private readonly tacticalUp = this.createUI(TacticalUp);
  private readonly tacticalChange = this.createUI(TacticalChange);

  openTacticalUp(): void {
    this.tacticalUp.load();
  }

  /** Opens the choice of an array for a team. */
  openTacticalChange(teamRefId: number): void {
    this.tacticalChange.load(teamRefId);
  }
}

DI.CtrlMgr.initCtrl(CtrlHeroOther);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHeroOther: CtrlHeroOther;
  }
}
