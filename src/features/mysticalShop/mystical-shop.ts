/*
 * Shows the shop's current goods and handles buying, refreshing and the switch for automatic
 * purchases. `load` fetches the state into `answer`, and `showAnswer` draws the window from it. A
 * purchase ends in another `load`, while a refresh merges its own answer in `takeNews` and draws
 * again. A click on refresh passes in turn the daily limit, `askToRefresh` and the warning about
 * unpaid goods before the request is sent. Both confirmations that the window opens itself are
 * void once the day has changed.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import type { CmdShopListRspMsg, CmdShopRefreshRspMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { TimeUtil } from '#app/utils/time-util';
import { refreshAt } from '#app/widgets/refresh-at';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { askToRefresh, refreshShop, showRefreshPrice } from '#app/widgets/trade/refresh-button';
import { listedItems, priceOf, type ShopTableItem } from '#app/widgets/trade/shop-item';
import { showResources } from '#app/widgets/trade/show-resources';
import { showShopItem } from '#app/widgets/trade/show-shop-item';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';

/** The mystical shop. Its goods change with each refresh and can be bought once. */
export class MysticalShop extends GameLayerProxy {
  override getUIClass = () => LayerMysticalShop;
  override getUrl = () => 'ui://神秘商店/组件_神秘商店';
}

class LayerMysticalShop extends GameLayer<MysticalShop> {
  override readonly tables = ['shopRef', 'shopLabelRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  /**
   * Set in `init`, before any request, as each of them needs the shop's id.
   */
  private label!: ShopLabelRow;
  /**
   * Last known state of the shop, undefined until the first load succeeds. Changes replace the
   * object instead of writing into it.
   */
  private answer: CmdShopListRspMsg | undefined;
  /** Goods that the player couldn't afford to buy automatically at the last refresh. */
  private unpaid: readonly number[] = [];

  override init(): void {
    const { com } = this;
    this.label = DI.Ref.RefMgrshopLabelRef.getRef('key', 'bazaar')!;
    com.tm('list', List).init(this, this.showShopItem);
    const shopId = this.label.id;
    com
      .tm('btn_autoList')
      .setClick(() => DI.CtrlMgr.CtrlMysticalShop!.MysticalShopAutoChoose.load({ shopId }));
    com.tm('btn_auto', Toggle).setOn('changed', this.switchAutoBuying, this);
    com.tm('btn_refresh').setClick(this.onBtnRefreshClick, this);
  }

  override enter(): void {
    showResources(this, { com_gold: Currency.gold, com_diamond: Currency.diamonds });
    // A new choice of automatic goods changes `refIdList`, so the shop is fetched again to redraw
    // the marks.
    this.listen(DI.DIEvent, DIEventType.SHOP_AUTO_CHOOSE, this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(this.label.id);
    // A failed request leaves the goods shown before in place.
    if (!answer || !this.isEnter) return;
    // Must be stored before drawing, because `showShopItem` reads `refIdList` from the field and
    // not from an argument.
    this.answer = answer;
    void this.showAnswer(answer);
  }

  /**
   * Draws everything at once except the count of paid refreshes, which waits for the daily limit.
   */
  private async showAnswer(answer: CmdShopListRspMsg): Promise<void> {
    const { com, label } = this;
    const { freeRefreshCount, nextFreeRefreshCountTime, nextResetTime, todayRefreshBuyCount } = answer;
    com.tm('list', List).update(listedItems(answer.shops));
    com.tm('btn_auto', Toggle).selected = answer.auto;

    const key = com.tm('btn_refresh');
    // A limit of 0 in the table counts as 10. With all of them left the button reads `刷新(10/10)`.
    const most = label.refreshParam.recoverMaxTimes || 10;
    // The price icon is needed only when no free refresh is left; `showRefreshPrice` then writes
    // the label.
    key.tm('icon').visible = !freeRefreshCount;
    if (freeRefreshCount) key.tm('title').text = `${FW.G_W('刷新')}(${freeRefreshCount}/${most})`;
    else showRefreshPrice(key, label, answer);
    com.setSelectedPage('倒计时', nextFreeRefreshCountTime > 0);
    showTimeLeft(this, com.tm('lb_time'), nextFreeRefreshCountTime, { write: TimeUtil.timeSec2HMSStr });
    // Loads the shop again when the next free refresh is due or the day resets, so an open window
    // doesn't keep showing old goods.
    refreshAt(this, [nextFreeRefreshCountTime, nextResetTime], () => this.load());

    const limit = await paidRefreshesADay();
    // The window may have closed while the limit was being fetched.
    if (this.isValid) com.tm('lb_refresh').text = `${todayRefreshBuyCount}/${limit}`;
  }

  private showShopItem(_index: number, cell: Component, ware: ShopTableItem): void {
    showShopItem(cell, ware, { currency: 'btn_buy.icon', cost: 'btn_buy.title', discount: 'lb_discount' });
    // Marks wares that the player has chosen for automatic buying, whether or not the switch is
    // on.
    cell.setSelectedPage('自动购买', !!this.answer?.refIdList.includes(ware.refShop.shopRefId));
    cell.tm('btn_buy').setClick(() => this.askToBuy(ware));
  }

  // ---- Buying

  private askToBuy(ware: ShopTableItem): void {
    // Checked before the dialog opens, so the player is never asked to confirm a purchase that he
    // can't pay for.
    const reason = refusalOf(ware);
    if (reason) {
      DI.showTip(reason);
      return;
    }
    const { name, item } = ware.refShop;
    // The amount owned of the ware itself, not of the currency that pays for it.
    const owned = BigNum.shortNum(DI.ModelMgr.ModelBag.getBagItemNum(item[0].refId));
    const green = (text: string) => `[color=#18bc1c]${text}[/color]`;
    // The dialog can stay open past midnight, when the shop has new goods. `unlessDayChanged` then
    // runs the second function, which shows a tip, instead of buying a ware of the day before.
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: `${FW.G_W('是否购买')}${green(FW.G_W(name))}${FW.G_W('（拥有:')}${green(owned)}${FW.G_W('）')}`,
      isRich: true,
      isDouble: true,
      rightCallback: unlessDayChanged(
        () => this.buy(ware),
        () => DI.showTipFW('商品已刷新'),
      ),
    });
  }

