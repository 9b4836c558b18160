import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { GodPowerExchange } from './god-power-exchange';
import { ResetPray, ResetSublimation } from './saint-reset';
import { SaintUpPreview } from './saint-up-preview';
import { HeroSaintLevel } from './tab-hero-saint-level';

/** The saints of the camps. Their page is a tab of the heroes' hub. */
export class CtrlSaintLevel extends CtrlBehavior {
  declare static readonly instance: CtrlSaintLevel;

  /** The tab, for the hub to add. */
  readonly tab = HeroSaintLevel;

  private readonly resetPray = this.createUI(ResetPray);
  private readonly resetSublimation = this.createUI(ResetSublimation);
  private readonly godPowerExchange = this.createUI(GodPowerExchange);
  private readonly upPreview = this.createUI(SaintUpPreview);

  showLayerResetPray(refId: number): void {
    this.resetPray.load(refId);
  }

  showLayerResetSublimation(refId: number): void {
    this.resetSublimation.load(refId);
  }

  showLayerGodPowerExchange(refId: number): void {
    this.godPowerExchange.load(refId);
  }

  /** Tells what sublimation is going to give. */
  showSaintUpPreview(camp: number): void {
    this.upPreview.load(camp);
  }
}

DI.CtrlMgr.initCtrl(CtrlSaintLevel);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSaintLevel: CtrlSaintLevel;
  }
}
