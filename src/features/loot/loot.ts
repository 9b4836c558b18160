/*
 * Runs the screen on which the player picks a treasure wheel, draws from it, refills it and claims
 * its luck boxes. init connects the buttons, enter starts listening and selects the first wheel,
 * and selectPool then asks the server for its state. The answers to loading, refilling, claiming
 * and drawing all end in showInfo, which redraws the wheel and restarts the idle timer. A draw
 * sets playKey, and until its prize is shown isBusy turns away further draws, refills, claims,
 * changes of wheel and closing.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { ShopPage2 } from '#app/enum/shop';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { type TreasureResetType, TreasureStartType } from '#app/generated/enums';
import type { CmdTreasureInfoVO } from '#app/generated/messages';
import {
  RequestTreasureInfo,
  RequestTreasureLuckyRewardTake,
  RequestTreasureReset,
  RequestTreasureStart,
} from '#app/generated/requests';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Timer } from '#framework/timer';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TreasureCType, wheelPools } from './pools';
import { askToReset, showReset } from './reset-wheel';
import { showHistory, showLuck, showOdds, showSlots } from './show-wheel';
import { canDrawMany, showTickets, ticketOf } from './tickets';
import { WheelPointer } from './wheel-pointer';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player wants to repeat the last draw. */
    [DIEventType.LOOT_AGAIN]: [isMany: boolean];
  }
}

/** Screen of the treasure wheels. Opens with the wheel to show. */
export class Loot extends GameLayerProxy<TreasureCType> {
  override getUIClass = () => LayerLoot;
  override getUrl = () => 'ui://夺宝/组件_夺宝';
}

/**
 * The position in this list is the number of the wheel, which showHints relies on to pair badges
 * with tabs.
 */
const hints = [RedDotType.RDLoot0, RedDotType.RDLoot1, RedDotType.RDLoot2];

class LayerLoot extends GameLayer<Loot> {
  /** Whether the screen hasn't been opened yet. If so, the better wheels are marked as new. */
  static FIRST_OPEN = true;

  override readonly closesForOthers = true;
  override readonly tables = [
    'treasureRef',
    'treasureRewardGroupRef',
    'treasureLuckyPrizeRef',
    'gamePriceRef',
    'constantConfigRef',
    ...goodsTables(),
  ] as const;

  /**
   * Counts from 0, while the server counts wheels from 1. Requests therefore send type + 1, and
   * answers are compared with the same sum.
   */
  private type = TreasureCType.LuckyTreasure;
  /**
   * Last state shown. It still belongs to the previous wheel while a newly chosen one loads.
   */
  private infos: CmdTreasureInfoVO | undefined;
  /** Set from the start of a draw until its prize is shown. Blocks everything else. */
  private playKey = false;
  private pointer!: WheelPointer;
  private steps: Timer | undefined;
  /** Wheels that are still marked as new. */
  private newPools = new Set<TreasureCType>();

  override init(pool: TreasureCType): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    this.pointer = new WheelPointer(com.tm('com_wheel', Component));
    // The flag is static, so it outlives the screen, and only the first opening marks the wheels
    // as new.
    if (LayerLoot.FIRST_OPEN) {
      this.newPools = new Set([TreasureCType.AdvancedTreasure, TreasureCType.SuperTreasure]);
    }
    LayerLoot.FIRST_OPEN = false;

