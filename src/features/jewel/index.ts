import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { JewelExplore } from './explore/explore';
import { JewelFourGuard } from './guard/four-guard';

/**
 * Controller of the screens for precious beads.
 *
 * ```ts
 * DI.CtrlMgr.getCtrlJewel(jewel => jewel.openLayerJewelExplore());
 * ```
 */
export class CtrlJewel extends CtrlBehavior {
  declare static readonly instance: CtrlJewel;

  readonly JewelExplore = this.createUI(JewelExplore);
  readonly JewelFourGuard = this.createUI(JewelFourGuard);

  /** Opens the screen where beads are found. If it is locked, shows the player why. */
  openLayerJewelExplore(): void {
    if (DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.sixiangbaozhu)) this.JewelExplore.load();
  }

  /** Opens the beads of a hero. The caller has to check that the hero can have some. */
  openLayerJewelHero(monsterUniqueId: Int64): void {
    this.JewelFourGuard.load(monsterUniqueId);
  }
}

DI.CtrlMgr.initCtrl(CtrlJewel);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlJewel: CtrlJewel;
  }
}