  /**
   * Loads the shop again after a successful purchase, which is what makes the ware appear as sold
   * out. If the purchase fails, nothing is redrawn.
   */
  private async buy({ refShop }: ShopTableItem): Promise<void> {
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    const answer = await ModelGameCopyExpedition.CmdShopPurchaseReqMsg(refShop.shopType, refShop.shopRefId);
    if (answer && this.isEnter) await this.load();
  }

  // ---- Refreshing

  private async onBtnRefreshClick(): Promise<void> {
    const { answer } = this;
    // Before the first load neither the price nor the remaining refreshes are known, so the click
    // does nothing.
    if (!answer) return;
    const limit = await paidRefreshesADay();
    if (!this.isEnter) return;
    // The limit counts paid refreshes only. With a limit of 10 and 10 already bought, a click is
    // still accepted as long as a free refresh is left.
    if (!answer.freeRefreshCount && answer.todayRefreshBuyCount >= limit) {
      DI.showTipFW('今日刷新次数已达上限');
      return;
    }
    // The warning runs as the continuation of `askToRefresh`, so it comes after any question about
    // the price.
    askToRefresh(this.label, answer, () => this.warnOfUnpaid());
  }

  /**
   * Refreshes straight away unless automatic buying is on and the last refresh left goods that
   * couldn't be paid for. It goes by that earlier result and doesn't compare prices with the
   * player's present money.
   */
  private warnOfUnpaid(): void {
    if (!this.answer?.auto || !this.unpaid.length) {
      void this.refresh();
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('主公，你当前的货币不足，可能导致部分商品自动购买失败，是否要继续刷新'),
      isRich: true,
      isDouble: true,
      showCheckBox: true,
      isCheck: true,
      checkBoxText: FW.G_W('本次登录不再弹出此提示'),
      checkBoxKey: 'canNotAutoBuyRefId',
      rightCallback: unlessDayChanged(
        () => this.refresh(),
        () => DI.showTipFW('商品已刷新'),
      ),
    });
  }

  /**
   * Without news, for example after a failed request, the old goods and the old `unpaid` list
   * remain.
   */
  private async refresh(): Promise<void> {
    const news = await refreshShop(this, this.com.tm('btn_refresh'), this.label);
    if (news) this.takeNews(news);
  }

  /** Shows the new goods, and those that were bought automatically. */
  private takeNews({ rewardList, canNotAutoBuyRefId, ...news }: CmdShopRefreshRspMsg): void {
    // Replaced at each refresh, so an empty list ends the warnings.
    this.unpaid = canNotAutoBuyRefId;
    // The refresh answer lacks some fields of the full list, so it is laid over the old state.
    // `answer` is set by now, since a click on refresh goes no further without it.
    this.answer = { ...this.answer!, ...news };
    void this.showAnswer(this.answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(rewardList?.tlCmdGoods);
  }

  /**
   * The toggle has already flipped when this runs, so its state is the one requested. The server
   * decides: its answer is stored, and if none comes the toggle returns to the last known state.
   */
  private async switchAutoBuying(): Promise<void> {
    const toggle = this.com.tm('btn_auto', Toggle);
    const { ModelMysticalShop } = DI.ModelMgr;
    const answer = await ModelMysticalShop.CmdShopBuyAutoStatusReqMsg(this.label.id, toggle.selected);
    if (!this.answer || !this.isValid) return;
    if (answer) this.answer = { ...this.answer, auto: answer.auto };
    toggle.selected = this.answer.auto;
  }
}

/** Returns why the player can't buy an item, or `undefined` if he can. */
function refusalOf(ware: ShopTableItem): string | undefined {
  // Comes first, so a sold-out ware is reported as such even if the player also lacks the money.
  if (ware.cmdShopVO.sellOut) return FW.G_W('已售完');
  const { refId, number } = priceOf(ware);
  // Owning exactly the price is enough.
  if (DI.ModelMgr.ModelBag.getBagItemNum(refId) >= number) return undefined;
  const name = FW.G_W(DI.Ref.getItemNameById(refId));
  // The currency's name selects the ending: `元宝不足，请前往充值` sends the player to recharge, while
  // `铜钱不足无法购买` only states the lack.
  return name + FW.G_W(name.includes('元宝') ? '不足，请前往充值' : '不足无法购买');
}

async function paidRefreshesADay(): Promise<number> {
  // A missing answer or effect gives 0, and then every paid refresh is refused while free ones
  // still work.
  const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey('shopRefreshCountBuff');
  return answer?.effect[0]?.number ?? 0;
}
