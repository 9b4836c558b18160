/*
 * Draws one page of week cards, a left and a right one. The page keeps only its number and the end
 * of the sale; the cards come from `weekCardsOn` at each draw. It draws on entering and again
 * whenever the state of the cards is announced, which is also how cards appear that weren't loaded
 * at first.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { dayState, showDay } from '#app/widgets/offers/show-day';
import { showBuyButton } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { cardOffers, takeDay, weekCardsOn } from './known-cards';
import { buyEndOf, canTake, type WeekCard, type WeekCardRow } from './week-cards';

interface Params {
  page: number;
  name: string;
}

/** Page with two cards that give the same kind of goods. */
export class ProxyTabActivityWeekCard extends GameTabProxy<Params> {
  override getUIClass = () => TabActivityWeekCard;
  override getUrl = () => 'ui://超值周卡/组件_超值周卡_分页';
}

class TabActivityWeekCard extends GameTab<ProxyTabActivityWeekCard> {
  private page = 0;
  /** End of the sale, in seconds. */
  private buyEnd = 0;

  override init({ page, name }: Params): void {
    this.page = page;
    // In seconds, like the server time it is compared with in `showCard`.
    this.buyEnd = buyEndOf(DI.ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.weekcard));
    this.com.setSelectedPage('页', name);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_WEEK_CARD_INFO, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Takes the first two cards of the page. A missing one is `undefined` and hides its side, so
    // both sides stay hidden until the state is loaded.
    const [left, right] = weekCardsOn(this.page);
    this.showCard(this.com.tm('com_left', Component), left);
    this.showCard(this.com.tm('com_right', Component), right);
  }

  private showCard(com: Component, card: WeekCard | undefined): void {
    com.visible = !!card;
    if (!card) return;
    const { row, isBought, due, taken } = card;
    // Only a card that wasn't bought can be out of date: a bought one keeps its days after the
    // sale ends. The sale is over from the very second of `buyEnd`.
    const isOver = !isBought && DI.ModelMgr.ModelTime.serverTime >= this.buyEnd;
    const state = canTake(card) ? '可领取' : '已领取';
    com.setSelectedPage('过期', isOver);
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    // `state` matters only for a bought card; any other shows "未购买".
    com.setSelectedPage('状态', isBought ? state : '未购买');
    com.tm('text_total').text = totalOf(row);
    // Integer keys come in ascending order, so this is the lowest day. Its first goods stand for
    // the whole card.
    const [first] = Object.values(row.perDayReward);
    com.tm('com_goods', ViewGoods).updateByRefId(first[0].refId);
    for (const [day, goods] of Object.entries(row.perDayReward)) {
      const state = dayState(Number(day), due, taken);
      // Needs a component `com_node1`, `com_node2` and so on for each day in the row. Only the
      // first goods of a day are shown.
      showDay(com.tm2(`com_node${day}`, Component), { day: Number(day), goods: goods.slice(0, 1), state });
    }
    // The counts are fixed, one left and none bought; whether the card is bought shows in the page
    // "状态" set above.
    showBuyButton(com.tm('btn_buy', Component), { row, bought: 0, left: 1 }, cardOffers());
    // `card` is the state at this draw, and `takeDay` asks for the day after `taken`. The redraw
    // after a notice gives the button the new state.
    com.tm('btn_get').setClick(() => takeDay(card));
    com.tm('btn_out_of_date').setClick(() => DI.showTipFW('购买已结束，请期待下次活动'));
    // With seven days in the row, `taken` of 7 says "已领完", and 6 says "今日已领".
    const isDone = taken >= Object.keys(row.perDayReward).length;
    com.tm('btn_got').text = FW.G_W(isDone ? '已领完' : '今日已领');
  }
}

/** Total of all days of a card: "350突破丹". */
function totalOf({ perDayReward }: WeekCardRow): string {
  // Counts the first goods of each day, and of those only the ones of the same kind as on the
  // first day: seven days with 50 each make 350. The row needs at least one day, as `goods[0]` is
  // read without a check.
  const goods = Object.values(perDayReward).map(([first]) => first);
  const sum = goods
    .filter(({ refId }) => refId === goods[0].refId)
    .reduce((total, { number }) => total + number, 0);
  return BigNum.shortNumNew(sum) + FW.G_W(DI.Ref.getItemNameById(goods[0].refId));
}
