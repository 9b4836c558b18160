/*
 * Shows the state of a cave as the server reports it and sends the player's draws and refills.
 * Both go out through `ask`, whose success makes `refresh` fetch the cave again and `show` redraw
 * the page, so the counts are never worked out on the client. A wish made in the picker comes back
 * as a signal and leads to the same `refresh`. The compass count follows the item cache instead
 * and needs no request.
 */
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { CaveInfo } from './beast-event';
import { BeastPage, TabBeastPage } from './page';
import type { WishPicker } from './wish-picker';

/** Hunt page: the player draws treasures from a cave until none is left, and can wish for one of them. */
export abstract class BeastHunt extends BeastPage {
  abstract readonly picker: (new () => WishPicker) & ProxyClass;

  override getUIClass = () => TabHunt;
}

type Lying = CaveInfo['groupList'][number];

class TabHunt extends TabBeastPage<BeastHunt> {
  protected override readonly topic = 'hunt';

  override init(): void {
    super.init();
    const { com, event, proxy } = this;
    com.tm('list', List).initVirtualList(undefined, (_index, cell: Component, { refId, isLike }: Lying) => {
      fillCell(cell.tm('com_icon'), this.goodsOf(refId));
      cell.setSelectedPage('isLove', isLike);
    });
    const choose = () => proxy.addPanel(proxy.picker);
    com.tm('btn_refreshReward').setClick(choose);
    // Optional: a design without this second button is fine, hence `find` and `?.`.
    com.find('btn_refreshReward2')?.setClick(choose);
    com.tm('btn_treasure').setClick(() => this.ask(event.draw));
    com.tm('btn_reset').setClick(this.offerRefill, this);
    com.tm('btn_add').setClick(() => DI.DIEvent.dispatchEvent(event.signals.openPage, event.pages.packs));
    this.showCompasses();
  }

  override enter(): void {
    super.enter();
    this.listen(DI.DIEvent, this.event.signals.wished, this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCompasses);
    void this.refresh();
  }

  /**
   * Relies on the tables having a row for each treasure that the server names. Only the first good
   * of the reward is shown.
   */
  private goodsOf(refId: number): Goods {
    return this.data.treasures.find(treasure => treasure.refId === refId)!.reward[0];
  }

  /**
   * The page may have closed while the answer was on its way, so `isValid` is checked after the
   * await. Without an answer the old state stays on screen.
   */
  protected override async refresh(): Promise<void> {
    const info = await this.event.askCave();
    if (info && this.isValid) this.show(info);
  }

  private show({ groupList, allLotteryNumber, resettingNumber }: CaveInfo): void {
    const { com, data, event } = this;
    const left = groupList.filter(({ isGet }) => !isGet);
    const wish = groupList.find(({ isLike }) => isLike);
    // A wished treasure counts as 1 and the others as 0, so it moves to the front. The sort is
    // stable and keeps the rest in the server's order.
    com.tm('list', List).update(left.toSorted((a, b) => Number(b.isLike) - Number(a.isLike)));
    com.tm('lb_last_count').text = String(left.length);
    com.tm('lb_count').text = `${allLotteryNumber}/${data.drawsADay}`;
    // Counts down: with 4 rows in `refills` and 1 refill used, this reads 3/4.
    com.tm('lb_resetCount').text = `${data.refills.length - resettingNumber}/${data.refills.length}`;

    // A final wish stays visible after it has been drawn.
    const isShown = !!wish && (event.isWishFinal || !wish.isGet);
    com.setSelectedPage('noLike', !wish || wish.isGet);
    com.tm('com_icon').visible = isShown;
    if (isShown) fillCell(com.tm('com_icon'), this.goodsOf(wish.refId));
    this.showRefill(resettingNumber);
  }

  private showCompasses(): void {
    const { com } = this;
    const { ModelBag } = DI.ModelMgr;
    const { refId, number } = this.data.drawCost;
    const owned = ModelBag.getBagItemNum(refId);
    ModelBag.setResIcon(com.tm('btn_treasure.icon_consume'), refId, false);
    ModelBag.setResIcon(com.tm('com_consume.icon'), refId, false);
    com.tm('btn_treasure.title').text = `x${number}${DI.Ref.getItemNameById(refId)}`;
    com.tm('com_consume.lb_cost').text = String(owned);
    com.tm('btn_treasure').setSelectedPage('hasRed', owned > 0);
  }

  // ---- Refilling the cave

  private showRefill(refills: number): void {
    // `refills` is the number already used, and so also the index of the next price. With 4 rows,
    // 0 to 3 find a price, while 4 finds none and disables the button.
    const key = this.com.tm('btn_reset');
    const price = this.data.refills[refills];
    key.enabled = refills < this.data.refills.length;
    if (!key.enabled) key.text = FW.G_W('已达上限');
    else if (price?.number) key.text = price.number + DI.Ref.getItemNameById(price.refId);
    else key.text = FW.G_W('本次免费');
  }

  private offerRefill(): void {
    // The label stands for the price that the player agrees to. `showRefill` rewrites it with each
    // new state.
    const price = this.com.tm('btn_reset').text;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('是否确定重置奖励'),
      isRich: true,
      isDouble: true,
      rightCallback: () => {
        // The price has risen if an earlier refill was answered while the question was open.
        if (this.com.tm('btn_reset').text === price) void this.ask(this.event.refill);
      },
    });
  }

  /**
   * The reload runs inside `askOnce` too, so the request counts as pending until the new state has
   * been asked for and shown.
   */
  private async ask(action: () => Promise<boolean>): Promise<void> {
    await this.askOnce(async () => {
      if ((await action()) && this.isValid) await this.refresh();
    });
  }
}
