import { DI } from '#app/controller/di';
import { SmallGameController } from '#app/game/small-game/small-game-controller';
import { DefendZombie } from './defend-zombie';
import { DefendZombieResultFail, DefendZombieResultWin } from './results';

/** An arena into which swarms of shamblers come. */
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
