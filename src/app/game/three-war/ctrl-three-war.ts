import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { ThreeWarMain } from './three-war-main';

/** Controller of the hall with the four side campaigns. */
export class CtrlThreeWar extends CtrlBehavior {
  declare static readonly instance: CtrlThreeWar;

  readonly ThreeWarMain = this.createUI(ThreeWarMain);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlThreeWar: CtrlThreeWar;
  }
}
