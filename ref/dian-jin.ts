/*
 * Defines buying gold with diamonds: the privileges by VIP level, the amounts by player level and
 * the prices. All amounts derive from `hourAt`, so one formula scales the free, lower and advanced
 * purchase together.
 */
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Columns, Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { helpText } from './shared/help-text';
import type { Privileges } from './shared/privilege';

/**
 * The help text below repeats these figures, 5% per VIP level and one tap from VIP 2, so change
 * them together.
 */
export const privileges = {
  purchaseGoldAll: {
    type: 5801,
    name: '一键点金',
    // Turns the condition into 0 or 1, because privilege values are numbers.
    atVip: level => Number(level >= 2),
    line: () => '开启一键点金',
  },
  purchaseGoldBuff: {
    type: 5802,
    name: '点金所得',
    isRatio: 1,
    // In ten-thousandths: VIP 3 gives 1500, which `line` shows as 15%.
    atVip: level => 500 * level,
    line: ratio => `点金所得铜钱增加${ratio / 100}%`,
  },
} satisfies Privileges;

/** Gold per hour of idle income at this player level. */
const hourAt = (level: number) => 600 * (6 + level);

/**
 * The three amounts are one, three and eight hours. At level 1 an hour is 600 * 7 = 4200, so
 * before rounding the purchases give 12,600 for 20 diamonds and 33,600 for 50, which makes the
 * dearer one slightly better value.
 */
export const columns = {
  playerLevelRef: numbers(1, 150).map(level => ({
    playerLevelRefId: level,
    freeGold: rounded(hourAt(level)),
    lowerPurchaseGold: rounded(3 * hourAt(level)),
    advancedPurchaseGold: rounded(8 * hourAt(level)),
  })),
} satisfies Columns;

export default {
  constantConfigRef: [
    { key: 'lowerPurchaseCost', value: [{ refId: Currency.diamonds, number: 20 }] },
    { key: 'advancedPurchaseCost', value: [{ refId: Currency.diamonds, number: 50 }] },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.dianjin,
      '点金',
      '每日可免费点金两次，另可用元宝点金，次数于零点重置。',
      '君主等级越高，每次点金所得越多。',
      'VIP每升一级，点金所得增加5%；达到VIP2可一键点金。',
    ),
  ],
} satisfies Tables;
