/*
 * Adds automatic purchases, a countdown to the next free refresh and marks on studied books to a
 * shop with refreshes. On entering, the tab collects the studied books, starts listening for
 * changes and then loads the items. Each answer passes through `updateView`, and `renderListItem`
 * compares the items with `studied`. Changed heroes, changed automatic choices and refreshes all
 * lead to a new load.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdShopListRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import type { ShopItem } from '#app/widgets/trade/shop-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { ProxyTabShopBase } from './tab-shop-base';
import { TabShopRestocked } from './tab-shop-restocked';

/** Sells books of war. Books that the player has chosen are bought automatically when they appear. */
export class ProxyTabShopBingShu extends ProxyTabShopBase {
  override readonly shopKey = 'tactics';
  override getUIClass = () => TabShopBingShu;
  override getUrl = () => 'ui://商店/组件_基础商城_兵书商店';
}

class TabShopBingShu extends TabShopRestocked {
  /** Books that at least one of the player's heroes has studied. */
  private studied = new Set<number>();

  override init(): void {
    super.init();
    const { com } = this;
    const { CtrlMgr } = DI;
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhanfashuoming));
    com.tm('btn_autoBuy').setClick(this.onBtnAutoBuyClick, this);
    com
      .tm('btn_autoBuyList')
      .setClick(() =>
        CtrlMgr.getCtrlMysticalShop(({ MysticalShopAutoChoose }) =>
          MysticalShopAutoChoose.load({ shopId: this.label.id }),
        ),
      );
  }

  override enter(): void {
    // Filled before `super.enter`, which starts the load whose cells read this set.
    this.studied = booksStudied();
    this.listen(DI.CacheMgr.updated, 'CmdMonsterVO', this.heroesChanged);
    this.listen(DI.DIEvent, DIEventType.SHOP_AUTO_CHOOSE, this.load);
    super.enter();
  }

  private heroesChanged(): void {
    // Collected again before the load, so that the redrawn cells show the new marks.
    this.studied = booksStudied();
    void this.load();
  }

  protected override updateView(answer: CmdShopListRspMsg): void {
    super.updateView(answer);
    const { com } = this;
    const { refreshParam, refreshTimesBuyMax = 0 } = this.label;
    const { freeRefreshCount, nextFreeRefreshCountTime, todayRefreshBuyCount } = answer;
    com.tm('btn_autoBuy').setSelectedPage('自动购买勾', answer.auto);
    // Without a maximum, the button shows the plain text instead of a count such as 1/2.
    const most = refreshParam.recoverMaxTimes;
    com.tm('btn_refresh.title2').text = most
      ? StringUtil.format(FW.G_W('免费刷新({0}/{1})'), freeRefreshCount, most)
      : FW.G_W('免费刷新');
    com.tm('text_refreshNum').text = `${todayRefreshBuyCount}/${refreshTimesBuyMax}`;
    // A time of 0 means that no free refresh is pending, so the countdown is hidden.
    com.setSelectedPage('倒计时', nextFreeRefreshCountTime > 0);
    const write = TimeUtil.timeSec2HMSStr;
    showTimeLeft(this, com.tm('text_refreshTime'), nextFreeRefreshCountTime, { write });
  }

  protected override refreshTimes(answer: CmdShopListRspMsg): number[] {
    // Keeps the daily reset and adds the moment at which a free refresh comes back. Without it,
    // the button and the count would stay outdated until the next load.
    return [...super.refreshTimes(answer), answer.nextFreeRefreshCountTime];
  }

  /** Reloads, because the answer to a refresh lacks automatic purchases. */
  protected override takeNews(): void {
    void this.load();
  }

  protected override renderListItem(index: number, cell: Component, ware: ShopItem | undefined): void {
    super.renderListItem(index, cell, ware);
    // Only the first item of a ware decides whether it is marked.
    if (ware) cell.setSelectedPage('已领悟', this.studied.has(ware.refShop.item[0].refId));
  }

  private async onBtnAutoBuyClick(): Promise<void> {
    if (!this.answer) return;
    const { id } = this.label;
    // Asks for the opposite of the state shown. The button changes only after the server has
    // answered, and to the state that the answer gives.
    const news = await DI.ModelMgr.ModelMysticalShop.CmdShopBuyAutoStatusReqMsg(id, !this.answer.auto);
    // The tab may have been left during the request, so its view must not be touched then.
    if (!news || !this.isEnter) return;
    // Reads `this.answer` again after the wait, so data that was loaded in the meantime is kept
    // and only `auto` changes.
    this.answer = { ...this.answer, auto: news.auto };
    this.updateView(this.answer);
  }
}

function booksStudied(): Set<number> {
  const heroes = DI.ModelMgr.ModelHero.getAllCmdHero();
  // The set holds a book once even if several heroes have studied it.
  return new Set(heroes.flatMap(({ tactics }) => tactics.map(({ tacticsRefId }) => tacticsRefId)));
}
