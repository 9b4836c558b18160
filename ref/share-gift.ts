/*
 * Adds the invitation button and sets the reward for sharing: 50 diamonds, 30 ascension pills and
 * 20,000 gold.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

const { gold, diamonds } = Currency;

export default {
  functionActOpenRef: [serviceButton('shareGift', '邀请', 902)],

  constantConfigRef: [
    {
      key: 'shareReward',
      value: [
        { refId: diamonds, number: 50 },
        { refId: Item.ascensionPill, number: 30 },
        { refId: gold, number: 20_000 },
      ],
    },
  ],
} satisfies Tables;
