/*
 * Shows one of two weekly plans, with its price, its immediate reward and the daily rewards marked
 * as paid or unpaid. Offers arrive through `followOffers` and are kept in `offers`, while the page
 * keys only change `week`. Both paths end in `show`, which derives everything else from these two
 * fields.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdRechargeExtraActivityDayItem } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type OfferList, offersOfEvent } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { followOffers } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { carnival, carnivalTables } from './table-names';

/** Two plans that pay diamonds daily for a week. Payments arrive by mail. */
export class MergeCarnivalPlan extends GameTabProxy {
  override getUIClass = () => TabMergeCarnivalPlan;
  override getUrl = () => 'ui://合服/组件_合服狂欢_元宝计划';
}

type Plan = RechargeRow & { daysToReward: Readonly<Record<number, Goods[]>> };

/**
 * The values equal the `refId` of the plans' rows, which is how `plan` and `isBought` find their
 * data.
 */
enum Week {
  FirstWeek = 1,
  SecondWeek = 2,
}

const keys = { btn_page1: Week.FirstWeek, btn_page2: Week.SecondWeek };

class TabMergeCarnivalPlan extends GameTab<MergeCarnivalPlan> {
  private readonly source = offersOfEvent(carnival, carnivalTables.plans);
  private offers: OfferList | undefined;
  private week = Week.FirstWeek;

  override init(): void {
    for (const [name, week] of Object.entries(keys)) this.com.tm(name).setClick(() => this.turnTo(week));
    this.com.tm('btn_buy').setClick(this.buy, this);
  }

  override enter(): void {
    followOffers(this, this.source, offers => {
      // An update without offers keeps the last known ones, so the page doesn't lose its plan.
      this.offers = offers ?? this.offers;
      this.show();
    });
  }

  private turnTo(week: Week): void {
    this.week = week;
    this.show();
  }

  private get plan(): Plan | undefined {
    return this.offers?.rows.find(({ refId }) => refId === this.week) as Plan | undefined;
  }

  private get isBought(): boolean {
    return !!this.offers?.info.buyInfo.some(({ refId }) => refId === this.week);
  }

  private show(): void {
    const { com, plan, week, isBought } = this;
    for (const [name, each] of Object.entries(keys)) com.tm(name).setSelectedPage('选中', each === week);
    // The page keys are marked before this check, so switching weeks is visible even while no
    // offers are loaded.
    if (!plan) return;
    com.tm('btn_buy').text = priceText(plan.goodsId);
    com.tm('lb_now').text = StringUtil.format(
      FW.G_W('购买立得{0}元宝，七日奖励每日以邮件送达'),
      plan.reward[0].number,
    );
    com.setSelectedPage('已购买', isBought);
    com.setSelectedPage('折扣', !isBought && DI.ModelMgr.ModelPublicData.isDiscount);
    const paid = this.daysPaid();
    // The renderer is set again on each call because it captures `paid` and `week`. A renderer
    // from an earlier call would mark the days of the plan shown then.
    com.tm('list_reward', List).init(undefined, (index, cell: Component, goods: Goods[]) => {
      cell.setSelectedIndex('天数', index);
      // Days count from 1 and cells from 0, so an entry for day 1 marks cell 0. The list can hold
      // days of both plans, hence the comparison with `week`.
      cell.setSelectedPage(
        '已领取',
        paid.some(({ refId, day }) => refId === week && day === index + 1),
      );
      showGoods(cell.tm('list_reward', List), goods);
    });
    // Integer keys are enumerated in ascending order, so day 1 fills the first cell.
    com.tm('list_reward', List).update(Object.values(plan.daysToReward));
  }

  private daysPaid(): readonly CmdRechargeExtraActivityDayItem[] {
    const { extra } = this.offers?.info ?? {};
    // The paid days come as an encoded message inside the purchase info. Without it, no day is
    // marked.
    if (!extra) return [];
    return DI.Net.protoMgr.decodeDataByName('CmdRechargeExtraActivityDay', extra.message)?.item ?? [];
  }

  private buy(): void {
    // The click handler stays in place after a purchase, so this check stops the same plan from
    // being bought again.
    if (this.plan && !this.isBought) this.source.buy(this.plan);
  }
}
