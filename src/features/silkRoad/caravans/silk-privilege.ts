/*
 * Reads the silk road's privilege from the tables, both as an offer to buy and as the strength of
 * its effects. All lookups are synchronous, so a layer that uses them must list `privilegeTables`
 * among its own tables.
 */
import { DI } from '#app/controller/di';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { listedLines } from '#app/utils/listed-lines';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Tables that this file needs. */
export const privilegeTables = [
  'privilegeRef',
  'systemEffectRef',
  'rechargeRef',
  'rechargeTypeRef_801',
  'payChannelRef',
] as const;

/** Shows the offer for the privilege of the silk road. */
export function showPrivilegeOffer(panel: Component): void {
  const offer = privilegeRow();
  // Without a row the panel stays as it is.
  if (!offer) return;
  showGoods(panel.tm('list_reward', List), offer.reward);
  panel.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
  const price = priceText(offer.goodsId);
  // Without a price text the button keeps its current label.
  if (price) panel.tm('btn_buy').text = price;
  panel.tm('lb_desc').text = listedLines(offer.desc).join(',');
  panel.tm('btn_buy').setClick(() => DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.Privilege, offer));
}

const privilegeRow = () => DI.Ref.RefMgrrechargeTypeRef_801.getRef('refId', PrivilegeType.Silk);

/** Returns the value of an effect of the privilege. */
export function effectOf(key: 'silkWalkLevel' | 'silkWalkRecoverReduce'): number | undefined {
  // The lookup takes two steps: the key gives the effect's type, and the type finds the number in
  // the privilege's list. The result is undefined if nothing matches, and the caller chooses the
  // default.
  const type = DI.Ref.RefMgrsystemEffectRef.getRef('key', key)?.type;
  const effects = DI.Ref.RefMgrprivilegeRef.getRef('refId', PrivilegeType.Silk)?.effect;
  return effects?.find(effect => effect.type === type)?.number;
}
