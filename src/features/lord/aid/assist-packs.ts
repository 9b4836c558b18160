/*
 * Merges the packs of two offer sources into one sorted list and handles the taps on their
 * buttons. Each `update` loads both sources in parallel and replaces the list only if both have
 * answered and the view is still valid. Every pack carries the source that it came from, because a
 * purchase or a free claim has to go back through that one.
 */
import { RechargeType } from '#app/enum/recharge';
import { type OfferSource, offersOfKind } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { type Pack, packOf } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showSmallGoods } from './show-small-goods';

interface Offered extends Pack {
  source: OfferSource;
}

/** Page with gift packs for the lord. Some are free, some return every day. */
export class AssistPacks {
  private readonly sources = [RechargeType.LordAssist, RechargeType.LordAssistDayLimit].map(offersOfKind);

  constructor(
    private readonly view: AnyView,
    private readonly com: Component,
  ) {
    com.tm('list', List).initVirtualList(this, this.giftRender);
  }

  async update(): Promise<void> {
    const [direct, daily] = await Promise.all(this.sources.map(packsFrom));
    if (!direct || !daily || !this.view.isValid) return;
    this.com.tm('list', List).update([...direct, ...daily].sort(byPrice));
  }

  private giftRender(_index: number, row: Component, pack: Offered): void {
    const { name = '', goodsId, count = 0, reward } = pack.row;
    const button = row.tm('btn_buy');
    row.tm('title').text = FW.G_W(name);
    row.tm('lb_limit').text = `${FW.G_W('限购: ')}${pack.bought}/${count}`;
    // The page depends on the same test that `byPrice` and `onClickBuy` use, so look, position and
    // tap agree.
    row.setSelectedPage('已购买', isSoldOut(pack));
    showSmallGoods(row.tm('list_reward', List), reward);
    button.text = goodsId ? priceText(goodsId) : FW.G_W('免费领取');
    button.setSelectedPage('红点', !goodsId);
    button.setClick(() => onClickBuy(pack));
  }
}

/** Returns `undefined` if the server doesn't say what the player has bought. */
async function packsFrom(source: OfferSource): Promise<Offered[] | undefined> {
  const offers = await source.load();
  return offers?.rows.map(row => ({ ...packOf(row, offers.info), source }));
}

/** Free packs can be claimed once. */
function isSoldOut({ row: { goodsId, count = 0 }, bought }: Pack): boolean {
  // A paid pack with a `count` of 3 is sold out at 3 purchases, and one without a `count` from the
  // start, as 0 >= 0. A free pack ignores `count` and is gone after the first claim.
  return goodsId ? bought >= count : bought > 0;
}

/**
 * Each difference decides only if the ones before it are 0: sold-out packs last, then the lower
 * price, then the lower id. A missing price counts as 0. A pack for 30 that is still on sale thus
 * precedes a free one that has been claimed, as 0 - 1 is negative.
 */
function byPrice(a: Pack, b: Pack): number {
  return (
    Number(isSoldOut(a)) - Number(isSoldOut(b)) ||
    (a.row.price ?? 0) - (b.row.price ?? 0) ||
    a.row.refId - b.row.refId
  );
}

function onClickBuy(pack: Offered): void {
  const { row, source } = pack;
  // The button keeps its handler on a sold-out pack, so this check is what stops a further
  // request.
  if (isSoldOut(pack)) return;
  if (row.goodsId) source.buy(row);
  else void source.take(row);
}
