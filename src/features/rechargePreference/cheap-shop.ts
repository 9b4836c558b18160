/*
 * The tab sells the packs of the current round and gives away one free gift, both from the same
 * source. showPacks drives it: `pick` chooses the rows for sale, showStock adds the stock to a
 * row, and showRound uses the info for the countdown and the gift. The gift is the row of the
 * round that has no goodsId, so `pick` and showRound split the table between them.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import { fillCell } from '#app/widgets/goods/show-goods';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { isSoldOut, type Pack, packOf, showPacks } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Offers that change daily, with a free gift. */
export class RechargePreferenceCheapShop extends GameTabProxy {
  override getUIClass = () => TabRechargePreferenceCheapShop;
  override getUrl = () => 'ui://开服特惠/组件_开服特惠_特惠商城';
}

class TabRechargePreferenceCheapShop extends GameTab<RechargePreferenceCheapShop> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_901', 'payChannelRef'] as const;

  private readonly source = offersOfKind(RechargeType.ServerOpenPreference);

  override enter(): void {
    showPacks(this, this.com.tm('list', List), this.source, {
      // Rows of other rounds belong to other days. The free row is dropped here because showRound
      // draws it apart from the list.
      pick: (rows, { round }) => rows.filter(row => row.round === round && row.goodsId),
      more: showStock,
      onInfo: info => this.showRound(info),
      onNoAnswer: () => this.unload(),
    });
  }

  private showRound(info: CmdRechargeTypeInfo): void {
    showTimeLeft(this, this.com.tm('lb_time'), info.endTime);
    const rows = DI.Ref.RefMgrrechargeTypeRef_901.getRefAll();
    const gift = rows.find(({ round, goodsId }) => round === info.round && !goodsId);
    // The countdown is already set at this point, so a round without a free row still shows its
    // time and leaves the ticket as it is.
    if (!gift) return;
    const ticket = this.com.tm('com_icon');
    const isTaken = isSoldOut(packOf(gift, info));
    fillCell(ticket.tm('com_icon'), gift.reward[0]);
    ticket.setSelectedPage('状态', isTaken ? '已领取' : '未领取');
    ticket.setSelectedPage('红点', !isTaken);
    // Replaced with each info, because the handler holds that info's gift and state. Tapping a
    // taken gift does nothing.
    ticket.setClick(() => !isTaken && this.source.take(gift));
  }
}

function showStock(row: Component, pack: Pack): void {
  row.tm('com_buy_limit.lb_buy_limit').text = String(pack.left);
  // A sold-out pack stays in the list and only changes its page.
  row.setSelectedPage('状态', isSoldOut(pack) ? '已购买' : '可购买');
}
