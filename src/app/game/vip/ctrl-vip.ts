import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ExtraVip } from './extra-vip';
import { SVip } from './svip';
import { editions } from './vip-editions';
import { VipMain, type VipPage } from './vip-main';

/** What players who pay are given: the ladder of VIP levels, and the services for the best customers. */
export class CtrlVip extends CtrlBehavior {
  declare static readonly instance: CtrlVip;

  private vip: VipMain | undefined;

  /** Page 0 holds the privileges, 1 the charges and 2 the vouchers. An open screen turns to that page. */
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
