/*
 * Extends the basic shop with a button that replaces its items, and defines two shops that use it.
 * A tap goes through `askToRefresh`, which calls back into `refresh`; the server's news then
 * reaches `takeNews`, which merges it into `answer` and redraws. Subclasses change single steps:
 * when to ask, when to reload, and what to do with the news.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdShopListRspMsg, CmdShopRefreshRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { askToRefresh, refreshShop, showRefreshPrice } from '#app/widgets/trade/refresh-button';
import { ProxyTabShopBase, TabShopBase } from './tab-shop-base';

/** A shop whose items the player can refresh. */
export abstract class TabShopRestocked extends TabShopBase {
  /** Whether to ask for a confirmation with the price even if the refresh is free. */
  protected readonly alwaysAsks: boolean = false;

  override init(): void {
    // The basic shop sets up its list here, so overrides must call `super.init`.
    super.init();
    this.com.tm('btn_refresh').setClick(this.onBtnRefreshClick, this);
  }

  protected override updateView(answer: CmdShopListRspMsg): void {
    super.updateView(answer);
    const key = this.com.tm('btn_refresh');
    key.setSelectedPage('免费', answer.freeRefreshCount > 0);
    showRefreshPrice(key, this.label, answer);
  }

  private onBtnRefreshClick(): void {
    const { answer } = this;
    // Before the first answer there is no price or count to ask with, so the tap does nothing.
    if (!answer) return;
    // Passing 0 free refreshes makes the question treat the refresh as a paid one. Only the copy
    // is changed; `this.answer` keeps the real count, which the button shows.
    const freeRefreshCount = this.alwaysAsks ? 0 : answer.freeRefreshCount;
    askToRefresh(this.label, { ...answer, freeRefreshCount }, () => this.refresh());
  }

  private async refresh(): Promise<void> {
    // A link may have opened this shop again just after the question.
    if (!this.isEnter) return;
    const news = await refreshShop(this, this.com.tm('btn_refresh'), this.label);
    // Without news, the items and counts stay as they are.
    if (news) this.takeNews(news);
  }

  /** Shows the new items and keeps the rest of the data. */
  protected takeNews({
    shops,
    todayRefreshBuyCount,
    freeRefreshCount,
    nextFreeRefreshCountTime,
  }: CmdShopRefreshRspMsg): void {
    // Picks the four fields by name, so that nothing else in the message can overwrite `answer`.
    // The rest, such as `nextResetTime`, comes from the last full load.
    const news = { shops, todayRefreshBuyCount, freeRefreshCount, nextFreeRefreshCountTime };
    // `answer` is set by now, since `onBtnRefreshClick` returns early without it.
    this.answer = { ...this.answer!, ...news };
    this.updateView(this.answer);
  }
}

export class ProxyTabShopWuJiang extends ProxyTabShopBase {
  override readonly shopKey = 'monster';
  /**
   * `TabShopWuJiang` is declared further down; the arrow function reads it only when called, after
   * the module has loaded.
   */
  override getUIClass = () => TabShopWuJiang;
  override getUrl = () => 'ui://商店/组件_基础商城_武将商城';
}

class TabShopWuJiang extends TabShopRestocked {
  override init(): void {
    super.init();
    this.com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.hunyushangdian));
  }

  protected override refreshTimes(answer: CmdShopListRspMsg): number[] {
    // Reloads at the daily reset and also when the next free refresh arrives, so the button turns
    // free by itself.
    return [...super.refreshTimes(answer), answer.nextFreeRefreshCountTime];
  }
}

/** Shop for the points of the treasure wheel. */
export class ProxyTabShopDuoBao extends ProxyTabShopBase {
  override readonly shopKey = 'treasure';
  override getUIClass = () => TabShopDuoBao;
  override getUrl = () => 'ui://商店/组件_积分商城_夺宝商城';
}

class TabShopDuoBao extends TabShopRestocked {
  /**
   * Shows the question with the price even while free refreshes are left.
   */
  protected override readonly alwaysAsks = true;

  protected override updateView(answer: CmdShopListRspMsg): void {
    super.updateView(answer);
    const label = this.com.tm('text_refreshTime');
    // Counts down to the daily reset, not to the next free refresh. The inherited `refreshTimes`
    // reloads the shop at that same time.
    showTimeLeft(this, label, answer.nextResetTime, { write: TimeUtil.timeSec2HMSStr });
  }
}
