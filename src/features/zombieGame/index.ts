/*
 * Joins the game window and its two result windows in one controller, and registers it on import.
 */
import { DI } from '#app/controller/di';
import { SmallGameController } from '#app/game/small-game/small-game-controller';
import { ZombieGameResultFail, ZombieGameResultWin } from './results';
import { ZombieGame } from './zombie-game';

/** Minigame: run over a bridge and shoot zombies. */
export class CtrlZombieGame extends SmallGameController {
  /**
   * `declare` only narrows the type; a real static field would start as undefined and hide an
   * inherited value.
   */
  declare static readonly instance: CtrlZombieGame;

  readonly main = this.createUI(ZombieGame);
  readonly ZombieGameResultWin = this.createUI(ZombieGameResultWin);
  readonly ZombieGameResultFail = this.createUI(ZombieGameResultFail);
}

DI.CtrlMgr.initCtrl(CtrlZombieGame);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlZombieGame: CtrlZombieGame;
  }
}
