/*
 * Lets the player refine a rune one step at a time, showing the steps, the cost of the next one
 * and the rune before and after. `show` is the single place that sets the rune: on opening, after
 * a selection and after each successful step. The next step isn't stored but derived from the
 * rune's `levelUpTimes`, so costs and buttons follow whatever `show` has set. Changes to items or
 * to the player only redraw the costs.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import { playGlow } from '#app/game/hero/gear/gear-slot';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Rune } from './rune';
import { RuneChooseComposeType } from './rune-operations';

/**
 * Only runes of this order are offered for selection.
 */
const red = 6;

/** Refines a red rune step by step into a golden one. Opened without a rune, it lets the player select one. */
export class RuneOrderLevelUp extends GameLayerProxy<Int64 | undefined> {
  override getUIClass = () => LayerRuneOrderLevelUp;
  override getUrl = () => 'ui://装备天命工坊/组件_天命精炼';
}

class LayerRuneOrderLevelUp extends GameLayer<RuneOrderLevelUp> {
  override readonly closesForOthers = true;

  /**
   * The object found by the last `show`, or `undefined` while the slot is empty. It isn't
   * refreshed by itself, so progress appears only after another `show`.
   */
  private rune: Rune | undefined;

  override init(runeUniqueId?: Int64): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('loader_bg').icon = ResourceMgr.handlePath('装备_背景_通用底图.jpg');
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tianmingjinglian));
    com.tm('btn_skill_preview').setClick(() => CtrlHero.heroArtofwar.load({ type: 'rune' }));
    com.tm('btn_pos_before').setClick(this.chooseRune, this);
    com.tm('btn_ok').setClick(this.ask, this);
    com.tm('com_pos_after', ViewGoods).showTips = true;
    com.tm('list_add', List).initVirtualList(this, this.showStep);
    com.tm('list_cost', List).init(this, this.showCost);
    // Comes last, since it fills the two lists that get their renderers above.
    this.show(runeUniqueId);
  }

  override onReload(runeUniqueId?: Int64): void {
    this.show(runeUniqueId);
  }

  override enter(): void {
    const { DIEvent, CacheMgr } = DI;
    // The selection event is shared with other purposes, so the type is checked first. An empty
    // selection leaves `chosen` undefined, which empties the slot.
    this.listen(DIEvent, DIEventType.RUNE_CHOOSE_COMPOSE_CB, (type, [chosen]) => {
      if (type === RuneChooseComposeType.RUNE_ORDER_LEVEL_UP) this.show(chosen);
    });
    this.listen(DIEvent, DIEventType.RUNE_ORDERLEVELUP_CB, this.raised);
    // What the player owns may change while the screen is open, and the cost rows compare with it.
    this.listen(CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  // ---- Rune and next step

  private get steps(): readonly RefRow<'runeLevelUpRef'>[] {
    return DI.Ref.RefMgrruneLevelUpRef.getRefAll();
  }

  /**
   * Returns the step after those already done: with `levelUpTimes` 2 that is the row with `number`
   * 3. It is `undefined` without a rune and also after the last step.
   */
  private get next(): RefRow<'runeLevelUpRef'> | undefined {
    // A rune that was never refined may have no count, so its first step is the row with `number`
    // 1.
    const done = this.rune?.data.levelUpTimes ?? 0;
    return this.rune && this.steps.find(({ number }) => number === done + 1);
  }

  /**
   * Without an id it looks up 0, which stands for an empty slot.
   */
  private show(runeUniqueId: Int64 = 0): void {
    const { com } = this;
    this.rune = DI.ModelMgr.ModelRune.getRuneVo(runeUniqueId);
    const { rune, next } = this;
    com.setSelectedPage('有无', !!rune);
    showOrHide(com.tm('com_pos_before', ViewGoods), rune?.runeRefId);
    // Shows the outcome of the next step, or the rune itself if no step is left.
    showOrHide(com.tm('com_pos_after', ViewGoods), next?.refId ?? rune?.runeRefId);
    // Lists the steps up to and including the next one: with two done, the rows 1, 2 and 3.
    com.tm('list_add', List).update(next && this.steps.filter(({ number }) => number <= next.number));
    this.showCosts();
  }

  private showStep(_index: number, row: Component, { desc }: RefRow<'runeLevelUpRef'>): void {
    row.tm('lb_desc').text = FW.G_W(desc);
  }

  private showCosts(): void {
    // Without a next step the list gets `undefined` instead of costs.
    this.com.tm('list_cost', List).update(this.next?.cost);
  }

  private showCost(_index: number, row: Component, goods: Goods): void {
    showNeed(row.tm('icon'), row.tm('lb_cost'), goods);
  }

  /**
   * Offers red runes and preselects the current one. The answer arrives through
   * `RUNE_CHOOSE_COMPOSE_CB` in `enter`.
   */
  private chooseRune(): void {
    DI.CtrlMgr.CtrlRune.RuneChooseCompose.load({
      type: RuneChooseComposeType.RUNE_ORDER_LEVEL_UP,
      chooseUniqueIds: this.rune ? [this.rune.runeUniqueId] : [],
      oderFun: ({ order }) => order === red,
      totalNum: 1,
    });
  }

  // ---- Refining

  private ask(): void {
    // Takes rune and step once, so the confirmation below refers to the rune that was checked,
    // even if another is selected in the meantime.
    const { rune, next } = this;
    if (!rune || !next) {
      DI.showTipFW('请选择一个天命');
    } else if (!DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost)) {
      // The cost is checked before asking, so the player isn't asked to confirm a step he can't
      // pay for.
      DI.showTipFW('所需资源不足');
    } else {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        tip: FW.G_W('精炼过程中的天命将暂时无法进行重铸，是否继续精炼'),
        isDouble: true,
        // Sends one step. The screen is redrawn when `RUNE_ORDERLEVELUP_CB` arrives.
        rightCallback: () => DI.ModelMgr.ModelRune.CmdRuneOrderLevelUpReqMsg(rune.runeUniqueId),
      });
    }
  }

  /** Shows the result. After the last step the slot is empty again. */
  private raised(runeUniqueId: Int64): void {
    // Must come before the test of `next`, which depends on the rune loaded here. The glow is
    // played only if another step remains.
    this.show(runeUniqueId);
    if (!this.next) this.show();
    else void playGlow(this.com.tm('com_pos_before', ViewGoods));
  }
}
