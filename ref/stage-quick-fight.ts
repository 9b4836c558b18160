/*
 * Defines the privileges, hint texts and diamond prices of quick fights. `cards` feeds both the
 * free count and the texts, so the number in a hint follows the bonus that is granted.
 */
import { Currency } from '#app/enum/goods';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { bySweepCard, type Privileges } from './shared/privilege';

const cards = bySweepCard(1);

export const privileges = {
  fastOnHookFreeCount: {
    type: 2,
    name: '免费快速作战',
    // One free fight, and one more for every five levels: level 4 still gives 1, level 5 gives 2.
    atVip: level => 1 + Math.floor(level / 5),
    line: times => `每日免费快速作战${times}次`,
    byCard: cards,
  },
  fastOnHookBuyCount: {
    type: 3,
    name: '快速作战购买',
    atVip: level => 2 + level,
    line: times => `快速作战每日可购买${times}次`,
  },
} satisfies Privileges;

/**
 * Keeps the keys of `cards` and replaces each bonus with a sentence, so a text can be looked up by
 * card.
 */
const cardTexts = (text: (more: number) => string) =>
  Object.fromEntries(Object.entries(cards).map(([refId, more]) => [refId, text(more)]));

export default {
  mainStageConfigRef: [
    { key: 'noActiveFightTips', value: '激活扫荡特权，每日多一次免费快速作战' },
    { key: 'quickFightTips', value: cardTexts(more => `扫荡特权生效中，每日多${more}次免费快速作战`) },
    { key: 'quickShowTips', value: cardTexts(more => `激活后，每日多${more}次免费快速作战`) },
  ],

  gamePriceRef: [
    ...numbers(1, 20).map(time => price(eActivityCopyPrice.ON_HOOK_FAST, time, 50 + 25 * (time - 1))),
    // Prices of the quick fights that depend on the world level.
    ...numbers(1, 10).map(time => price(30, time, 40 * time)),
  ],
} satisfies Tables;

/**
 * Declared as a function so that the export above can call it. Ids stay unique while `time` is
 * below 1000: type 30, time 2 gives 30002 and costs 80 diamonds.
 */
function price(type: number, time: number, number: number) {
  return { refId: type * 1000 + time, type, time, cost: [{ refId: Currency.diamonds, number }] };
}
