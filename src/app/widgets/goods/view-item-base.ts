import { UIExtendUtil } from '#app/base/ui-extend-util';
import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { type Amount, BigNum } from '#libutil/big-num';
import type { SkinName } from '#platform/look/skin';
import { Component } from '#platform/ui/component';
import { Shape } from '#platform/ui/shape';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { showGoodsDetails } from './goods-details';
import { areFactsLoaded, factsOf, type GoodsFacts, loadFacts } from './goods-facts';
import { goodsIdOf, type OwnedGoods } from './goods-identity';

/** Maximum number of stars for which the skin has a picture. */
const maxStars = 15;

/** Numbers on the cell of goods. */
export interface Amounts {
  count?: number;
  star?: number;
  level?: number;
}

/** Looks of a cell until the tables of its goods are loaded. */
const blank = { name: '', icon: '', quality: 1 };

/**
 * Base class of the cells for one kind of goods: picture, quality, number and marks, and details on a tap. `ViewGoods`
 * chooses among these cells; screens that know the kind use them directly.
 */
export abstract class ViewItemBase extends ViewExtend {
  static readonly __cname: string = 'ViewItemBase';

  /** Id of the goods on display; -1 if there are none. */
  refId = -1;

  /** Unique id of the piece, if known. */
  uniqueId: Int64 | undefined;

  /** Stars, for the details of a weapon or stratagem. */
  protected star = 0;
  private lastCount = 0;
  private opensDetails = true;
  private effect: Component | undefined;
  /** Number of the last change of the effect. An effect that finishes loading after a later change is dropped. */
  private effectRequest = 0;

  // ---- Goods

  /** Shows goods, with those amounts that this kind of cell displays. */
  abstract fill(refId: number, amounts: Amounts): void;

  /** Shows goods by their record. */
  updateByVO(goods: OwnedGoods & Amounts): void {
    this.fill(goodsIdOf(goods), goods);
  }

  // ---- Parts

  /** Some screens look up the picture as `img_icon`. */
  override find(path: string): UIObject | undefined {
    return super.find(path === 'img_icon' ? 'icon' : path);
  }

  /** Sets the picture. Portraits fill the whole cell, including the background; other pictures are centred. */
  setIcon(path: string): void {
    const fills = !!this.find('icon_quality') && path.includes('头像_');
    this.tm('icon').icon = fills ? '' : ResourceMgr.handlePath(path);
    this.setIconBg(fills ? path : '');
  }

  /** Puts a picture above the background of the quality. */
  setIconBg(path: string): void {
    const background = this.find('icon_quality');
    if (background) background.icon = ResourceMgr.handlePath(path);
  }

  /** Sets the quality, from 1 for white. Values above the highest use its colour. */
  setQuality(quality: number): void {
    const pages = this.tmc('品质');
    pages.selectedIndex = Math.min(Math.max(quality, 1), pages.pageCount) - 1;
  }

  /** Returns the index of the quality, from 0 for white. */
  getQuality(): number {
    return this.tmc('品质').selectedIndex;
  }

  /** The last number above 0. */
  get count(): number {
    return this.lastCount;
  }
  set count(count: number) {
    if (count > 0) this.lastCount = count;
  }

  /** Shows a number in short form, by default in white. 0, `undefined` and other types hide it. */
  setCount(count: Amount | undefined, colour = ''): void {
    const isNumber = typeof count === 'number' || typeof count === 'bigint';
    this.setCountString(isNumber && count ? BigNum.shortNumNew(count) : undefined, colour);
    if (isNumber) this.count = Number(count);
  }

  /** Shows a text instead of the number, such as `3/5`. Hides it if the text is empty. */
  setCountString(text: string | undefined, colour = ''): void {
    if (text) UIExtendUtil.setText(this.tm('lb_num'), text, colour);
    this.showCount(!!text);
  }

  showCount(shown = true): void {
    this.setSelectedPage('数量显示', !!shown);
  }

  setRedPoint(shown = true): void {
    this.setSelectedPage('红点', shown);
  }

