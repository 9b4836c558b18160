import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { ItemAction } from './amount-panel';
import { ItemCompose, ItemConvert, ItemSell, ItemUse } from './item-amounts';
import { ItemFrom } from './item-from';
import { ItemInfo, type TipItem } from './item-info';
import { ItemsGiftBag1, ItemsGiftBag2 } from './items-gift-bag';
import { BagMain } from './main/bag-main';

/**
 * Shows what goods are, where they come from and what can be done with them.
 *
 * ```ts
 * const { CtrlBag } = DI.CtrlMgr;
 * CtrlBag.showItmeTipsByState({ resId: refId, num: 5 }, '简略');
 * CtrlBag.showItemFrom(refId);
 * ```
 */
export class CtrlBag extends CtrlBehavior {
  declare static readonly instance: CtrlBag;

  /** The bag. `load` takes the page to begin with: `{ tab: '宝石' }`. */
  readonly BagMain = this.createUI(BagMain);

  private readonly itemInfo = this.createUI(ItemInfo);
  private readonly itemFrom = this.createUI(ItemFrom);
  readonly ItemUse = this.createUI(ItemUse);
  readonly ItemSell = this.createUI(ItemSell);
  readonly ItemConvert = this.createUI(ItemConvert);
  readonly ItemCompose = this.createUI(ItemCompose);
  readonly ItemsGiftBag1 = this.createUI(ItemsGiftBag1);
  readonly ItemsGiftBag2 = this.createUI(ItemsGiftBag2);

  /** Opens the bag. False when it was open already. */
  clickBag(): boolean {
    if (this.BagMain.isLoad) return false;
    this.BagMain.load();
    return this.BagMain.isLoad;
  }

  // ---- What goods are, and where they come from

  /** @param state - what can be done with them, as a page of the tips: '简略' wherever they are only shown */
  showItmeTipsByState(cmdItem: TipItem, state?: string): void {
    this.itemInfo.load({ cmdItem, state });
  }

  hideTiemTips(): void {
    closeIfOpen(this.itemInfo);
  }

  showItemFrom(id: number): void {
    this.itemFrom.load({ id });
  }

  hideItemFrom(): void {
    closeIfOpen(this.itemFrom);
  }

  // ---- What can be done with goods. The number is how many of them at most.

  showPanelItemUse(cmdItem: ItemAction): void {
    this.ItemUse.load({ cmdItem });
  }

  showPanelItemSell(cmdItem: ItemAction): void {
    this.ItemSell.load({ cmdItem });
  }

  hidePanelItemSell(): void {
    closeIfOpen(this.ItemSell);
  }

  showPanelItemConvert(cmdItem: ItemAction): void {
    this.ItemConvert.load({ cmdItem });
  }

  showPanelItemCompose(cmdItem: ItemAction): void {
    this.ItemCompose.load({ cmdItem });
  }

  hidePanelItemCompose(): void {
    closeIfOpen(this.ItemCompose);
  }

  /** Lets the player choose what he takes from packs. With a number of 0 he only sees what they hold. */
  showPanelItemsGiftBag1(cmdItem: ItemAction): void {
    this.ItemsGiftBag1.load({ cmdItem });
  }

  showPanelItemsGiftBag2(cmdItem: ItemAction): void {
    this.ItemsGiftBag2.load({ cmdItem });
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlBag: CtrlBag;
  }
}
