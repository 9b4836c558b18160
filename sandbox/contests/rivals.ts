import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { RankReward } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { GoodsList } from '../goods';
import { sendLetter } from '../letters';
import { isFunctionOpen } from '../open-functions';
import { isPerson } from '../people/presence';
import type { Player } from '../player';
import type { World } from '../world';

/** Everybody on all servers who has come far enough for a contest, the strongest first. */
export function rivals(world: World, id: eCARD_FUNCTION_TYPE): Player[] {
  const there = world.allPlayers().filter(player => isFunctionOpen(player, id));
  return there.sort((one, other) => other.role.power - one.role.power);
}

/** Decides a fight that nobody wants to see, by strength and luck. */
export function isStronger({ role, world }: Player, other: Player): boolean {
  return prevails(world, role.power, other.role.power);
}

/** The same for anybody whose power is known. */
export function prevails({ random }: World, power: number, others: number): boolean {
  return random.below(1000) < (1000 * power ** 2) / (power ** 2 + others ** 2);
}

/** The tier that a place belongs to; nothing below the last one. */
export function tierOf<Tier extends Pick<RankReward, 'min' | 'max'>>(
  tiers: readonly Tier[],
  place: number,
): Tier | undefined {
  return tiers.find(({ min, max }) => min <= place && place <= max);
}

/**
 * Sends letters with what places have won.
 *
 * @param places - the players' ids, the first place first; those of a team share theirs
 */
export function rewardPlaces(
  world: World,
  places: readonly (Int64 | readonly Int64[])[],
  tiers: readonly RankReward[],
  write: (place: number) => { title: string; content: string; goods?: GoodsList },
): void {
  for (const [at, winners] of places.entries()) {
    const goods = tierOf(tiers, at + 1)?.reward;
    for (const id of goods ? [winners].flat() : []) {
      const player = world.findPlayer(id);
      if (player && !isPerson(player)) sendLetter(player, { goods, ...write(at + 1) });
    }
  }
}
