import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import type { TipParams } from '#app/game/tip/proxy-tip';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Offer, Purchase } from './offer';

const { limitedVoucher } = Item;

/**
 * Offers a discount card from the bag, if there is one for this product. Returns the purchase to make, or `undefined`
 * if the player cancels.
 */
export async function askAboutCard({ offer, extend }: Purchase): Promise<Purchase | undefined> {
  const { RefMgritemRechargeCardRef, RefMgrpayChannelRef } = DI.Ref;
  await RefMgritemRechargeCardRef.preloadRef();
  const card = RefMgritemRechargeCardRef.getRef('originalGoodsId', offer.key);
  const discounted = card && RefMgrpayChannelRef.getRef('key', card.currentGoodsId);
  if (!discounted || countOf(card.refId) < 1) return { offer, extend };
  const usesCard = await ask({
    tip: `${FW.G_W('主公，您背包中有')}${card.name}${FW.G_W('，使用该折扣券有充值优惠，是否要使用')}`,
  });
  if (usesCard === undefined) return undefined;
  return usesCard ? { offer: discounted, extend: { ...extend, coupon: card.refId } } : { offer, extend };
}

/** Asks whether to pay with vouchers, if there are enough. Returns the choice, or `undefined` if the player cancels. */
export async function askAboutVouchers({ gmConsume }: Offer): Promise<boolean | undefined> {
  const [cost] = gmConsume ?? [];
  if (!cost || cost.number > countOf(cost.refId) + countOf(limitedVoucher)) return false;
  const name = DI.Ref.getItemNameById(cost.refId) || FW.G_W('代金券');
  const limitedName = DI.Ref.getItemNameById(limitedVoucher) || FW.G_W('限时代金券');
  const question = FW.G_W('是否使用[color=#F76301]{0}个{1}[/color]抵扣本次充值?');
  const owned = FW.G_W('(目前剩余：{0}[color=#00790E]{1}[/color]个、{2}[color=#00790E]{3}[/color]个)');
  return ask({
    tip: [
      StringUtil.format(question, cost.number, name),
      StringUtil.format(owned, name, countOf(cost.refId), limitedName, countOf(limitedVoucher)),
    ].join('<br/>'),
    btn1Text: FW.G_W('直接充值'),
    btn2Text: FW.G_W('抵扣充值'),
    showCheckBox: true,
    checkBoxKey: 'payTickCheckBoxKey',
    checkBoxText: FW.G_W('本次登录不提示'),
  });
}

function countOf(itemId: number): number {
  return DI.ModelMgr.ModelBag.getBagItemNum(itemId);
}

/** Returns `undefined` if the player closes the dialog. */
function ask(question: TipParams): Promise<boolean | undefined> {
  return new Promise(resolve => {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      isDouble: true,
      isRich: true,
      rightCallback: () => resolve(true),
      leftCallback: () => resolve(false),
      closeCallback: () => resolve(undefined),
      ...question,
    });
  });
}