    com.tm('btn_shop').setClick(() => this.openShop());
    com.tm('btn_rank').setClick(() => CtrlMgr.CtrlLoot!.openLayerSuperTreasureRank());
    com.tm('按钮_奖励预览').setClick(() => CtrlMgr.CtrlLoot!.openLayerSuperTreasureRankReward());
    com.tm('按钮_实付商店').setClick(() => CtrlMgr.getCtrlShop(shop => shop.showLayerPayShop()));
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.xingyunduobao));
    // While a draw runs, isBusy returns true and the question isn't asked. The state exists by the
    // time of a tap, because selectPool disables the button before it loads.
    com.tm('btn_reset').setClick(() => this.isBusy() || askToReset(this.infos!, type => this.reset(type)));
    com.tm('btn_one').setClick(() => this.draw(TreasureStartType.Once));
    com.tm('btn_ten').setClick(() => this.draw(TreasureStartType.Repeatedly));
    com.tm('com_odds').setClick(() => com.setSelectedPage('概率', '关'));
    com.tm('com_wheel.comUrl').setClick(() => com.setSelectedPage('概率', '开'));
    // Set before the handler is attached, so that the first tab isn't handled as a change. enter
    // selects the wheel.
    com.tmc('类型').selectedIndex = pool;
    com.tmc('类型').onChanged(this.onTabChanged, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.LOOT_AGAIN, this.drawAgain);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showTickets);
    this.onClose(() => this.pointer.stop());
    watchBadges(this, hints, this.showHints);
    // Calls selectPool directly, because onTabChanged ignores a tab that equals type and would
    // never load the lucky wheel on opening.
    this.selectPool(this.com.tmc('类型').selectedIndex);
  }

  /** Doesn't close while the wheel is spinning. */
  override unload(): void {
    if (!this.isBusy()) super.unload();
  }

  /** Whether a draw is running. If so, also tells the player. */
  private isBusy(): boolean {
    if (this.playKey) DI.showTipFW('抽奖中');
    return this.playKey;
  }

  private openShop(): void {
    if (this.isBusy()) return;
    // Goes through the check in unload again, which passes because no draw is running.
    this.unload();
    void DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.DuoBao));
  }

  // ---- Choice of a wheel

  private onTabChanged(): void {
    const tabs = this.com.tmc('类型');
    // Also stops the call that may follow when the next line sets the tab back: the index then
    // equals type, and the player gets one tip, not two.
    if (tabs.selectedIndex === this.type) return;
    if (this.isBusy()) tabs.selectedIndex = this.type;
    else this.selectPool(tabs.selectedIndex);
  }

  private selectPool(pool: TreasureCType): void {
    this.type = pool;
    // The price of a refill isn't known before the answer.
    this.com.tm('btn_reset').enabled = false;
    this.com.tm('com_wheel').setSelectedIndex('类型', pool);
    // Choosing a wheel removes its mark. This has to happen before showHints, which reads the set.
    this.newPools.delete(pool);
    this.showHints();
    this.showTickets();
    showOdds(this.com.tm('com_odds.list', List), pool);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.Net.send(new RequestTreasureInfo({ type: this.type + 1 }));
    if (answer) this.showInfo(answer.info);
  }

  private showHints(): void {
    for (const [pool, badge] of hints.entries()) {
      // A tab is lit for either reason, so a wheel that has lost its new mark can stay lit by its
      // badge.
      const isLit = this.newPools.has(pool) || DI.ModelMgr.ModelRedDot.getIsActive([badge]);
      this.com.tm(`btn_pool${pool}`).setSelectedPage('红点', isLit);
    }
  }

  // ---- Display

  private showInfo(info: CmdTreasureInfoVO): void {
    // The player may have left the screen or chosen another wheel.
    if (!this.isEnter || info.type !== this.type + 1) return;
    this.infos = info;
    const { com } = this;
    showHistory(com, info.serverHistory);
    showSlots(com.tm('com_wheel', Component), info);
    showLuck(com, info, refId => this.takeBox(refId));
    showReset(this, info);
    this.showTickets();
    // Without this, every answer would add another timer, and after two answers the pointer would
    // move two slots a second.
    this.toolSet.removeTimer(this.steps);
    this.steps = this.toolSet.addTimer(1000, this.step, this);
  }

  private showTickets(): void {
    showTickets(this.com, this.type);
  }

  /** Between draws, moves the pointer from slot to slot, and scrolls the news once per round. */
  private step(): void {
    if (this.playKey) return;
    this.pointer.step();
    const news = this.com.tm('list_history', List);
    // Slot 0 comes up once per round, which with eight slots is every eight seconds. An empty list
    // has no item to scroll to.
    if (!this.pointer.slot && news.numItems) {
      news.scrollToView(Math.floor(Math.random() * news.numItems), true);
    }
  }

  private async reset(resetType: TreasureResetType): Promise<void> {
    // The player may be asked before a refill that costs diamonds, so by now the screen may have
    // closed or a draw may have started.
    if (!this.isEnter || this.isBusy()) return;
    const request = new RequestTreasureReset({ type: this.type + 1, resetType });
    const answer = await this.askOnce(() => DI.Net.send(request));
    if (answer) this.showInfo(answer.info);
  }

  // ---- Draws

  private drawAgain(isMany: boolean): void {
    void this.draw(isMany ? TreasureStartType.Repeatedly : TreasureStartType.Once);
  }

  private async draw(startType: TreasureStartType): Promise<void> {
    if (this.isBusy()) return;
    const isMany = startType === TreasureStartType.Repeatedly;
    if (isMany && !canDrawMany()) {
      DI.showTipFW('VIP2解锁');
      return;
    }
    // Price of the whole round, not of one draw: on the lucky wheel, 12 tickets pay for fifteen
    // draws.
    const needed = isMany ? wheelPools[this.type].tickets : 1;
    // Too few tickets: shows where to get them and sends nothing.
    if (DI.ModelMgr.ModelBag.getBagItemNum(ticketOf(this.type)) < needed) {
      DI.CtrlMgr.CtrlBag.showItemFrom(ticketOf(this.type));
      return;
    }
    // Set before the request, so that a second tap is turned away while the answer is on its way.
    // The refusals above return earlier and leave the screen free.
    this.playKey = true;
    // Kept in a variable because the popup needs the same values to label its button and to repeat
    // the draw.
    const prams = { type: this.type + 1, startType };
    const answer = await DI.ModelMgr.ModelSummon.draw(new RequestTreasureStart(prams));
    const show = () => {
      // Comes before the check of the answer, so that a draw without an answer also frees the
      // screen.
      this.playKey = false;
      if (!answer || !this.isEnter) return;
      DI.CtrlMgr.CtrlLoot!.showRewardGet(answer.reward.tlCmdGoods, prams);
      // Waits for the end of the spin, because the new state may already show the prize as gone
      // and would give the result away.
      this.showInfo(answer.info);
    };
    // If the slot doesn't exist, the reward is shown without a spin.
    if (answer && this.isEnter && !isMany && answer.info.box[answer.index]) {
      // The index is the slot to stop on: 3 turns the pointer to 3 * 45 = 135 degrees. show runs
      // after the spin, about three seconds later.
      this.pointer.spin(answer.index, show);
    } else {
      show();
    }
  }

  /** Sent with `ModelSummon.draw`, which ignores a second tap before the answer. */
  private async takeBox(refId: number): Promise<void> {
    // Checks playKey but doesn't set it, so claiming a box doesn't block the screen.
    if (this.isBusy()) return;
    const request = new RequestTreasureLuckyRewardTake({ type: this.type + 1, refId });
    const answer = await DI.ModelMgr.ModelSummon.draw(request);
    if (!answer) return;
    // Uses the general reward popup, since the one of the wheels offers to draw again.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    this.showInfo(answer.info);
  }
}
