/*
 * Sets up the controller for the saints' screens as soon as the module is imported. Each of its
 * methods opens one dialog by loading a proxy with an id, while the main page is only exposed as a
 * tab class.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { GodPowerExchange } from './god-power-exchange';
import { ResetPray, ResetSublimation } from './saint-reset';
import { SaintUpPreview } from './saint-up-preview';
import { HeroSaintLevel } from './tab-hero-saint-level';

/** Saints of the camps. Their page is a tab in the heroes' hub. */
export class CtrlSaintLevel extends CtrlBehavior {
  declare static readonly instance: CtrlSaintLevel;

  /** The hub adds this tab. */
  readonly tab = HeroSaintLevel;

  /**
   * The proxies are created once with the controller; a later `load` passes the id, so one proxy
   * serves every saint.
   */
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

  /** Previews the attributes from sublimation. */
  showSaintUpPreview(camp: number): void {
    this.upPreview.load(camp);
  }
}

DI.CtrlMgr.initCtrl(CtrlSaintLevel);

/**
 * Gives `DI.CtrlMgr.CtrlSaintLevel` its type. It has no effect at run time, so it must match the
 * class registered above.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSaintLevel: CtrlSaintLevel;
  }
}
