import { UIExtendUtil } from '#app/base/ui-extend-util';
import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import type { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Amount } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { createObject } from '#platform/ui/factory';
import { PageEffects } from '#platform/ui/page-effects';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { type GoodsPage, goodsCells } from './goods-cells';
import { areFactsLoaded, factsOf, loadFacts } from './goods-facts';
import { goodsIdOf, isBagRecord, type OwnedGoods } from './goods-identity';
import { aboutGoods } from './goods-kinds';
import { ViewGoodsItem } from './view-goods-item';
import { type HeroRecord, ViewHeroItem } from './view-hero-item';
import { type OwnedWeapon, ViewImmortalsItem } from './view-immortals-item';
import { type Amounts, ViewItemBase } from './view-item-base';

/**
 * Cell for goods of any kind, such as items, heroes or equipment.
 *
 * ```ts
 * const goods = row.tm('com_icon', ViewGoods);
 * goods.updateByRefId(refId, number);
 * goods.showTips = true;
 * ```
 *
 * It contains a cell for items. Cells for other kinds are created when they are first needed.
 */
export class ViewGoods extends ViewExtend {
  static readonly urls = [
    'ui://公用0组件/公用_道具_all',
    'ui://公用0组件/公用_道具_all_name',
    'ui://公用0组件/公用_道具_all_name_深',
  ];

  static readonly __cname: string = 'ViewGoods';

  /** Id of the goods on display. */
  refId = 0;

  private opensDetails = false;

  // ---- Goods

  /**
   * Shows an amount of goods and returns the cell that displays them. An id below 0 shows an empty slot.
   *
   * @param star - for badges, their quality
   */
  updateByRefId(refId: number, count?: number, star?: number, level?: number): ViewItemBase | undefined {
    if (!refId) {
      console.error('ViewGoods refId null');
      return undefined;
    }
    if (refId < 0) {
      this.setSelectedIndex('空道具', 1);
      return undefined;
    }
    const given = { count, star, level };
    const { amounts } = aboutGoods(refId);
    this.refId = refId;
    const cell = this.getViewItem();
    cell.fill(refId, amounts ? amounts(given) : given);
    return this.show(cell);
  }

  /** Shows goods from a server message. */
  updateByCmdGoods({ refId, number, id }: Goods & { id?: Int64 }): ViewItemBase | undefined {
    const cell = this.updateByRefId(refId, number);
    if (cell && id) cell.uniqueId = id;
    return cell;
  }

  /** Shows a hero by his record. */
  updateByVo(hero: HeroRecord): void {
    this.refId = hero.monsterRefId;
    const cell = this.tm('com_hero', ViewHeroItem);
    cell.updateByVo(hero);
    this.show(cell, 'hero');
  }

  /** Shows goods by their record, with their individual values. */
  updateByVO(goods: OwnedGoods & Amounts): void {
    const refId = goodsIdOf(goods);
    if (isBagRecord(goods)) {
      this.updateByRefId(refId, goods.count);
    } else if (refId) {
      this.refId = refId;
      const cell = this.getViewItem();
      cell.updateByVO(goods);
      this.show(cell);
    }
  }

  /** Sets the player's weapon whose stars the next `updateByRefId` shows. */
  setVO(weapon: OwnedWeapon): void {
    this.tm('com_immortals', ViewImmortalsItem).setVO(weapon);
  }

  getGoodsType(refId: number): BAG_ITEM_TYPE | undefined {
    return DI.ModelMgr.ModelBag.checkTypeById(refId);
  }

  // ---- Cells

  /** Returns the cell that displays the current goods. */
  getViewItem(): ViewItemBase {
    return this.tm(goodsCells[this.page].name, ViewItemBase);
  }

  private get page(): GoodsPage {
    return aboutGoods(this.refId).cell ?? 'item';
  }

