/*
 * Pins down what `orderOfOffer()` sends for each kind of offer and whether vouchers may pay for
 * it. The kinds are written out as plain strings, so a changed value in the enum shows up here.
 */
import { expect, it } from 'vitest';
import { PrivilegeType } from '#app/enum/recharge';
import { orderOfOffer } from './order-of-offer';

/**
 * Kinds without an entry in `moneyOnly`. They get `subId: 0` by default. `Privilege` belongs here
 * because 7 isn't the id of the lifetime card.
 */
const vouchersToo = [
  'FirstRecharge',
  'Recharge_Daily_First',
  'Preference',
  'PreferenceNew',
  'Wushen',
  'weekend',
  'Privilege',
  'FundLogin',
  'FundLevel',
  'FundClimbTower',
  'FundMainStage',
  'leitaijijin',
  'qianlijijin',
  'ServerOpenPreference',
  'ServerOpenSeckill',
  'baoshizhanling',
  'shenjiangshilianzhanling',
  'xuzhouzhanling',
  'Daily',
  'Weekly',
  'Monthly',
  'limitedTimeBuy',
  'Seckill',
  'jinli',
];

it.each(vouchersToo)('an offer of %s can be paid with vouchers', kind => {
  const extend = { rechargeType: kind, id: '7', subId: 0 };
  expect(orderOfOffer(kind, 7)).toEqual({ extend, allowVoucher: true });
});

it.each(['FirstRechargeshifu', 'Wushenshifu', 'daijinquanchongzhi', 'shopshifu'])(
  'only money pays for an offer of %s',
  kind => {
    // No `subId` at all: an added `subId: 0` would fail the comparison.
    expect(orderOfOffer(kind, 7)).toEqual({ extend: { rechargeType: kind, id: '7' }, allowVoucher: false });
  },
);

it("two kinds have a subId although they can't be paid with vouchers", () => {
  // The one id of `Privilege` that vouchers can't buy; the kind alone doesn't decide it.
  const card = PrivilegeType.ZhiZunZhongShenKa;
  expect([orderOfOffer('enlighten', 7), orderOfOffer('Privilege', card)]).toEqual([
    { extend: { rechargeType: 'enlighten', id: '7', subId: 0 }, allowVoucher: false },
    { extend: { rechargeType: 'Privilege', id: String(card), subId: 0 }, allowVoucher: false },
  ]);
});

it("an event's offer names the event and its table", () => {
  const event = { actId: 'newYear-1', jsonName: 'newYearRechargeDayRef' };
  // The event takes the place of the offer as `id`, and the row's 7 moves to `subId`, as a number
  // rather than text.
  const extend = { rechargeType: 'Activity', id: 'newYear-1', subId: 7, jsonName: 'newYearRechargeDayRef' };
  expect(orderOfOffer('Activity', 7, event)).toEqual({ extend, allowVoucher: true });
});
