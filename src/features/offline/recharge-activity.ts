/*
 * Shows five pages of rewards behind tabs, using three components that are made visible in turn.
 * `showPage` picks the component and fills it either with one set of goods from `rewardOf` or with
 * a list of tiers from `showTiers`. Only the first page talks to the server: it asks whether the
 * gift was taken, and `take` claims it. The flag `_hasTake` links these two to `showKey`, which
 * draws the button.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RequestRechargeHaoPingInfo, RequestRechargeHaoPingReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards for activities outside the game. Only the gift for a review is claimed here. */
export class RechargeActivity extends GameLayerProxy {
  override getUIClass = () => LayerRechargeActivity;
  override getUrl = () => 'ui://线下活动/线下活动_主界面';
}

/**
 * The order matters, since `showPage` picks by index: 0 for a single reward, 1 for tiers, 2 for
 * the last page.
 */
const contents = ['com_small_recharge', 'com_list_recharge', 'com_big_recharge'] as const;
/**
 * Names the page numbers that the code compares with. Pages 1 and 3 have no name and are handled
 * as the remaining case.
 */
const [review, , perDay, , match] = [0, 1, 2, 3, 4];
const inYuan = 0.001;

interface Tier {
  number: number;
  reward: Goods[];
}

class LayerRechargeActivity extends GameLayer<RechargeActivity> {
  override readonly tables = [
    'rechargeActivityConfigRef',
    'rechargeActivityDailyRef',
    'rechargeActivityCommentRef',
    'rechargeActivityDialyMatchRef',
    'rechargeActivityServerOpenRef',
    'rechargeActivityTotalRef',
  ] as const;
  override readonly closesForOthers = true;

  /**
   * False until the server or a successful claim says otherwise, so the button can be clickable
   * for a moment before the first answer.
   */
  private _hasTake = false;

  override init(): void {
    const { com } = this;
    const tabs = com.tm('list_page', List);
    tabs.init(
      this,
      (_index, tab: Component, name: string) => {
        tab.text = FW.G_W(name);
      },
      this.showPage,
    );
    com.tm('com_small_recharge.按钮_领取').setClick(this.take, this);
  }

  override enter(): void {
    // Closes the window when this event is raised anywhere in the game.
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.unload);
    const tabs = this.com.tm('list_page', List);
    tabs.update(setting('tabNames'));
    tabs.selectedIndex = 0;
    this.showPage(0);
  }

  private showPage(page: number): void {
    const { com } = this;
    const isList = page > 1 && page < match;
    // Pages 0 and 1 give index 0, pages 2 and 3 give 1, and page 4 gives 2.
    const shown = contents[page === match ? 2 : Number(isList)];
    for (const name of contents) com.tm(name).visible = name === shown;
    const content = com.tm(shown);
    content.tm('lb_desc').text = FW.G_W(setting('tabDesc')[page] ?? '');
    if (isList) showTiers(content.tm('list', List), page);
    else showGoods(content.tm('list_reward', List), rewardOf(page));
    // Page 1 uses the same component as page 0 but has nothing to claim, so the button is switched
    // on every change of page.
    com.tm('com_small_recharge.按钮_领取').visible = page === review;
    if (page === review) void this.askForReview();
  }

  // ---- Gift for a review

  private async askForReview(): Promise<void> {
    // Draws the button from what is known already, then once more when the answer is in. If the
    // request fails, the first drawing stands.
    this.showKey();
    const answer = await DI.Net.send(new RequestRechargeHaoPingInfo());
    if (!answer || !this.isEnter) return;
    this._hasTake = answer.take === 1;
    this.showKey();
  }

  private async take(): Promise<void> {
    const answer = await sendOnce(new RequestRechargeHaoPingReward());
    if (!answer) return;
    // Shown even if the window has been closed meanwhile, because the goods have been granted.
    // Only the button needs the window.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    if (!this.isEnter) return;
    this._hasTake = true;
    this.showKey();
  }

  private showKey(): void {
    const key = this.com.tm('com_small_recharge.按钮_领取');
    key.enabled = !this._hasTake;
    key.text = FW.G_W(this._hasTake ? '已领取' : '领取');
    // The red dot appears exactly while the gift can be claimed.
    key.setSelectedPage('红点', !this._hasTake);
  }
}

/** `tabNames` and `tabDesc` have one entry for each page. */
const setting = settingsOf('rechargeActivityConfigRef');

/**
 * Serves the pages with a single reward: 0, 1 and 4. Each reads the first row of its own table,
 * and an empty table gives no goods.
 */
function rewardOf(page: number): readonly Goods[] {
  const {
    RefMgrrechargeActivityCommentRef: comment,
    RefMgrrechargeActivityServerOpenRef: opening,
    RefMgrrechargeActivityDialyMatchRef: daily,
  } = DI.Ref;
  const table = page === review ? comment : page === match ? daily : opening;
  return table.getRefAll()[0]?.reward ?? [];
}

function showTiers(list: List, page: number): void {
  const { RefMgrrechargeActivityDailyRef, RefMgrrechargeActivityTotalRef } = DI.Ref;
  const isPerDay = page === perDay;
  const words = FW.G_W(isPerDay ? '单日累计充值' : '历史累计充值');
  // Pages 2 and 3 share this list, and the row function holds on to `words`. It must therefore be
  // set anew on each visit, before the update draws the rows.
  list.init(undefined, (_index, row: Component, { number, reward }: Tier) => {
    // A finished title reads, for example, `历史累计充值100元`.
    row.tm('title').text = words + GameConsts.changeGold(number, inYuan) + FW.G_W('元');
    showGoods(row.tm('list_reward', List), reward);
  });
  list.update((isPerDay ? RefMgrrechargeActivityDailyRef : RefMgrrechargeActivityTotalRef).getRefAll());
}
