/*
 * Draws 100,000 times from each pool as a new role, tallying how often each class comes up and how
 * long it stays away. The shares must then match `drawShares`, and the longest waits must equal
 * the guarantees.
 */
import { expect, it } from 'vitest';
import { drawShares } from '#app/utils/pool-odds';
import { rows } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { drawFrom, drawsFrom } from './draws';

const many = 100_000;
const pools = [...new Set(rows('poolRef').rows.map(({ poolRefId }) => poolRefId))];

it.each(pools)('pool %i matches its odds in 100,000 draws, and keeps its guarantees', pool => {
  const { player } = enterAsNewRole();
  const classes = rows('poolRef').where('poolRefId', pool)!.rows;
  const goodsOf = (classRefId: number) =>
    rows('poolItemRef')
      .where('classRefId', classRefId)!
      .rows[0].itemRefId.map(({ refId }) => refId);
  // `drawFrom` returns goods without their class, so the class is looked up by `refId`. Goods
  // listed in two classes would count for the later one.
  const classOf = new Map(
    classes.flatMap(({ classRefId }) => goodsOf(classRefId).map(refId => [refId, classRefId])),
  );
  const count = new Map<number, number>();
  const wait = new Map(classes.map(({ classRefId }) => [classRefId, 0]));
  const longest = new Map(wait);
  for (let draw = 0; draw < many; draw++) {
    const drawn = classOf.get(drawFrom(player, pool).refId)!;
    count.set(drawn, (count.get(drawn) ?? 0) + 1);
    for (const [other, waited] of wait) {
      wait.set(other, other === drawn ? 0 : waited + 1);
      // Includes the current draw: with a guarantee of 10, nine misses and the forced hit give 9 +
      // 1 = 10.
      longest.set(other, Math.max(longest.get(other)!, waited + 1));
    }
  }
  for (const [classRefId, share] of drawShares(classes)) {
    // Two digits allow a difference below 0.005.
    expect((count.get(classRefId) ?? 0) / many).toBeCloseTo(share, 2);
  }
  for (const { classRefId, guarantee } of classes) {
    if (guarantee) expect(longest.get(classRefId)).toBe(guarantee);
  }
  expect(drawsFrom(player, pool).count).toBe(many);
});
