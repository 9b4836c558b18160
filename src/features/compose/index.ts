import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { type ChooseJewelParams, ComposeChooseJewel } from './beads/choose-jewel';
import { OneKeyCompoundJewel } from './beads/one-key-compound';
import { ComposeMain } from './compose-main';
import { type ChooseGemParams, ComposeChooseGem } from './gems/compose-choose-gem';
import { GemOrderLevelUp } from './gems/gem-order-level-up';
import { type ChoosePurpose, DecorationtSelect } from './ornaments/decorationt-select';
import { RuneSelect } from './runes/rune-select';

/**
 * Controller of the workshop:
 *
 * ```ts
 * DI.CtrlMgr.getCtrlCompose(({ ComposeMain }) => ComposeMain.load([4, ornament.uniqueId]));
 * ```
 */
export class CtrlCompose extends CtrlBehavior {
  declare static readonly instance: CtrlCompose;

  readonly ComposeMain = this.createUI(ComposeMain);
  private readonly chooseGem = this.createUI(ComposeChooseGem);
  private readonly gemOrderLevelUp = this.createUI(GemOrderLevelUp);
  private readonly ornamentChoice = this.createUI(DecorationtSelect);
  private readonly beadChoice = this.createUI(ComposeChooseJewel);
  private readonly oneKeyCompound = this.createUI(OneKeyCompoundJewel);
  private readonly runeSelect = this.createUI(RuneSelect);

  openChooseGem(params: ChooseGemParams): void {
    this.chooseGem.load(params);
  }

  openGemOrderLevelUp(): void {
    this.gemOrderLevelUp.load();
  }

  openChooseDecoration(purpose: ChoosePurpose): void {
    this.ornamentChoice.load(purpose);
  }

  closeChooseDecoration(): void {
    this.ornamentChoice.unload();
  }

  /** Lets the player select three beads. The callback receives them in the order of the slots. */
  openJewelChoose(params: ChooseJewelParams): void {
    this.beadChoice.load(params);
  }

  /** Asks whether to combine all beads that can be combined. */
  openJewelOneKeyCompound(callback: () => void): void {
    this.oneKeyCompound.load(callback);
  }

  /** Lets the player select the attributes and skills of a rune that an item gives. */
  openRuneSelect(itemRefId: number, runeRefId: number): void {
    this.runeSelect.load({ itemRefId, runeRefId });
  }
}

DI.CtrlMgr.initCtrl(CtrlCompose);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCompose: CtrlCompose;
  }
}
