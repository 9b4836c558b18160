import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { ItemAction } from './amount-panel';
import { ItemCompose, ItemConvert, ItemSell, ItemUse } from './item-amounts';
import { ItemFrom } from './item-from';
import { ItemInfo, type TipItem } from './item-info';
import { ItemsGiftBag1, ItemsGiftBag2 } from './items-gift-bag';
import { BagMain } from './main/bag-main';

/**
 * Controller of the bag: the bag's screen, item tips, sources of goods, and popups to use, sell or compose them.
 *
 * ```ts
 * const { CtrlBag } = DI.CtrlMgr;
 * CtrlBag.showItmeTipsByState({ resId: refId, num: 5 }, '简略');
 * CtrlBag.showItemFrom(refId);
 * ```
 */
export class CtrlBag extends CtrlBehavior {
  declare static readonly instance: CtrlBag;

  /** The bag's screen. `load({ tab: '宝石' })` opens it on that page. */
  readonly BagMain = this.createUI(BagMain);

  private readonly itemInfo = this.createUI(ItemInfo);
  private readonly itemFrom = this.createUI(ItemFrom);
  readonly ItemUse = this.createUI(ItemUse);
  readonly ItemSell = this.createUI(ItemSell);
  readonly ItemConvert = this.createUI(ItemConvert);
  readonly ItemCompose = this.createUI(ItemCompose);
  readonly ItemsGiftBag1 = this.createUI(ItemsGiftBag1);
  readonly ItemsGiftBag2 = this.createUI(ItemsGiftBag2);

  /** Opens the bag. Returns false if it was open already. */
  clickBag(): boolean {
    if (this.BagMain.isLoad) return false;
    this.BagMain.load();
    return this.BagMain.isLoad;
  }

  // ---- Tips and sources

  /** @param state - page of the tips that decides which buttons are shown. Default: '简略', without actions. */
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

  // ---- Actions. `number` is the maximum amount.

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

  /** Opens packs for a reward that the player chooses. With a `number` of 0 it only shows the contents. */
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