  setLevel(level: number | undefined): void {
    const label = this.find('text_level');
    if (!label) return;
    if (level) label.text = String(level);
    this.setSelectedPage('level', !!level);
  }

  setStar(count = 0): void {
    this.star = count;
    const row = this.find('stars');
    if (!(row instanceof Shape)) return;
    row.visible = count > 0;
    if (count > 0) row.skin = `stars${Math.min(count, maxStars)}` as SkinName;
  }

  hideStar(): void {
    const row = this.find('stars');
    if (row) row.visible = false;
  }

  /** Clears the cell. */
  resetItem(): void {
    this.refId = -1;
    this.clearMarks();
    this.showLook(blank);
  }

  private clearMarks(): void {
    this.setSelectedPage('碎片', '否');
    this.setSelectedPage('徽章', '否');
    this.showCount(false);
    this.setLevel(undefined);
    this.setStar(0);
    this.removeCustomEffCom();
  }

  /** Shows the picture and quality of goods, after loading their tables if necessary. Clears everything else. */
  protected showGoods(refId: number): void {
    this.refId = refId;
    this.uniqueId = undefined;
    this.lastCount = 0;
    this.clearMarks();
    const kind = DI.ModelMgr.ModelBag.checkTypeById(refId);
    if (kind !== undefined && BAG_ITEM_TYPE[kind].includes('DEBRIS')) this.setSelectedPage('碎片', '是');
    if (areFactsLoaded(refId)) this.showLook(factsOf(refId));
    else void this.showLookLater(refId);
  }

  private async showLookLater(refId: number): Promise<void> {
    this.showLook(blank);
    await loadFacts(refId);
    if (!this.destroyed && this.refId === refId) this.showLook(factsOf(refId));
  }

  protected showLook({ icon, quality }: Pick<GoodsFacts, 'name' | 'icon' | 'quality'>): void {
    // Clear the portrait first: otherwise it would be redrawn once with the new background.
    this.setIconBg('');
    this.setQuality(quality);
    this.setIcon(icon);
  }

  // ---- Details

  /** Whether a tap opens the details. If not, the tap goes to the cell's parent. */
  get showTips(): boolean {
    return this.opensDetails;
  }
  set showTips(shown: boolean) {
    this.opensDetails = shown;
    this.removeOn('click', this.onTap, this);
    if (shown) this.setOn('click', this.onTap, this);
  }

  private onTap(event: UIEvent): void {
    this.onShowPanelItemUse(event, true);
  }

  /**
   * Opens the details of the goods.
   *
   * @param force - also while `showTips` is off
   * @param fallbackId - goods to use if the cell is empty
   */
  onShowPanelItemUse(_event?: UIEvent | null, force = false, fallbackId = 0): void {
    if (!this.opensDetails && !force) return;
    const isCounted = this.tmc('数量显示').selectedPage === '是';
    showGoodsDetails({
      refId: this.refId > 0 ? this.refId : fallbackId,
      uniqueId: this.uniqueId,
      star: this.star,
      count: this.count,
      isCounted,
    });
  }

  // ---- Effect around the cell

  /** Plays a light effect around the cell until it is removed or the goods change. */
  async addCustomEffCom(): Promise<Component | undefined> {
    const request = ++this.effectRequest;
    const packages = FW.UIPackageMgr;
    const effect =
      this.effect ?? (await packages.createComAsync('ui://公用0组件/组件_特效_英雄框特效', 'pool'));
    if (!effect) return undefined;
    if (this.destroyed || request !== this.effectRequest) {
      packages.deleteObject(effect);
      return undefined;
    }
    const holder = this.tm('eff', Component);
    holder.visible = true;
    effect.toFullCenterParent(holder);
    effect.tmt('t0').play({ times: -1 });
    this.effect = effect;
    return effect;
  }

  removeCustomEffCom(): void {
    this.effectRequest++;
    if (!this.effect) return;
    this.tm('eff').visible = false;
    FW.UIPackageMgr.deleteObject(this.effect);
    this.effect = undefined;
  }

  override destroy(): void {
    if (!this.destroyed) this.removeCustomEffCom();
    super.destroy();
  }
}
