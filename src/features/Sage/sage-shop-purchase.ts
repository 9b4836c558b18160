import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type {
  CmdActivityShopPurchaseRspMsg,
  CmdShopPurchaseRspMsg,
  CmdShopVO,
} from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { AmountSetter } from '#app/widgets/choices/amount-setter';
import { factsOf } from '#app/widgets/goods/goods-facts';
import {
  type ActivityShopData,
  amountToPayWith,
  leftToBuy,
  priceOf,
  type ShopItem,
  type ShopItemState,
} from '#app/widgets/trade/shop-item';
import { showSale } from '#app/widgets/trade/show-sale';
import { missingCurrency } from '#app/widgets/trade/show-shop-item';
import { FW } from '#framework/fw';

type PurchaseAnswer = CmdShopPurchaseRspMsg | CmdActivityShopPurchaseRspMsg;

/**
 * Purchase window of all shops, in which the player sets the amount. Opens with the server's record of a shop item, or
 * with an item of an activity. Call `buyItem` to open it: that checks first whether the item can be bought.
 */
export class SageShopPurchase extends GameLayerProxy<ShopItemState | ActivityShopData> {
  override getUIClass = () => LayerSageShopPurchase;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_商城购买';
}

class LayerSageShopPurchase extends GameLayer<SageShopPurchase> {
  override readonly tables = ['shopRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  private amount!: AmountSetter;

  override init(offer: ShopItemState | ActivityShopData): void {
    const ware = shopItemOf(offer);
    if (!ware) {
      // The server may sell items that the tables of an older client lack.
      this.unload();
      return;
    }
    const { com } = this;
    const [goods] = ware.refShop.item;
    const name = ware.refShop.name || factsOf(goods.refId).name;
    this.amount = showSale(com, { goods, name, price: priceOf(ware), max: maxAmountOf(ware) });
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => this.buy(offer, ware));
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
  }

  /** Closes at midnight, when shops change their items. */
  override enter(): void {
    this.whenDayBegins(this.unload, 0);
  }

  private async buy(offer: ShopItemState | ActivityShopData, ware: ShopItem): Promise<void> {
    const reason = leftToBuy(ware) === 0 ? FW.G_W('已售完!') : missingCurrency(ware);
    if (reason) {
      DI.showTip(reason);
      return;
    }
    const answer = await this.askOnce(() => buy(offer, ware, this.amount.amount));
    if (!answer) return;
    // The shop reloads a moment later. Until then the player may tap the same item again.
    Object.assign(ware.cmdShopVO, stateAfter(answer, ware));
    this.unload();
  }
}

function buy(
  offer: ShopItemState | ActivityShopData,
  { refShop }: ShopItem,
  count: number,
): Promise<PurchaseAnswer | undefined> {
  const { ModelAct, ModelGameCopyExpedition } = DI.ModelMgr;
  const { shopRefId, shopType = 0 } = refShop;
  return 'actId' in offer
    ? ModelAct.cmdActivityShopPurchaseReqMsg(offer.actId, offer.refName, shopRefId, count)
    : ModelGameCopyExpedition.CmdShopPurchaseReqMsg(shopType, shopRefId, count, offer.id);
}

/**
 * Returns the new state of a bought item. Shops answer with all their items, and may number those of the same row;
 * activities answer with this one.
 */
function stateAfter({ shops }: PurchaseAnswer, { cmdShopVO }: ShopItem): CmdShopVO | undefined {
  const { shopRefId, id } = cmdShopVO;
  return [shops].flat().find(item => item.shopRefId === shopRefId && (!id || item.id === id));
}

function shopItemOf(offer: ShopItemState | ActivityShopData): ShopItem | undefined {
  if ('actId' in offer) return offer;
  const refShop = DI.Ref.RefMgrshopRef.getRef('shopRefId', offer.shopRefId);
  return refShop && { cmdShopVO: offer, refShop };
}

/** Maximum amount that the player's money and the purchase limit allow. Free items are taken one at a time. */
function maxAmountOf(ware: ShopItem): number {
  const { refId, number } = priceOf(ware);
  const left = leftToBuy(ware) ?? Number.POSITIVE_INFINITY;
  const affordable = number ? amountToPayWith(refId, ware.cmdShopVO.refShopTypeKey) / number : 1;
  return Math.min(Math.floor(affordable), left);
}
