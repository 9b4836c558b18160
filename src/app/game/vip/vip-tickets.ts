/*
 * Lists the vouchers on sale and sells them. `load` asks the server how many of each were bought
 * and stores the answer in `bought`. From that state `isListed` decides which vouchers appear, and
 * `showTicket` decides whether a row shows its bonus or is sold out. Nothing is listed before the
 * first answer, and `load` must run again after a purchase to update both.
 */
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

type Ticket = RefRow<'rechargeTypeRef_2301'>;

/** List of vouchers. The first purchase of each brings a bonus. */
export class VipTickets {
  /**
   * Purchases per voucher from the last answer. A voucher without an entry counts as never bought.
   */
  private bought: readonly { refId: number; count: number }[] = [];

  constructor(
    private readonly com: Component,
    private readonly view: AnyView,
  ) {
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDaiJinQuanDiscount);
    com.tm('list', List).initVirtualList(this, this.showTicket);
  }

  async load(): Promise<void> {
    const type = DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Tick)?.refId;
    // Without a row for this recharge type `type` is undefined and no request is sent.
    const answer = type && (await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type));
    // The screen may have been closed during the request, and its components must not be touched
    // then.
    if (!answer || !this.view.isValid) return;
    // Must be set before the filter below, because `isListed` reads it through `countOf`.
    this.bought = answer.info.buyInfo;
    const tickets = DI.Ref.RefMgrrechargeTypeRef_2301.getRefAll().filter(ticket => this.isListed(ticket));
    this.com.tm('list', List).update(tickets.toSorted((a, b) => (a.order ?? 0) - (b.order ?? 0)));
  }

  private countOf(refId: number): number {
    return this.bought.find(offer => offer.refId === refId)?.count ?? 0;
  }

  /** Some vouchers are only listed with or without a discount, others only after the purchase of a certain one. */
  private isListed({ hide, preRefId, showType }: Ticket): boolean {
    const { isDaiJinQuanDiscount } = DI.ModelMgr.ModelPublicData;
    // A voucher with `preRefId` stays out until that other voucher has been bought at least once.
    if (hide || (preRefId && !this.countOf(preRefId))) return false;
    // Type 1 is listed in both cases. With the discount type 2 joins it, without it type 3 does.
    return showType === 1 || showType === (isDaiJinQuanDiscount ? 2 : 3);
  }

  private showTicket(_index: number, row: Component, ticket: Ticket): void {
    const { refId, reward, reward1 = [], reward2 = [], label = '', count = 0, goodsId } = ticket;
    const { ModelPublicData, ModelRechargeFund } = DI.ModelMgr;
    const bought = this.countOf(refId);
    // A `count` of 0 means no limit. With a `count` of 3, the third purchase sells the voucher
    // out.
    const isSoldOut = count > 0 && bought >= count;
    const [voucher] = reward;
    row.tm('文本_标题').text = `${FW.G_W(DI.Ref.getItemNameById(voucher.refId))}*${voucher.number}`;
    row.setSelectedPage('折扣', !ModelPublicData.isTiShenServer && !isSoldOut);
    // The label, the extra goods and the bonus all disappear after the first purchase, as `bought`
    // is then above 0.
    row.setSelectedPage('标签', !!label && !bought);
    row.tm('文本_标签').text = FW.G_W(label);
    row.setSelectedPage('道具', !!reward2.length && !bought);
    showGoods(row.tm('列表_道具', List), reward2);
    row.setSelectedPage('赠送', !!reward1.length && !bought);
    row
      .tm('文本_赠送', Label)
      .setVar('num', reward1[0]?.number ?? 0)
      .flushVars();

    const button = row.tm('按钮_购买');
    button.text = isSoldOut ? FW.G_W('已售罄') : priceText(goodsId);
    button.enabled = !isSoldOut;
    button.setClick(() => ModelRechargeFund.cmdBuy(RechargeType.Tick, ticket));
  }
}
