/*
 * Creates the screens of the treasure hunt and keeps them as fields of a controller of their own.
 * Importing the module is enough to register the controller with CtrlMgr, and the declaration at
 * the end adds it to the typed list of controllers.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { QianKunPocketCostTips } from './cost-question';
import { QianKunPocketShop } from './exchange';
import { QianKunPocketRewardGet } from './finds';
import { QianKunPocketGift } from './gifts';
import { qianKunPocketMian } from './hunt';
import { QianKunPocketReward } from './prize-pool';
import { QianKunPocketRecord } from './records';

/** Treasure hunt (乾坤探宝). */
export class CtrlQianKunPocket extends CtrlBehavior {
  /**
   * `declare` gives only the type and creates no field, so the value has to be set from elsewhere.
   */
  declare static readonly instance: CtrlQianKunPocket;

  readonly qianKunPocket = this.createUI(qianKunPocketMian);
  readonly qianKunPocketRecord = this.createUI(QianKunPocketRecord);
  readonly qianKunPocketReward = this.createUI(QianKunPocketReward);
  readonly qianKunPocketShop = this.createUI(QianKunPocketShop);
  readonly qianKunPocketGift = this.createUI(QianKunPocketGift);
  readonly qianKunPocketRewardGet = this.createUI(QianKunPocketRewardGet);
  readonly qianKunPocketCostTips = this.createUI(QianKunPocketCostTips);

  override async exit(): Promise<void> {
    await super.exit();
    // The question is a field of the controller and outlives `exit`, so `isNoShow` would otherwise
    // stay set for the next use.
    this.qianKunPocketCostTips.isNoShow = false;
  }
}

DI.CtrlMgr.initCtrl(CtrlQianKunPocket);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlQianKunPocket: CtrlQianKunPocket;
  }
}
