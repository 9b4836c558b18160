/*
 * Creates the five screens of the lucky star wheel and registers their controller when the module
 * is loaded. Other code reaches the screens through the fields of the controller.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { LuckSelectReward } from './choice';
import { LuckStarGift } from './gifts';
import { LuckStarRewardGet } from './prize';
import { LuckStarTips } from './reset-question';
import { LuckStarMian } from './wheel';

/** Lucky star wheel. */
export class CtrlLuckStar extends CtrlBehavior {
  declare static readonly instance: CtrlLuckStar;

  readonly luckStarMian = this.createUI(LuckStarMian);
  readonly luckStarGift = this.createUI(LuckStarGift);
  readonly luckSelectReward = this.createUI(LuckSelectReward);
  readonly luckStarRewardGet = this.createUI(LuckStarRewardGet);
  readonly luckStarTips = this.createUI(LuckStarTips);

  override async exit(): Promise<void> {
    await super.exit();
    // The flag sits on the proxy, which the controller keeps, so it would outlast the exit if it
    // were not cleared here.
    this.luckStarTips.isNoShow = false;
  }
}

DI.CtrlMgr.initCtrl(CtrlLuckStar);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLuckStar: CtrlLuckStar;
  }
}
