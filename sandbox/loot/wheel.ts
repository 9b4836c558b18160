import type { RefRow } from '#app/ref/ref-rows';
import { poolOfGroup } from '#features/loot/pools';
import type { Random } from '#sandbox/core/random';
import { getRow, rows } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';

export type Prize = RefRow<'treasureRewardGroupRef'>;

/** The prize in a slot of a wheel, and how often it can still be won. */
export interface Slot {
  refId: number;
  left: number;
}

/** Number shown for unlimited prizes. */
const unlimited = 99;

/** The prizes of a wheel, grouped by slot. */
function groupsOf(type: number): Prize[][] {
  const prizes = rows('treasureRewardGroupRef').rows.filter(
    ({ rewardGroupId }) => poolOfGroup(rewardGroupId) === type - 1,
  );
  const groups = new Set(prizes.map(({ rewardGroupId }) => rewardGroupId));
  return [...groups].map(group => prizes.filter(({ rewardGroupId }) => rewardGroupId === group));
}

/** Fills each slot with a random prize of its group. */
export function fillSlots(random: Random, type: number): Slot[] {
  return groupsOf(type).map(prizes => {
    const { refId, rewardTimes = unlimited } = pickByWeight(random, prizes);
    return { refId, left: rewardTimes };
  });
}

/** Draws a slot. Its weight is the sum of its group's weights, so that each prize is as likely as the table says. */
export function spin(random: Random, slots: Slot[]): { prize: Prize; index: number } {
  const open = slots.flatMap(({ refId, left }, index) => {
    const prize = getRow('treasureRewardGroupRef', refId);
    const group = rows('treasureRewardGroupRef').where('rewardGroupId', prize.rewardGroupId)!.rows;
    return left ? [{ prize, index, weight: group.reduce((sum, { weight }) => sum + weight, 0) }] : [];
  });
  const drawn = pickByWeight(random, open);
  if (drawn.prize.rewardTimes) slots[drawn.index].left--;
  return drawn;
}
