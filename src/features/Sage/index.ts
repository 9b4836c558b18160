import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SageShopPurchase } from './sage-shop-purchase';

/** The sage hall, and the window in which all shops sell. */
export class CtrlSage extends CtrlBehavior {
  static override __cname = 'CtrlSage';
  declare static readonly instance: CtrlSage;

  override readonly toCome = [
    'SageMain',
    'SageNotice',
    'SageShop',
    'SageSummonRecord',
    'SageRewardPreview',
  ] as const;

  readonly SageShopPurchase = this.createUI(SageShopPurchase);
}

DI.CtrlMgr.initCtrl(CtrlSage);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSage: CtrlSage;
  }
}
