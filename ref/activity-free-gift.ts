/*
 * Turns each possible daily gift into a task row and adds the button for them. The position in the
 * list determines both the id and the condition number.
 */
import { Currency, Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { serviceButton } from './shared/event-button';
import { goods } from './shared/goods';

const { gold, diamonds } = Currency;
const { commonVoucher, ascensionPill, experienceChest } = Item;

/** Possible gifts. The server's configuration selects one. */
const gifts: Goods[][] = [
  [goods(diamonds, 30), goods(commonVoucher, 1), goods(ascensionPill, 20), goods(gold, 20_000)],
  [goods(diamonds, 50), goods(commonVoucher, 2), goods(gold, 50_000)],
  [goods(diamonds, 50), goods(experienceChest, 3), goods(ascensionPill, 50)],
];

/**
 * The first gift has id 101101 and condition 1, the third 101103 and condition 3. Reordering the
 * list would make the same number stand for another gift.
 */
export default {
  taskRef_101: gifts.map(
    (reward, index): RefRow<'taskRef_101'> => ({
      taskRefId: 101_101 + index,
      type: TaskShowType.FreeGift,
      name: '每日免费礼包',
      finishCondition: { type: 'freeGift', condition: index + 1, target: 1 },
      reward,
    }),
  ),

  functionActOpenRef: [serviceButton('freeGift', '免费礼', 901)],
} satisfies Tables;
