import { Currency } from '#app/enum/goods';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';

const type = eActivityCopyPrice.MONSTER_CARD_LIMIT;

export default {
  // Prices of more hero slots, up to three hundred heroes.
  gamePriceRef: numbers(1, 40).map(time => ({
    refId: type * 1000 + time,
    type,
    time,
    cost: [{ refId: Currency.diamonds, number: 50 + 10 * Math.min(time - 1, 15) }],
  })),
} satisfies Tables;
