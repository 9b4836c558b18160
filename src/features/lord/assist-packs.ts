/*
 * Merges the packs of two recharge tables into one list and joins each row with the number of
 * purchases that the server reports. The constructor only installs the renderer, so the list stays
 * empty until `update` has run. A tap leads to a purchase or to a free claim, depending on whether
 * the row has a `goodsId`. Each `Pack` is a snapshot, so its count changes only with the next
 * `update`.
 */
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { RefRow } from '#app/ref/ref-rows';
import { priceText } from '#app/widgets/offers/price';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showSmallGoods } from './show-small-goods';

interface Pack {
  /** The `RechargeType` that it belongs to. */
  kind: string;
  row: RefRow<'rechargeTypeRef_3101'>;
  /** How often the player has had it. */
  bought: number;
}

/** The page with packs for the lord: some are free, some come anew every day. */
export class AssistPacks {
  constructor(
    private readonly view: AnyView,
    private readonly com: Component,
  ) {
    com.tm('list', List).initVirtualList(this, this.giftRender);
  }

  async update(): Promise<void> {
    const { RefMgrrechargeTypeRef_3101, RefMgrrechargeTypeRef_3201 } = DI.Ref;
    const direct = await packsOf(RechargeType.LordAssist, RefMgrrechargeTypeRef_3101.getRefAll());
    const daily = await packsOf(RechargeType.LordAssistDayLimit, RefMgrrechargeTypeRef_3201.getRefAll());
    // One failed answer leaves the list as it was instead of showing half of the packs. The view
    // may also have closed during the two requests.
    if (!direct || !daily || !this.view.isValid) return;
    this.com.tm('list', List).update([...direct, ...daily].sort(byPrice));
  }

  private giftRender(_index: number, row: Component, pack: Pack): void {
    const { name = '', goodsId, count = 0, reward } = pack.row;
    const button = row.tm('btn_buy');
    row.tm('title').text = FW.G_W(name);
    row.tm('lb_limit').text = `${FW.G_W('限购: ')}${pack.bought}/${count}`;
    row.setSelectedPage('已购买', isSoldOut(pack));
    showSmallGoods(row.tm('list_reward', List), reward);
    button.text = goodsId ? priceText(goodsId) : FW.G_W('免费领取');
    button.setSelectedPage('红点', !goodsId);
    button.setClick(() => onClickBuy(pack));
  }
}

/** Nothing when the server does not say what the player has bought. */
async function packsOf(kind: string, rows: readonly Pack['row'][]): Promise<Pack[] | undefined> {
  const { ModelRechargeFund } = DI.ModelMgr;
  const type = ModelRechargeFund.getRechargeRefIdByType(kind);
  const answer = await ModelRechargeFund.CmdRechargeTypeInfoReqMsg(type);
  // A pack that the answer doesn't list counts as bought 0 times.
  const bought = (refId: number) => answer?.info?.buyInfo.find(buy => buy.refId === refId)?.count ?? 0;
  return answer && rows.map(row => ({ kind, row, bought: bought(row.refId) }));
}

/** A free pack can be had once. */
function isSoldOut({ row: { goodsId, count = 0 }, bought }: Pack): boolean {
  // A priced pack with a count of 3 is sold out at the third purchase; without a count its limit
  // is 0.
  return goodsId ? bought >= count : bought > 0;
}

function byPrice(a: Pack, b: Pack): number {
  // The first difference that isn't 0 decides. An available pack for 30 precedes a sold-out one
  // for 6, because 0 - 1 is negative.
  return (
    Number(isSoldOut(a)) - Number(isSoldOut(b)) ||
    (a.row.price ?? 0) - (b.row.price ?? 0) ||
    a.row.refId - b.row.refId
  );
}

function onClickBuy(pack: Pack): void {
  const { ModelRechargeFund } = DI.ModelMgr;
  const { kind, row } = pack;
  if (isSoldOut(pack)) return;
  if (row.goodsId) {
    ModelRechargeFund.cmdBuy(kind, row);
  } else {
    const type = ModelRechargeFund.getRechargeRefIdByType(kind);
    void ModelRechargeFund.CmdRechargeTypeTakeRewardReqMsg(type, row.refId);
  }
}
