import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { type ChooseGemParams, ComposeChooseGem } from './compose-choose-gem';
import { ComposeMain } from './compose-main';
import { GemOrderLevelUp } from './gem-order-level-up';
import { type ChoosePurpose, DecorationtSelect } from './ornaments/decorationt-select';

/**
 * The workshop.
 *
 * ```ts
 * DI.CtrlMgr.getCtrlCompose(({ ComposeMain }) => ComposeMain.load([4, ornament.uniqueId]));
 * ```
 */
export class CtrlCompose extends CtrlBehavior {
  static override __cname = 'CtrlCompose';
  declare static readonly instance: CtrlCompose;

  readonly ComposeMain = this.createUI(ComposeMain);
  private readonly chooseGem = this.createUI(ComposeChooseGem);
  private readonly gemOrderLevelUp = this.createUI(GemOrderLevelUp);
  private readonly chooseDecoration = this.createUI(DecorationtSelect);

  openChooseGem(params: ChooseGemParams): void {
    this.chooseGem.load(params);
  }

  openGemOrderLevelUp(): void {
    this.gemOrderLevelUp.load();
  }

  openChooseDecoration(purpose: ChoosePurpose): void {
    this.chooseDecoration.load(purpose);
  }

  closeChooseDecoration(): void {
    this.chooseDecoration.unload();
  }
}

DI.CtrlMgr.initCtrl(CtrlCompose);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCompose: CtrlCompose;
  }
}
