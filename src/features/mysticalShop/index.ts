/*
 * Creates the three screens of the shop as fields of one controller. Importing the module is
 * enough to register it with `CtrlMgr`, and the declaration at the end makes it known to the type
 * checker.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { MysticalShop } from './mystical-shop';
import { MysticalShopAutoChoose } from './mystical-shop-auto-choose';
import { MysticalShopRecord } from './mystical-shop-record';

export class CtrlMysticalShop extends CtrlBehavior {
  declare static readonly instance: CtrlMysticalShop;

  readonly MysticalShop = this.createUI(MysticalShop);
  readonly MysticalShopAutoChoose = this.createUI(MysticalShopAutoChoose);
  readonly MysticalShopRecord = this.createUI(MysticalShopRecord);
}

DI.CtrlMgr.initCtrl(CtrlMysticalShop);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMysticalShop: CtrlMysticalShop;
  }
}
