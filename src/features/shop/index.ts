import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { ShopPage2 } from '#app/enum/shop';
import { CheapGift } from './cheap-gift';
import { PayShop } from './pay-shop';
import { ShopMain } from './shop-main';

/** The street of shops, the shop for money, and the daily offers. */
export class CtrlShop extends CtrlBehavior {
  declare static readonly instance: CtrlShop;

  readonly ShopMain = this.createUI(ShopMain);
  readonly PayShop = this.createUI(PayShop);
  readonly CheapGift = this.createUI(CheapGift);

  /** @param toPage - shop to open first */
  showLayerShopMain(toPage?: ShopPage2): void {
    this.ShopMain.load({ toPage });
  }

  showLayerPayShop(): void {
    this.PayShop.load();
  }

  showLayerCheapGift(): void {
    this.CheapGift.load();
  }
}

DI.CtrlMgr.initCtrl(CtrlShop);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlShop: CtrlShop;
  }
}
