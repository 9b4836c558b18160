/*
 * Adds the event's button and a configuration entry with four kinds of goods, written directly as
 * pairs of refId and number, such as 888 diamonds.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('shenmowushuang', '八卦', 420)],

  rechargeConfigRef: [
    {
      key: 'godDemonAward',
      value: [
        { refId: Currency.diamonds, number: 888 },
        { refId: Item.rareVoucher, number: 10 },
        { refId: Item.shardsOf5Stars, number: 20 },
        { refId: Item.ascensionPill, number: 300 },
      ],
    },
  ],
} satisfies Tables;
