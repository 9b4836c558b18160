import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { PayExtend } from './offer';

/** Kinds that can't be paid with vouchers, and the extra fields of their orders. */
const moneyOnly: Readonly<Record<string, PayExtend | undefined>> = {
  [RechargeType.FirstRechargeshifu]: {},
  [RechargeType.Wushenshifu]: {},
  [RechargeType.shopshifu]: {},
  [RechargeType.Tick]: {},
  [RechargeType.TickPack]: {},
  [RechargeType.EnlightenGift]: { subId: 0 },
};

/** The event's table in which an offer is listed. */
export interface EventTable {
  readonly actId: string;
  readonly jsonName: string;
}

interface OrderedOffer {
  readonly extend: PayExtend;
  readonly allowVoucher: boolean;
}

/** Returns how to order a row: either a row of `rechargeRef` of this kind, or one of an event's table. */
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
