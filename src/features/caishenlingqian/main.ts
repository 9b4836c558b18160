/*
 * Runs the main screen of the event, where lots are drawn for items from the bag. The event's
 * tables are loaded before `init` lists the possible rewards, and `enter` subscribes to changes
 * and fills in the rest. A draw does not update the screen directly: the model's event refreshes
 * score and rank, while changes to the cached items and activities refresh costs and gift badge.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { leaveAtEnd } from '#app/game/festival/leave-at-end';
import { loadEvent } from '#app/game/festival/load-event';
import { showFestivalTime } from '#app/game/festival/show-festival-time';
import { fillCell } from '#app/widgets/goods/show-goods';
import { rankText } from '#app/widgets/players/show-rank';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Lot } from './model-caishenlingqian';
import { RankCaishenlingqian } from './rank';
import { CaishenlingqianRefName, fortuneEvent } from './table-names';
import { CaishenlingqianDesc, CaishenlingqianGift } from './windows';

/** Number of lots that each button draws. */
const drawButtons = { btn_one: 1, btn_ten: 10 };

/** Main screen, on which the player draws lots. */
export class CaishenlingqianMain extends GameLayerProxy {
  override getUIClass = () => LayerCaishenlingqianMain;
  override getUrl = () => 'ui://财神灵签/组件_财神灵签_主界面';
}

class LayerCaishenlingqianMain extends GameLayer<CaishenlingqianMain> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // `init` reads the table of lots synchronously, so loading must finish first. If it fails, the
    // screen does not open.
    await loadEvent(fortuneEvent, CaishenlingqianRefName.wealthGodActConfigRef);
  }

  override init(): void {
    const { com, proxy } = this;
    const lots = DI.ModelMgr.ModelCaishenlingqian.getRefByName(
      CaishenlingqianRefName.wealthGodActDrawRewardRef,
    );
    com.tm('btn_rank').setClick(() => proxy.addPanel(RankCaishenlingqian));
    com.tm('btn_gift').setClick(() => proxy.addPanel(CaishenlingqianGift));
    com.tm('btn_probability').setClick(() => proxy.addPanel(CaishenlingqianDesc, lots));
    // The keys of `drawButtons` are also the names of the components in the design.
    for (const [name, times] of Object.entries(drawButtons)) {
      com.tm(name).setClick(() => this.draw(times));
    }
    com.tm('list', List).init(undefined, (_index, cell: Component, { reward }: Lot) => {
      // A lot may list several goods, but its cell shows only the first.
      fillCell(cell, reward[0]);
    });
    com.tm('list', List).update(lots);
  }

  override enter(): void {
    showFestivalTime(this, this.com.tm('lb_time'), fortuneEvent);
    // Sent after a successful draw only, so the first values come from the direct call at the end
    // of this method.
    this.listen(DI.DIEvent, DIEventType.caishenlingqian_update_view, this.showFortune);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    leaveAtEnd(this, fortuneEvent);
    this.listen(DI.CacheMgr.changed, 'CmdActivitySimpleVO', this.showGiftBadge);
    this.showCosts();
    this.showGiftBadge();
    void this.showFortune();
  }

  private showCosts(): void {
    const { ModelBag, ModelCaishenlingqian } = DI.ModelMgr;
    // Without a price, item 0 and a number of 1 are used, which lets the buttons be drawn without
    // a special case.
    const { refId = 0, number = 1 } = ModelCaishenlingqian.drawCost ?? {};
    const owned = ModelBag.getBagItemNum(refId);
    for (const [name, times] of Object.entries(drawButtons)) {
      const key = this.com.tm(name);
      const isEnough = owned >= number * times;
      key.tm('icon').icon = ModelBag.getResIconById(refId);
      // Shows owned and needed lots. At a price of 1 with 22 owned, the buttons read `22/1` and
      // `22/10`, and both get the red dot.
      key.tm('lb_consume').text = `${owned}/${number * times}`;
      key.setSelectedPage('红点', isEnough);
    }
  }

  private showGiftBadge(): void {
    // The badge follows the entry that the server data holds for the gift table. A missing
    // activity, a missing entry and a number of 0 all hide it.
    const { redPoint = [] } = DI.ModelMgr.ModelCaishenlingqian.actVO ?? {};
    const packs = redPoint.find(
      ({ jsonName }) => jsonName === CaishenlingqianRefName.wealthGodActRechargeRef,
    );
    this.com.tm('btn_gift').setSelectedPage('红点', !!packs?.number);
  }

  /** Shows the player's score and rank. */
  private async showFortune(): Promise<void> {
    const answer = await DI.ModelMgr.ModelCaishenlingqian.reqRank();
    // Without an answer the previous texts stay. The screen may also have been closed during the
    // request.
    if (!answer || !this.isValid) return;
    const { myRank = 0, myScore = 0 } = answer;
    this.com.tm('lb_score').text = String(myScore);
    // The placeholder takes the rank, so rank 1 reads `第1名`.
    this.com.tm('lb_rank').text = rankText(myRank, '第{0}名');
  }

  /**
   * Checks the bag before asking the server. With too few lots it opens the gift window, so a draw
   * of ten at a price of 1 needs 10 owned, and 9 lead to the gifts.
   */
  private async draw(times: number): Promise<void> {
    const { ModelBag, ModelCaishenlingqian } = DI.ModelMgr;
    const { drawCost } = ModelCaishenlingqian;
    // The event has just ended, and the screen is about to close.
    if (!drawCost) return;
    const { refId, number } = drawCost;
    if (ModelBag.getBagItemNum(refId) >= number * times) await ModelCaishenlingqian.reqLottery(times);
    else this.proxy.addPanel(CaishenlingqianGift);
  }
}
