import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { ThreeWarMain } from './three-war-main';

/** The way to the four side fronts. */
export class CtrlThreeWar extends CtrlBehavior {
  declare static readonly instance: CtrlThreeWar;

  readonly ThreeWarMain = this.createUI(ThreeWarMain);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlThreeWar: CtrlThreeWar;
  }
}
