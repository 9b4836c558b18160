import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { JewelExplore } from './explore/explore';
import { JewelFourGuard } from './guard/four-guard';

/**
 * Opens the screens about precious beads.
 *
 * ```ts
 * DI.CtrlMgr.getCtrlJewel(jewel => jewel.openLayerJewelExplore());
 * ```
 */
export class CtrlJewel extends CtrlBehavior {
  declare static readonly instance: CtrlJewel;

  readonly JewelExplore = this.createUI(JewelExplore);
  readonly JewelFourGuard = this.createUI(JewelFourGuard);

  /** Where beads are found. A player who is not that far yet reads what it takes. */
  openLayerJewelExplore(): void {
    if (DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.sixiangbaozhu)) this.JewelExplore.load();
  }

  /** The beads of a hero. Whoever opens it knows that he can have some. */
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
