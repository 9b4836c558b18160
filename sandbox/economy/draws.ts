import type { Goods } from '#app/ref/row-shapes';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { Random } from '#sandbox/core/random';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';

interface PoolDraws {
  count: number;
  /** Draws since the last goods of a guaranteed class, by `classRefId`. */
  since: Record<number, number>;
}

const draws = playerState('draws', () => ({ pools: {} as Record<number, PoolDraws> }));

/** Returns the player's draw counters of a pool. */
export function drawsFrom(player: Player, poolRefId: number): PoolDraws {
  const { pools } = draws(player);
  pools[poolRefId] ??= { count: 0, since: {} };
  return pools[poolRefId];
}

/**
 * Draws once from a pool: first a class by the weights of `poolRef`, unless a guaranteed class is due, then one of its
 * goods. Doesn't take the price or give the goods.
 */
export function drawFrom(player: Player, poolRefId: number): Goods {
  const classes = rows('poolRef').where('poolRefId', poolRefId)?.rows ?? refuse('配置不存在');
  const { random } = player.world;
  const past = drawsFrom(player, poolRefId);
  const due = classes.find(
    ({ classRefId, guarantee }) => guarantee && (past.since[classRefId] ?? 0) >= guarantee - 1,
  );
  const drawn = due ?? pickByWeight(random, classes);
  past.count++;
  for (const { classRefId, guarantee } of classes) {
    if (guarantee) {
      past.since[classRefId] = classRefId === drawn.classRefId ? 0 : (past.since[classRefId] ?? 0) + 1;
    }
  }
  return random.pick(rows('poolItemRef').where('classRefId', drawn.classRefId)!.rows[0].itemRefId);
}

/** Converts drawn goods to the form that answers use. */
export const toDrawnItem = ({ refId, number }: Goods) => ({ itemRefId: refId, amount: number });

export function pickByWeight<Entry extends { weight: number }>(
  random: Random,
  entries: readonly Entry[],
): Entry {
  let left = random.below(entries.reduce((sum, { weight }) => sum + weight, 0));
  return entries.find(({ weight }) => {
    left -= weight;
    return left < 0;
  })!;
}
