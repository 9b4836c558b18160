import type { RankReward } from '#app/ref/row-shapes';
import { tierOf } from '#app/utils/tier-of';
import type { Int64 } from '#framework/proto/int64';
import type { World } from '#sandbox/core/world';
import type { GoodsList } from '#sandbox/economy/goods';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';

/**
 * Mails rewards for ranks.
 *
 * @param places ids of the players, rank 1 first. Members of a team share a rank.
 */
export function rewardRanks(
  world: World,
  places: readonly (Int64 | readonly Int64[])[],
  tiers: readonly RankReward[],
  write: (place: number) => { title: string; content: string; goods?: GoodsList },
): void {
  for (const [at, winners] of places.entries()) {
    const goods = tierOf(tiers, at + 1)?.reward;
    for (const id of goods ? [winners].flat() : []) {
      const player = world.findPlayer(id);
      if (player && !isBot(player)) sendMail(player, { goods, ...write(at + 1) });
    }
  }
}
