import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ExtraVip } from './extra-vip';
import { SVip } from './svip';
import { editions } from './vip-editions';
import { VipMain, type VipPage } from './vip-main';

/** Controller of the VIP levels, and of the services for players who have paid much. */
export class CtrlVip extends CtrlBehavior {
  declare static readonly instance: CtrlVip;

  private vip: VipMain | undefined;

  /** Opens a page: 0 for privileges, 1 for top-ups, 2 for vouchers. If the screen is open, switches to it. */
  openVip(page: VipPage): void {
    this.vip ??= this.createUI(editions[DI.ModelMgr.ModelPublicData.vestCode] ?? VipMain);
    this.vip.load(page);
    this.vip.changePageView(page);
  }

  closeVip(): void {
    if (this.vip?.isLoad) this.vip.unload();
  }

  openExtraVip(): void {
    this.createUI(ExtraVip).load();
  }

  openLayerSVIP(): void {
    this.createUI(SVip).load();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlVip: CtrlVip;
  }
}
