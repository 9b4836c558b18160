/*
 * Lets the player pay to reroll an ornament's refined attributes, with locks on those to keep, and
 * then save the result. The layer holds no copy of the attributes but reads them from the
 * ornament's record at each redraw. Rerolling and saving send requests, and the refresh event that
 * follows an answer redraws both lists. The state of the locks lives in the toggle buttons, which
 * decide both the cost shown and the flags sent. Closing while a result is unsaved asks the player
 * first.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdDecorationRefineItem } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { canPay, showNeed } from '../gear/gear-cost';
import type { Decoration } from './decoration';
import { type RefinedAttribute, refinedAttribute } from './refined-attribute';

/** Slots for refined attributes. */
const places = [0, 1];

/** Rerolls the refined attributes of an ornament. The player can accept the result or keep the old ones. */
export class HeroDecorationRefine extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroDecorationRefine;
  override getUrl = () => 'ui://武将/组件_武将_灵饰洗炼';
}

class LayerHeroDecorationRefine extends GameLayer<HeroDecorationRefine> {
  override readonly closesForOthers = true;
  override readonly tables = ['decorationConfigRef', 'decorationRefineRef'] as const;

  private piece!: Decoration;

  /**
   * The order matters: the attribute getters read the piece, and the first show needs the lists to
   * be initialised and the toggles to be set. A refused ornament unloads before the piece is
   * assigned.
   */
  override init(id: Int64): void {
    const { com } = this;
    const piece = DI.ModelMgr.ModelDecoration.getDecorationVo(id);
    if (!piece?.decorationRef.refine) {
      DI.showTipFW('该灵饰不能洗练');
      this.unload();
      return;
    }
    this.piece = piece;
    com.tm('lb_name').text = FW.G_W(piece.decorationRef.name);
    com.tm('com_icon1', ViewGoods).updateByRefId(piece.refId);
    com.tm('btn_tips').setClick(() => DI.CtrlMgr.CtrlHero.HeroDecorationInfo2.load(piece.refId));
    for (const name of ['btn_xl0', 'btn_xl1']) com.tm(name).setClick(this.refine, this);
    com.tm('btn_save').setClick(this.save, this);
    for (const name of ['listNow', 'listEnd']) com.tm(name, List).init(this, this.showAttribute);
    for (const place of places) {
      const toggle = com.tm(`tg${place}`, Button);
      toggle.selected = !!this.items[place]?.lock;
      toggle.setClick(this.showLocks, this);
    }
    com.setSelectedPage('nature', this.items.length > 1);
    this.show();
  }

