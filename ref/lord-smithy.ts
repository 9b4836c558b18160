/*
 * Computes one row per forge level with its cost, time, batch size, quality chances and reward.
 * The chances are listed for four levels only, and ratioAt works out those in between.
 */
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { charcoal, drawings, ore } from './shared/lord-goods';

const highestLevel = 30;

/** Chances of the qualities in ten-thousandths. Values between these levels are interpolated. */
const odds: [level: number, chances: number[]][] = [
  [1, [6000, 3000, 900, 100, 0, 0]],
  [10, [2500, 3300, 2700, 1250, 240, 10]],
  [20, [500, 1700, 3500, 2900, 1250, 150]],
  [highestLevel, [0, 500, 2000, 3900, 2900, 700]],
];

/** Maximum number of pieces to forge at once, by level. */
const batches = [
  [1, 1],
  [3, 2],
  [5, 5],
  [10, 10],
  [20, 20],
];

function ratioAt(level: number): Record<number, number> {
  // Must be at least 1, because level 1 matches the first entry, which has no entry before it to
  // start from.
  const next = Math.max(
    odds.findIndex(([from]) => from >= level),
    1,
  );
  const [[from, before], [to, after]] = [odds[next - 1], odds[next]];
  // Level 15 is halfway from 10 to 20, so quality 1 gets 2500 - 2000 * 0.5 = 1500.
  const way = (level - from) / (to - from);
  const chances = before.map((chance, quality) => Math.round(chance + (after[quality] - chance) * way));
  // Rounding each chance can leave the sum off 10_000, so quality 3 takes the difference.
  const rest = 10_000 - chances.reduce((sum, chance) => sum + chance);
  return Object.fromEntries(
    chances.map((chance, quality) => [quality + 1, chance + (quality === 2 ? rest : 0)]),
  );
}

/**
 * Level 1 costs nothing and takes no time. Level 4 finds the batch entry of level 3 and forges 2
 * at once, which works only while batches is sorted by level.
 */
export default {
  compomentLevelRef: numbers(1, highestLevel).map(id => ({
    id,
    needGoods: id === 1 ? [] : [goods(drawings, Math.floor(2 + (id - 2) * 1.5))],
    needTime: id === 1 ? 0 : rounded((300 * 1.2 ** (id - 2)) / 60) * 60,
    makeTimes: batches.findLast(([from]) => id >= from)![1],
    ratio: [ratioAt(id)],
    dropReward: id === 1 ? [] : [goods(ore, 100 + id * 20), goods(charcoal, 2 + Math.floor(id / 5))],
  })),
} satisfies Tables;
