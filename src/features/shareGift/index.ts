/*
 * Creates the share gift's controller when imported and declares it on `Controllers`, so that
 * `DI.CtrlMgr` offers it with its type.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ShareGift } from './share-gift';

/** Daily gift for sharing the game. */
export class CtrlShareGift extends CtrlBehavior {
  declare static readonly instance: CtrlShareGift;

  readonly main = this.createUI(ShareGift);
}

DI.CtrlMgr.initCtrl(CtrlShareGift);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlShareGift: CtrlShareGift;
  }
}