  override enter(): void {
    // The event carries an ornament id, but show takes no argument, so a refresh for any ornament
    // redraws this screen.
    this.listen(DI.DIEvent, DIEventType.DECORATION_REFINE_REFRESH, this.show);
    // Goods and player records can change while the screen is open, and the amounts needed are
    // shown against them.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  // ---- Current and new attributes

  private get items(): readonly CmdDecorationRefineItem[] {
    return this.piece.data.refine?.item ?? [];
  }

  /** Whether there are rerolled attributes that aren't accepted yet. */
  private get hasPendingReroll(): boolean {
    return !!this.piece.data.refine?.status;
  }

  /**
   * The number of rerolls feeds into the attribute values. With 5 rerolls and a result pending,
   * the current attributes are calculated for 4 and the new ones for 5. After saving nothing is
   * pending, so the accepted ones count all 5.
   */
  private show(): void {
    const { com, items, hasPendingReroll } = this;
    const times = this.piece.data.refine?.times ?? 0;
    com.setSelectedPage('type', hasPendingReroll);
    com.tm('lb_total', Label).setVar('num', times).flushVars();
    // The pending reroll counts only for the new attributes.
    const now = items.map(({ refId }) => refinedAttribute(refId, times - Number(hasPendingReroll)));
    // A tempRefId of 0 means that the place has no new attribute, so this list can be shorter than
    // the current one or empty.
    const rolled = items.filter(({ tempRefId }) => tempRefId);
    com.tm('listNow', List).update(now);
    com.tm('listEnd', List).update(rolled.map(({ tempRefId }) => refinedAttribute(tempRefId, times)));
    this.showLocks();
  }

  private showAttribute(_index: number, row: Component, attribute: RefinedAttribute): void {
    row.tm('lb_name').text = `${attribute.name}:`;
    row.tm('lb_value').text = attribute.value;
    row.tm('img_logo').icon = attribute.icon;
    row.tm('bar').scaleX = attribute.share;
  }

  // ---- Locks and costs

  private isLocked(place: number): boolean {
    // An ornament can have fewer attributes than there are toggles, and a toggle without an
    // attribute must not count as a lock.
    return place < this.items.length && this.com.tm(`tg${place}`, Button).selected;
  }

  /**
   * Takes the names and values from the data of listNow, so that list has to be updated first, as
   * show does. The notes are hidden while a result is pending, but selected toggles still count
   * towards the cost.
   */
  private showLocks(): void {
    const { com, items } = this;
    const now = com.tm('listNow', List).getItemDatas<RefinedAttribute>();
    for (const place of places) {
      const kept = com.tm(`comLock${place}`);
      kept.visible = this.isLocked(place) && !this.hasPendingReroll;
      if (!kept.visible || place >= items.length) continue;
      kept.tm('img_icon').icon = now[place].icon;
      kept.tm('lb_tips').text = `${now[place].name}:${now[place].value}${FW.G_W('[不变]')}`;
    }
    this.showCosts();
  }

  /** Costs of the locks come first, so that they are the first to be reported as missing. */
  private get costs(): readonly Goods[] {
    const setting = settingsOf('decorationConfigRef');
    // The number of locks is the index into the lock costs: one lock takes entry 1, two take entry
    // 2, and without locks no such cost is added.
    const locked = places.filter(place => this.isLocked(place)).length;
    return [
      ...(locked ? [setting('refineLockConsume')[locked][0]] : []),
      ...setting('qualityRefineConsume')[this.piece.decorationRef.quality],
    ];
  }

  private showCosts(): void {
    const { com, costs } = this;
    const lock = com.tm('lb_costLock');
    // This relies on two basic costs for each quality. One lock makes three entries: the first
    // goes to the lock line and the last two to the basic lines.
    lock.visible = costs.length > 2;
    if (lock.visible) showNeed(lock.tm('res'), lock.tm('lb_cost'), costs[0]);
    for (const [at, cost] of costs.slice(-2).entries()) {
      const line = com.tm(`lb_cost${at}`);
      showNeed(line.tm('res'), line.tm('lb_cost'), cost);
    }
  }

  // ---- Rerolling

  private async refine(): Promise<void> {
    if (!canPay(this.costs)) return;
    // Copies each item, so that the lock flags go into the request without changing the cached
    // record.
    const items = this.items.map((item, place) => ({ ...item, lock: this.isLocked(place) }));
    await this.askOnce(() =>
      DI.ModelMgr.ModelDecoration.CmdDecorationRefineReqMsg(this.piece.uniqueId, items),
    );
  }

  private async save(): Promise<void> {
    await this.askOnce(() => DI.ModelMgr.ModelDecoration.CmdDecorationRefineSaveReqMsg(this.piece.uniqueId));
  }

  /** Asks before closing with a pending result. The result is kept for the next time. */
  override unload(): void {
    // The piece is missing when init has refused the ornament; there is nothing to ask about then,
    // and the layer closes at once.
    if (!this.isInit || !this.piece || !this.hasPendingReroll) {
      super.unload();
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: FW.G_W('当前洗练结果未保存，是否先关闭界面？'),
      isDouble: true,
      rightCallback: () => super.unload(),
    });
  }
}
