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
 * The workshop.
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

  /** Lets the player choose three beads. The callback gets them in the order of their places. */
  openJewelChoose(params: ChooseJewelParams): void {
    this.beadChoice.load(params);
  }

  /** Asks whether all beads that can be are to become better ones. */
  openJewelOneKeyCompound(callback: () => void): void {
    this.oneKeyCompound.load(callback);
  }

  /** Lets the player choose what a rune is to have that he gets for an item. */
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
