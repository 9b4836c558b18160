/*
 * Registers the hall's controller with `DI.CtrlMgr` as a side effect of importing this bundle.
 * Each `createUI` field holds the proxy through which other code loads and unloads one window. The
 * module declaration at the end adds the controller to the types of the controller manager, so
 * callers can reach it by name.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SageMain } from './sage-main';
import { SageNotice } from './sage-notice';
import { SageRewardPreview } from './sage-reward-preview';
import { SageShop } from './sage-shop';
import { SageShopPurchase } from './sage-shop-purchase';
import { SageSummonRecord } from './sage-summon-record';

/** Controller of the sage hall, and of the purchase window that all shops use. */
export class CtrlSage extends CtrlBehavior {
  declare static readonly instance: CtrlSage;

  readonly SageMain = this.createUI(SageMain);
  readonly SageNotice = this.createUI(SageNotice);
  readonly SageShop = this.createUI(SageShop);
  readonly SageShopPurchase = this.createUI(SageShopPurchase);
  readonly SageSummonRecord = this.createUI(SageSummonRecord);
  readonly SageRewardPreview = this.createUI(SageRewardPreview);
}

DI.CtrlMgr.initCtrl(CtrlSage);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSage: CtrlSage;
  }
}
