import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { PayExtend } from './offer';

/** Kinds that only money pays for, with a discount card at best; and what their orders say beside the row. */
const moneyOnly: Readonly<Record<string, PayExtend | undefined>> = {
  [RechargeType.FirstRechargeshifu]: {},
  [RechargeType.Wushenshifu]: {},
  [RechargeType.shopshifu]: {},
  [RechargeType.Tick]: {},
  [RechargeType.TickPack]: {},
  [RechargeType.EnlightenGift]: { subId: 0 },
};

/** The table of an event that an offer stands in. */
export interface EventTable {
  /** The id of the event. */
  readonly actId: string;
  readonly jsonName: string;
}

interface OrderedOffer {
  readonly extend: PayExtend;
  readonly allowVoucher: boolean;
}

/** How a row is ordered: one of a kind of `rechargeRef`, or one of an event's table. */
export function orderOfOffer(kind: string, refId: number, event?: EventTable): OrderedOffer {
  if (event) {
    const { actId, jsonName } = event;
    const extend = { rechargeType: RechargeType.Activity, id: actId, subId: refId, jsonName };
    return { extend, allowVoucher: true };
  }
  const isForLife = kind === RechargeType.Privilege && refId === PrivilegeType.ZhiZunZhongShenKa;
  const more = moneyOnly[kind];
  const extend = { rechargeType: kind, id: String(refId), ...(more ?? { subId: 0 }) };
  return { extend, allowVoucher: !more && !isForLife };
}
