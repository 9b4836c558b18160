/*
 * Checks the wheel against the reward table by drawing many times from seeded random numbers: how
 * often prizes come over freshly filled wheels, and how a limited prize runs out on a single one.
 */
import { expect, it } from 'vitest';
import { poolOfGroup } from '#features/loot/pools';
import { Random } from '#sandbox/core/random';
import { rows } from '#sandbox/core/tables';
import { fillSlots, spin } from './wheel';

const draws = 100_000;

it.each([1, 2, 3])('each prize of wheel %i comes as often as players read', type => {
  const random = new Random(type);
  const counts = new Map<number, number>();
  for (let draw = 0; draw < draws; draw++) {
    // Refills before every draw, as used-up prizes would otherwise shift the shares.
    const { refId } = spin(random, fillSlots(random, type)).prize;
    counts.set(refId, (counts.get(refId) ?? 0) + 1);
  }
  const prizes = rows('treasureRewardGroupRef').rows.filter(
    ({ rewardGroupId }) => poolOfGroup(rewardGroupId) === type - 1,
  );
  for (const { refId, weight } of prizes) {
    // Weights are shares of 100000: a weight of 5000 means 0.05, and anything between 0.045 and
    // 0.055 passes.
    expect(Math.abs((counts.get(refId) ?? 0) / draws - weight / 100_000), `prize ${refId}`).toBeLessThan(
      0.005,
    );
  }
});

it('A rare prize can be won only once until the wheel is refilled', () => {
  const random = new Random(1);
  const slots = fillSlots(random, 1);
  // With this seed, slot 0 holds a prize that can be won once.
  const won = Array.from({ length: 2000 }, () => spin(random, slots).index);
  expect([won.filter(index => index === 0).length, slots[0].left]).toEqual([1, 0]);
});
