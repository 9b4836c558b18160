/*
 * Registers the controller of the arena, with its main screen and both result screens, as soon as
 * the module is imported. The declaration at the end makes it known to the type checker as
 * `DI.CtrlMgr.CtrlDefendZombie`.
 */
import { DI } from '#app/controller/di';
import { SmallGameController } from '#app/game/small-game/small-game-controller';
import { DefendZombie } from './defend-zombie';
import { DefendZombieResultFail, DefendZombieResultWin } from './results';

/** Controller of the arena game (抵御丧尸), in which the hero fights waves of zombies. */
export class CtrlDefendZombie extends SmallGameController {
  declare static readonly instance: CtrlDefendZombie;

  readonly main = this.createUI(DefendZombie);
  readonly DefendZombieResultWin = this.createUI(DefendZombieResultWin);
  readonly DefendZombieResultFail = this.createUI(DefendZombieResultFail);
}

DI.CtrlMgr.initCtrl(CtrlDefendZombie);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlDefendZombie: CtrlDefendZombie;
  }
}
