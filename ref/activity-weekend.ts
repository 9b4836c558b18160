/*
 * Defines the weekend pack, its recharge type and its button. The id 2101 links the recharge row
 * to the table named after it, and the pack refers to the product `pay_30` without adding a
 * payment row here.
 */
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  rechargeRef: [{ refId: 2101, key: RechargeType.Weekend }],

  rechargeTypeRef_2101: [
    {
      refId: 21_010_101,
      name: '周末礼包',
      goodsId: 'pay_30',
      count: 2,
      reward: [
        { refId: Currency.diamonds, number: 450 },
        { refId: Item.rareVoucher, number: 5 },
        { refId: Item.choiceChest, number: 4 },
        { refId: Item.ascensionPill, number: 200 },
      ],
    },
  ],

  functionActOpenRef: [eventButton('Weekend', '周末', 90)],
} satisfies Tables;
