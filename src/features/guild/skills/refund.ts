/*
 * Works out what a reset gives back from the cost rows of the levels reached. Amounts are summed
 * per goods id across the given skills, so an id occurs once in the result.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { StarInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { guildSetting } from '../settings';

/** Returns the refund for skills: their whole cost, but only a share of the gold. */
export function refundFor(skills: readonly StarInfo[]): Goods[] {
  const levels = DI.Ref.RefMgrguildStarLevelRef;
  const sums = new Map<number, number>();
  for (const { refId: starRefId, level } of skills) {
    // Row 0 and the level itself count: level 2 adds rows 0, 1 and 2.
    for (let reached = 0; reached <= level; reached++) {
      const cost = levels.getRef(['starRefId', 'starLevel'], starRefId, reached)?.cost ?? [];
      for (const { refId, number } of cost) sums.set(refId, (sums.get(refId) ?? 0) + number);
    }
  }
  // The setting counts ten-thousandths: 5000 gives 0.5, so 301 gold become 150. Rounding happens
  // once, on the sum.
  const part = guildSetting('resetGuildConstellationGoldDiscount') / 10_000;
  return [...sums].map(([refId, number]) => ({
    refId,
    number: refId === Currency.gold ? Math.floor(number * part) : number,
  }));
}
