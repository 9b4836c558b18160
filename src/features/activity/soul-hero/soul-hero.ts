/*
 * Shows the soul hero packs, one per login day, on top of the shared day-pack layer. The base
 * class calls back with the offers and the chosen pack; the overrides here close the screen when
 * the event is over and draw the picture, price and button states. Apart from that, the open
 * screen listens for payments and reports those of one particular pack.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { PayExtend } from '#app/game/recharge/pay/offer';
import { CollectType } from '#app/game/start-up/collect-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdPayBC } from '#app/generated/messages';
import { type OfferList, offersOfEvent } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { isSoldOut, type Pack } from '#app/widgets/offers/show-packs';
import { ResourceMgr } from '#engine/resource-mgr';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { LayerDayPacks } from '../day-packs/layer-day-packs';
import type { SoulPack } from './soul-pack';

/** Soul hero event: one pack for each day on which the player logs in. */
export class LimitSoulHero extends GameLayerProxy {
  override getUIClass = () => LayerLimitSoulHero;
  override getUrl = () => 'ui://魂将现世/组件_魂将现世';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const event = CmdActivityTypeEnum.monsterAppear;
/**
 * Used twice: to load the offers and to recognise this event's payments. Pack ids are compared
 * only within this table.
 */
const jsonName = 'monsterAppearRechargeRef';
/** The only pack whose purchases are reported to the channel. */
const countedPack = 3010101;

class LayerLimitSoulHero extends LayerDayPacks<LimitSoulHero> {
  override readonly tables = ['payChannelRef'] as const;

  protected override readonly source = offersOfEvent(event, jsonName);

  override enter(): void {
    super.enter();
    this.listen(DI.Net, 'CmdPayBC', countPack);
  }

  /**
   * Runs for each offer update, so the screen closes on the first one that arrives after the event
   * has ended.
   */
  protected override showOffers(offers: OfferList | undefined): void {
    if (DI.ModelMgr.ModelAct.isOpenAct(event)) super.showOffers(offers);
    else this.unload();
  }

  protected override showPack(pack: Pack): void {
    const { com, isOpen } = this;
    // `count` is the purchase limit; a row without one is shown as 0.
    const { goodsId, count = 0, heroIcon } = pack.row as SoulPack;
    com.tm('img_hero').icon = ResourceMgr.handlePath(heroIcon);
    const key = com.tm('btn_buy');
    const isSold = isSoldOut(pack);
    // Grey covers both reasons for not buying: the day is still locked, or the pack is sold out.
    key.setSelectedPage('灰', !isOpen || isSold);
    key.setSelectedPage('已领取', false);
    key.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount && isOpen && !isSold);
    // An open pack reads like `6元(0/1)`: the price, then purchases made and allowed. The locked
    // text on the next line takes precedence over both this and the sold-out text.
    const price = isSold ? FW.G_W('已售完') : `${priceText(goodsId)}(${pack.bought}/${count})`;
    key.tm('text_amount').text = isOpen ? price : FW.G_W('未开启');
  }
}

/**
 * Hears of all payments, not just this event's, so it filters by table and pack.
 */
function countPack(paid?: CmdPayBC): void {
  const offer = paid?.cmdPay && Func.getJsonDataByStr<PayExtend>(paid.cmdPay.extend);
  // A payment without readable data has no `jsonName`, so it returns here before `subId` is read.
  if (offer?.jsonName !== jsonName || offer.subId !== countedPack) return;
  DI.SDKMgr.getSDK().trackEvent(CollectType.buy_gift, '已购刘备礼包');
}