  /** Makes the filled cell visible and shows the name of its goods. */
  private show(cell: ViewItemBase, page = this.page): ViewItemBase {
    cell.showTips = this.opensDetails && !aboutGoods(this.refId).isSilent;
    this.setSelectedPage('空道具', '否');
    this.setSelectedPage('type', page);
    if (this.controllers.has('品质')) void this.showNameOfGoods();
    return cell;
  }

  /** Creates a cell when it is first looked up by name. */
  override find(path: string): UIObject | undefined {
    const found = super.find(path);
    if (found) return found;
    const [name] = path.split('.');
    return this.makeCell(name) && super.find(path);
  }

  private makeCell(name: string): Component | undefined {
    const pages = Object.keys(goodsCells) as GoodsPage[];
    const page = pages.find(page => goodsCells[page].name === name);
    const place = super.find(goodsCells.item.name);
    const cell = page && place && createObject(goodsCells[page].url);
    if (!cell) return undefined;
    cell.name = name;
    cell.setSize(place.width, place.height);
    cell.setPosition(place.x, place.y);
    cell.growth = place.growth;
    this.addChildAt(cell, this.getChildIndex(place));
    const effects = new PageEffects(cell, { shownOn: { type: [page], 空道具: ['否'] } }, {});
    effects.apply(this.controllers);
    this.pageEffects.set(cell, effects);
    return cell;
  }

  // ---- Name below the cell

  setName(name: string, colour?: string): void {
    const label = this.find('text_name');
    if (label) UIExtendUtil.setText(label, name, colour);
  }

  /** Shows the name in the colour of the goods' quality. */
  private async showNameOfGoods(): Promise<void> {
    const { refId } = this;
    if (!areFactsLoaded(refId)) {
      this.setName('');
      await loadFacts(refId);
      if (this.destroyed || this.refId !== refId) return;
    }
    const quality = this.tmc('品质');
    this.setName(aboutGoods(refId).isNameless ? '' : FW.G_W(factsOf(refId).name));
    quality.selectedIndex = this.getViewItem().getQuality();
    this.showPage(quality);
  }

  // ---- Forwarded to the cell

  /** Whether a tap opens the details, if there are any. */
  get showTips(): boolean {
    return this.opensDetails;
  }
  set showTips(shown: boolean) {
    this.opensDetails = shown;
    this.getViewItem().showTips = shown;
  }

  setShowTips(shown: boolean): void {
    this.showTips = shown;
  }

  onShowPanelItemUse(_event?: UIEvent | null, force?: boolean, fallbackId?: number): void {
    this.getViewItem().onShowPanelItemUse(null, force, fallbackId);
  }

  showCount(): void {
    this.getViewItem().showCount(true);
  }

  hideCount(): void {
    this.getViewItem().showCount(false);
  }

  setCount(count: Amount | undefined, colour?: string): void {
    this.getViewItem().setCount(count, colour);
  }

  setCountString(text: string | undefined, colour?: string): void {
    this.getViewItem().setCountString(text, colour);
  }

  setCountByStr(text: string): void {
    this.getViewItem().setCountString(text);
  }

  setRedPoint(shown: boolean): void {
    this.getViewItem().setRedPoint(shown);
  }

  hideStar(): void {
    this.getViewItem().hideStar();
  }

  // ---- Other

  /** Marks the goods as claimed. */
  setGet(taken = true): void {
    this.setSelectedPage('已领取', !!taken);
  }

  /** Shows the picture of a divine beast. */
  setPet(icon: string): void {
    const cell = this.tm('com_item', ViewGoodsItem);
    cell.resetItem();
    cell.setIcon(icon);
    cell.setSelectedIndex('品质', 4);
    this.setSelectedPage('空道具', '否');
    this.setSelectedPage('type', 'item');
  }

  resetImmortals(): void {
    this.tm('com_immortals', ViewImmortalsItem).resetItem();
  }

  /** Does nothing: the next goods replace everything. Exists for callers that handle all kinds of cells. */
  resetItem(): void {}
}
