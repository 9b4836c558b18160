/*
 * Shows a single pack with its rewards and buy button. The rewards come from the table once, in
 * `init`; whether the pack can be bought comes from the offers, which are followed from `enter` on
 * and redraw the button.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type OfferList, offersOfKind } from '#app/widgets/offers/offer-source';
import { followOffers, isSoldOut, packOf, showBuyButton } from '#app/widgets/offers/show-packs';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Cheap pack for new players. It can be bought once. */
export class EnlightenGift extends GameLayerProxy {
  override getUIClass = () => LayerEnlightenGift;
  override getUrl = () => 'ui://启蒙礼包/组件_启蒙礼包';
}

class LayerEnlightenGift extends GameLayer<EnlightenGift> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_3301', 'payChannelRef'] as const;

  private readonly source = offersOfKind(RechargeType.EnlightenGift);

  override init(): void {
    const { com } = this;
    // Only the first row is used, as this screen has one pack.
    const [row] = DI.Ref.RefMgrrechargeTypeRef_3301.getRefAll();
    showGoods(com.tm('list_reward', List), row.reward);
    com.setSelectedPage('提审', DI.ModelMgr.ModelPublicData.isTiShenServer);
  }

  override enter(): void {
    // Offers can be missing, and then the screen stays as it is.
    followOffers(this, this.source, offers => offers && this.show(offers));
  }

  private show({ rows, info }: OfferList): void {
    const { com } = this;
    const pack = packOf(rows[0], info);
    const key = com.tm('btn_buy', Component);
    // Once sold out the button disappears and the bought mark takes its place.
    key.visible = !isSoldOut(pack);
    com.setSelectedPage('已购买', isSoldOut(pack));
    // `init` set this page from the server flag. A sold-out pack turns it on in either case;
    // otherwise the flag's choice stands and the button is filled.
    if (isSoldOut(pack)) com.setSelectedPage('提审', true);
    else showBuyButton(key, pack, this.source);
  }
}
