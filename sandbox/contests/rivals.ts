import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';

/** Returns all players and bots whose level is high enough for a contest, sorted by power. */
export function eligiblePlayers(world: World, id: eCARD_FUNCTION_TYPE): Player[] {
  const there = world.allPlayers().filter(player => isFunctionOpen(player, id));
  return there.sort((one, other) => other.role.power - one.role.power);
}

/** Decides a fight without simulating it: random, weighted by power. */
export function isStronger({ role, world }: Player, other: Player): boolean {
  return winsByPower(world, role.power, other.role.power);
}

/** Like `isStronger`, but for given powers. */
export function winsByPower({ random }: Pick<World, 'random'>, power: number, others: number): boolean {
  return random.below(1000) < (1000 * power ** 2) / (power ** 2 + others ** 2);
}
