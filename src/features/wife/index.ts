/*
 * Creates the screens of the pavilion and offers methods that open them, so that callers need only
 * DI.CtrlMgr.CtrlWife and not the screen classes. Each method hands its parameters to the load
 * call of one screen. Importing the module registers the controller.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { WifeSelect, type WifeSelectParams } from './team/wife-select';
import type { TrainingParams } from './training/training';
import { WifeTrainCXSubPanel } from './training/wife-train-cx';
import { WifeTrainJNSubPanel } from './training/wife-train-jn';
import { WifeTrainSCSubPanel } from './training/wife-train-sc';
import { wifeTrainType } from './training/wife-train-type';
import { WifeTrainYHSubPanel } from './training/wife-train-yh';
import { WifeInfoMain, type WifeInfoParams } from './wife-info-main';
import { WifeMain, wifeTabType } from './wife-main';
import { WifeReset } from './wife-reset';

/** Screens of the beauties' pavilion. */
export class CtrlWife extends CtrlBehavior {
  declare static readonly instance: CtrlWife;

  readonly WifeMain = this.createUI(WifeMain);
  readonly WifeInfoMain = this.createUI(WifeInfoMain);
  readonly WifeReset = this.createUI(WifeReset);
  readonly WifeSelect = this.createUI(WifeSelect);
  /**
   * Keyed by training type, so that openWifeSubPanel can pick the panel without a switch. A new
   * type needs an entry here.
   */
  private readonly trainings = {
    [wifeTrainType.cx]: this.createUI(WifeTrainCXSubPanel),
    [wifeTrainType.sc]: this.createUI(WifeTrainSCSubPanel),
    [wifeTrainType.yh]: this.createUI(WifeTrainYHSubPanel),
    [wifeTrainType.jn]: this.createUI(WifeTrainJNSubPanel),
  };

  /** @param tab - the player's own beauties by default */
  openMainPanel(tab?: wifeTabType | null): void {
    // Null and undefined both lead to the default, while a tab whose value is 0 would be kept.
    this.WifeMain.load(tab ?? wifeTabType.myWife);
  }

  closeMainPanel(): void {
    this.WifeMain.unload();
  }

  openInfoMain(params: WifeInfoParams): void {
    this.WifeInfoMain.load(params);
  }

  openWifeSubPanel(type: wifeTrainType, params: TrainingParams): void {
    this.trainings[type].load(params);
  }

  openReset(refId: number): void {
    this.WifeReset.load(refId);
  }

  openSelect(params: WifeSelectParams): void {
    this.WifeSelect.load(params);
  }
}

// Runs on import; the controller is not registered until this module has been loaded.
DI.CtrlMgr.initCtrl(CtrlWife);

/**
 * Adds the controller to the type of DI.CtrlMgr; this has no effect at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlWife: CtrlWife;
  }
}
