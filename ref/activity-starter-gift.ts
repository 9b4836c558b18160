/*
 * Defines a one-time starter pack for one yuan, with its payment product, its contents and its
 * button. The recharge id 3301 recurs in the name of the table that holds the pack.
 */
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

/**
 * Links the pack to its payment row, so both must use this key. The price of 100 there is in fen.
 */
const product = 'enlighten_100';

export default {
  rechargeRef: [{ refId: 3301, key: RechargeType.EnlightenGift }],

  payChannelRef: [{ id: 8311, key: product, price: 100, isInFen: true, vipExp: 10 }],

  rechargeTypeRef_3301: [
    {
      refId: 330_101,
      name: '启蒙礼包',
      goodsId: product,
      count: 1,
      reward: [
        { refId: Item.rareVoucher, number: 3 },
        { refId: Item.commonVoucher, number: 10 },
        { refId: Item.ascensionPill, number: 100 },
        { refId: Currency.gold, number: 100_000 },
      ],
    },
  ],

  functionActOpenRef: [eventButton('Enlighten', '竹简', 20)],
} satisfies Tables;
