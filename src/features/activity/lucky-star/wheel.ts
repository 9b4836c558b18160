/*
 * Runs the lucky star wheel: choosing rewards, paying for draws, animating them and resetting the
 * round. The state comes from the server's answers; `showTurn` stores the chosen and drawn ids and
 * redraws the stars, round, price and light from them. `playKey` is set from the request of a draw
 * to the end of its animation, so that a late answer to `load` can't redraw the wheel in between.
 * Since the player may leave during a request, `load`, `draw` and `reset` check `isEnter` before
 * they touch the view.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { Goods } from '#app/ref/row-shapes';
import { spellOut } from '#app/utils/spell-out';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { LayerWheel } from '../wheels/layer-wheel';
import { RunningLight } from '../wheels/running-light';
import { starCount } from './rows';
import { showStar, starsOf } from './show-star';

/** Wheel of twelve stars. The player selects their rewards, and a running light shows which one is drawn. */
export class LuckStarMian extends GameLayerProxy {
  override getUIClass = () => LayerLuckStarMian;
  override getUrl = () => 'ui://福星转盘/组件_福星_转盘';
}

class LayerLuckStarMian extends LayerWheel<LuckStarMian> {
  /** Rewards of the stars, and those already drawn in this round. */
  private selectResIds: readonly number[] = [];
  /**
   * Its length is the number of draws made, which decides the price, the round text and whether
   * choosing is still allowed.
   */
  private useResIds: readonly number[] = [];
  private stars!: Component[];
  private light!: RunningLight;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // Awaited because `enter()` depends on the activity data: without an `activityID` it unloads
    // the screen.
    await model().requestActivityInfo();
  }

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    this.stars = starsOf(com);
    for (const star of this.stars) star.tm('com_icon', ViewGoodsItem).showTips = true;
    this.light = new RunningLight(this, this.stars);
    const clicks: Readonly<Record<string, () => unknown>> = {
      btn_luck: () => this.draw(),
      btn_reset: () => this.askToReset(),
      btn_buyEntrance: () => CtrlMgr.CtrlLuckStar!.luckStarGift.load(),
      btn_add: () => this.cost && CtrlMgr.CtrlBag.showItemFrom(this.cost.refId),
      btn_addItem: () => this.openChoice(),
      btn_choose: () => this.openChoice(),
      btn_help: () => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.fuxingzhuanpan),
    };
    // The busy check runs at the click, so one wrapper covers all these buttons. `draw` repeats it
    // because `LUCKSTAR_AGAIN` calls it without a button.
    for (const [name, click] of Object.entries(clicks)) {
      com.tm(name).setClick(() => this.isBusy() || click());
    }
    // A star with a reward shows the details of the reward instead.
    for (const star of this.stars) star.setClick(() => this.selectResIds.length || this.openChoice());
  }

  override enter(): void {
    if (!model().activityID) {
      // The event is over, or the server did not answer.
      this.unload();
      return;
    }
    // A new selection starts with nothing drawn, so the price falls back to the first row.
    this.listen(DI.DIEvent, DIEventType.LUCKSTAR_SELECT, refIds => this.showTurn(refIds, []));
    this.listen(DI.DIEvent, DIEventType.LUCKSTAR_AGAIN, this.draw);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
    this.listen(DI.CacheMgr.changed, 'CmdActivitySimpleVO', this.showGiftBadge);
    showTimeLeft(this, this.com.tm('text_time'), model().endActivityTime, {
      onEnd: () => DI.CtrlMgr.CtrlLuckStar!.closeScreens(),
    });
    // Clears the wheel right away; the real turn follows when `load` gets its answer.
    this.showTurn([], []);
    this.showGiftBadge();
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await model().requestTurn();
    if (answer && this.isEnter && !this.playKey) this.showTurn(answer.selectResIds, answer.useResIds);
  }

  // ---- View

  private showTurn(chosen: readonly number[], drawn: readonly number[]): void {
    this.selectResIds = chosen;
    this.useResIds = drawn;
    // Only a full selection starts the idle light; a partial one counts as not chosen.
    const isChosen = chosen.length === starCount;
    this.com.setSelectedPage('state', isChosen ? '2' : '1');
    for (const [at, star] of this.stars.entries()) showStar(star, chosen[at], drawn.includes(chosen[at]));
    this.com.tm('text_round').text = StringUtil.format(FW.G_W('第{0}次'), spellOut(drawn.length));
    this.showCost();
    if (isChosen) this.light.idle();
    else this.light.stop();
  }

  /** Price of the next draw. Draws after the last row cost as much as that row. `undefined` once the event is over. */
  private get cost(): Goods | undefined {
    const costs = model().getActivityRefByRefName('luckyStarConsumeRef');
    // After four draws with three rows the index is min(4, 2) = 2, the last row. An empty table
    // gives -1, hence `undefined`.
    return costs[Math.min(this.useResIds.length, costs.length - 1)]?.consume[0];
  }

  private showCost(): void {
    if (!this.cost) return;
    const { refId, number } = this.cost;
    DI.ModelMgr.ModelBag.setResIcon(this.com.tm('loader_cost'), refId, false);
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    this.com.tm('text_count', Label).setVar('count', `${owned}/${number}`).flushVars();
  }

  private showGiftBadge(): void {
    this.com.tm('btn_buyEntrance').setSelectedPage('红点', model().getBuyEntranceRedPoint());
  }

  // ---- Actions

  private openChoice(): void {
    if (this.useResIds.length) DI.showTipFW('本轮已开始抽取，请先重置');
    else DI.CtrlMgr.CtrlLuckStar!.luckSelectReward.load({ lastSelect: this.selectResIds });
  }

  private async draw(): Promise<void> {
    if (this.isBusy()) return;
    // The first text that applies wins; if neither does, the result is `false` and the draw goes
    // ahead.
    const reason =
      (!this.selectResIds.length && '主公尚未配置奖励，无法进行抽奖!') ||
      (this.useResIds.length >= starCount && '已抽取完所有奖励，请重置开启下一轮!');
    if (reason) {
      DI.showTipFW(reason);
      return;
    }
    // Set before the request, not after it, so that an answer to `load` arriving meanwhile is
    // dropped.
    this.playKey = true;
    const answer = await model().draw();
    if (!this.isEnter) return;
    if (!answer) {
      this.playKey = false;
      return;
    }
    // `index` counts from 1 and the light from 0, so 1 becomes position 0, which is `item1`.
    const { selectResIds, useResIds, index, reward } = answer;
    // The new turn is shown only here, since greying the drawn star earlier would give the result
    // away before the light stops.
    const onEnd = () => {
      this.playKey = false;
      const tlCmdGoods = reward[0]?.tlCmdGoods ?? [];
      DI.CtrlMgr.CtrlLuckStar!.luckStarRewardGet.load({ tlCmdGoods, lastCount: 1 });
      this.showTurn(selectResIds, useResIds);
    };
    // A star that the wheel lacks skips the animation.
    if (this.light.has(index - 1)) this.light.runTo(index - 1, { onEnd });
    else onEnd();
  }

  /** Asks first if the round still has rewards. */
  private askToReset(): void {
    const reset = () => this.reset();
    if (this.useResIds.length >= starCount) void reset();
    else DI.CtrlMgr.CtrlLuckStar!.luckStarTips.ask({ callFucn: reset });
  }

  private async reset(): Promise<void> {
    // Checked again because the player may confirm the question long after it was opened.
    if (!this.isEnter || this.isBusy()) return;
    const answer = await model().reset();
    // Without an answer the wheel keeps its present round.
    if (answer && this.isEnter) this.showTurn(answer.selectResIds, answer.useResIds);
  }
}

const model = () => DI.ModelMgr.ModelLuckStar;
