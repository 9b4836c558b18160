import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';

export default {
  // Price of changing the name after the first time, unless the player has a card for it.
  constantConfigRef: [
    { key: 'change_nickname_by_diamond', value: [{ refId: Currency.diamonds, number: 200 }] },
  ],

  playerLevelRef: numbers(1, 150).map(level => ({
    playerLevelRefId: level,
    experience: rounded(80 * level ** 1.9),
  })),
} satisfies Tables;
