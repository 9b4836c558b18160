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

/** The skin has rows of so many stars at most. */
const maxStars = 15;

/** What can stand on the picture of goods. */
export interface Amounts {
  count?: number;
  star?: number;
  level?: number;
}

/** What a cell shows until the tables that tell about its goods have arrived. */
const blank = { name: '', icon: '', quality: 1 };

/**
 * The cell of one kind of goods: picture, quality, number and marks, and the details on a tap. `ViewGoods` chooses
 * among these cells; screens that know the kind use them alone.
 */
export abstract class ViewItemBase extends ViewExtend {
  static readonly __cname: string = 'ViewItemBase';

  /** The goods that are shown. */
  refId = -1;

  /** Which piece it is, where the server has told. */
  uniqueId: Int64 | undefined;

  /** What the details of a weapon or stratagem are opened with. */
  protected star = 0;
  private lastCount = 0;
  private opensDetails = true;
  private effect: Component | undefined;
  /** Goes up whenever the effect is shown or removed: one that loads too long is not wanted any more. */
  private effectRequest = 0;

  // ---- Which goods are shown

  /** Shows some goods with those of the amounts that have a place here. */
  abstract fill(refId: number, amounts: Amounts): void;

  /** Shows goods that the player owns. */
  updateByVO(goods: OwnedGoods & Amounts): void {
    this.fill(goodsIdOf(goods), goods);
  }

  // ---- The parts

  /** Some screens know the picture by another name. */
  override find(path: string): UIObject | undefined {
    return super.find(path === 'img_icon' ? 'icon' : path);
  }

  /** A portrait has a ground of its own: it fills the cell, all else lies in the middle. */
  setIcon(path: string): void {
    const fills = !!this.find('icon_quality') && path.includes('头像_');
    this.tm('icon').icon = fills ? '' : ResourceMgr.handlePath(path);
    this.setIconBg(fills ? path : '');
  }

  /** Lays a picture over the ground that the quality gives. */
  setIconBg(path: string): void {
    const background = this.find('icon_quality');
    if (background) background.icon = ResourceMgr.handlePath(path);
  }

  /** From 1 for white on. Those above the highest have its colour. */
  setQuality(quality: number): void {
    const pages = this.tmc('品质');
    pages.selectedIndex = Math.min(Math.max(quality, 1), pages.pageCount) - 1;
  }

  /** The page of the quality that is shown. */
  getQuality(): number {
    return this.tmc('品质').selectedIndex;
  }

  /** The number last shown. What is no number above 0 leaves it. */
  get count(): number {
    return this.lastCount;
  }
  set count(count: number) {
    if (count > 0) this.lastCount = count;
  }

  /** Shows a number in short form, white unless a colour is given. 0 and what is no number hide it. */
  setCount(count: Amount | undefined, colour = ''): void {
    const isNumber = typeof count === 'number' || typeof count === 'bigint';
    this.setCountString(isNumber && count ? BigNum.shortNumNew(count) : undefined, colour);
    if (isNumber) this.count = Number(count);
  }

  /** Shows a text in place of the number, such as `3/5`; nothing without one. */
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

  /** Makes a plain, empty cell of it. */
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

  /** Shows some goods and nothing else yet. What tells about them is loaded when it has to be. */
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
    // A portrait is drawn on the ground of its quality: not the old one once more on the new ground.
    this.setIconBg('');
    this.setQuality(quality);
    this.setIcon(icon);
  }

  // ---- The details

  /** Whether a tap tells about the goods. What is tapped is this cell only after it was switched on. */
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
   * Tells about the goods.
   *
   * @param force - also while taps don't
   * @param fallbackId - the goods to tell about when the cell shows none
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

  // ---- The effect around the cell

  /** Lets light run around the cell, until it is removed or the cell shows something else. */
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
