/*
 * Gives other code one controller through which the event's screens are opened and closed. The
 * main screen is created with the controller and kept in a field, as the entry loads it directly;
 * the others are requested from `createUI` when they are opened.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { SoulRecruitBox } from './box';
import { SoulRecruitBuyScore } from './buy-score';
import { SoulRecruitMain } from './main';
import { SoulRecruitChangeRecharge } from './packs';
import { SoulRecruitLotteryShow } from './prizes';

/** Soul recruitment event. */
export class CtrlSoulRecruit extends CtrlBehavior {
  declare static readonly instance: CtrlSoulRecruit;

  readonly main = this.createUI(SoulRecruitMain);

  closeAllLayer(): void {
    this.closeScreens();
  }

  /** Opens the packs with the exchange's currency. */
  showShopLayer(): void {
    this.createUI(SoulRecruitChangeRecharge).load();
  }

  showLotteryReward(): void {
    this.createUI(SoulRecruitLotteryShow).load();
  }

  /** @param points - maximum amount */
  buyScore(points: number): void {
    this.createUI(SoulRecruitBuyScore).load(points);
  }

  showBoxLayer(reward: readonly Goods[]): void {
    this.createUI(SoulRecruitBox).load(reward);
  }
}

// Runs on import, so `DI.CtrlMgr.CtrlSoulRecruit` may be used only after this module has been
// loaded.
DI.CtrlMgr.initCtrl(CtrlSoulRecruit);

/**
 * Adds the controller's type to `DI.CtrlMgr`; it has no effect at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSoulRecruit: CtrlSoulRecruit;
  }
}
