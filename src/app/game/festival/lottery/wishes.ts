/*
 * Lets the player pick the prize to wish for and sends the choice. The prize rows load in
 * `initAsync`, and `load` then adds how often each was won, which gives the number of wins left. A
 * tap only changes `chosen` in the popup; nothing reaches the server before `confirm`. The page
 * learns of the new wish through the event that the lottery's `wish` raises.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTipsOnLongPress } from '#app/widgets/goods/show-tips-on-long-press';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { FestivalLottery, LotteryPrize } from './lottery';

const wishable = 2;
/** Milliseconds of a long press that opens a prize's tips. */
const holdTime = 1000;

/** Popup to wish for a prize. The parameter is the current wish, or 0. */
export abstract class WishWindow extends GamePanelProxy<number> {
  abstract readonly lottery: FestivalLottery;

  override getUIClass = () => PanelWish;
  override getSortOrder = () => LayerOrder.EjectLevel;
}

interface Candidate {
  prize: LotteryPrize;
  /** Number of times that the prize can still be won. */
  left: number;
}

class PanelWish extends GamePanel<WishWindow> {
  private prizes: readonly LotteryPrize[] = [];
  /**
   * `refId` of the marked prize, or 0 for none. It starts as the current wish, so that prize is
   * marked when the popup opens.
   */
  private chosen = 0;

  override async initAsync(wish: number): Promise<void> {
    await super.initAsync(wish);
    const { type, tables } = this.proxy.lottery;
    this.prizes = (await DI.ModelMgr.ModelAct.tableOf<LotteryPrize>(type, tables.prizes)) ?? [];
  }

  override init(wish: number): void {
    this.chosen = wish;
    this.com.tm('list', List).initVirtualList(this, this.showCandidate, this.choose);
    this.com.tm('btn_select').setClick(this.confirm, this);
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await this.proxy.lottery.askWins();
    // The popup can be closed while the answer is on its way.
    if (!this.isValid) return;
    const candidates = this.prizes
      .filter(({ type }) => type === wishable)
      .toSorted((a, b) => a.refId - b.refId)
      .map((prize): Candidate => {
        // A prize that the answer does not mention, or a missing answer, counts as never won.
        const { obtainNum = 0 } = answer?.likeInfo.find(won => won.rewardRefId === prize.refId) ?? {};
        // A prize that can be won 3 times and was won once has 2 left. Without `availableTimes`
        // the limit is 0, and `choose` turns the prize down.
        return { prize, left: (prize.availableTimes ?? 0) - obtainNum };
      });
    this.com.tm('list', List).update(candidates);
  }

  private showCandidate(_index: number, cell: Component, { prize, left }: Candidate): void {
    const [goods] = prize.reward;
    fillCell(cell.tm('com_item'), { refId: goods.refId, number: 0 }, false);
    cell.setSelectedPage('select', prize.refId === this.chosen ? '1' : '0');
    cell.tm('lb_count').text = StringUtil.format(FW.G_W('剩余:{0}'), left);
    showTipsOnLongPress(cell, goods, holdTime);
  }

  /**
   * A used-up prize stays in the list but can't be chosen, and the earlier choice remains.
   */
  private choose(_index: number, _cell: Component, { prize, left }: Candidate): void {
    if (left <= 0) {
      DI.showTipFW('心仪奖励获取已达上限');
      return;
    }
    this.chosen = prize.refId;
    // Draws the cells again, which moves the mark from the old choice to the new one.
    this.com.tm('list', List).refreshVirtualList();
  }

  private async confirm(): Promise<void> {
    if (this.chosen <= 0) {
      DI.showTipFW('未选择心仪奖励');
      return;
    }
    // The popup closes only if the server accepts the wish. After a refusal it stays open with the
    // choice kept.
    if ((await this.proxy.lottery.wish(this.chosen)) && this.isValid) this.unload();
  }
}
