/*
 * Shows the recharge packs of one offer kind in a list, cheapest first. The proxy names the layer
 * and its component; on entering, the layer hands the list, the offers and two callbacks to
 * `showPacks`. `byPrice` decides the order there, and `showFullPrice` adds the price, discount
 * mark and purchase limit to a cell.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { isSoldOut, type Pack, showPacks } from '#app/widgets/offers/show-packs';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Shop with packs for money. */
export class PayShop extends GameLayerProxy {
  override getUIClass = () => LayerPayShop;
  override getUrl = () => 'ui://活动_实付商城/组件_实付商城';
}

class LayerPayShop extends GameLayer<PayShop> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_3501'] as const;

  override enter(): void {
    showPacks(this, this.com.tm('list', List), offersOfKind(RechargeType.shopshifu), {
      pick: byPrice,
      more: showFullPrice,
    });
  }
}

function byPrice(packs: readonly RechargeRow[]): readonly RechargeRow[] {
  // A pack without a known amount counts as 0. `toSorted` leaves the given array as it was and
  // keeps packs of equal price in their order.
  const priceOf = ({ goodsId = '' }: RechargeRow) => DI.ModelMgr.ModelAct.getRechargeAmount(goodsId) ?? 0;
  return packs.toSorted((a, b) => priceOf(a) - priceOf(b));
}

/** Shows the price without the discount. */
function showFullPrice(com: Component, pack: Pack): void {
  const { price = 0, count = 0, buyType = 0 } = pack.row;
  com.tm('文本_原价', Label).setVar('price', price).flushVars();
  com.setSelectedPage('折扣', !isSoldOut(pack) && !DI.ModelMgr.ModelPublicData.isTiShenServer);
  com.setSelectedIndex('限购类型', buyType);
  // A `count` of 0, or none, hides the limit text.
  com.tm('文本_限购').visible = count > 0;
}
