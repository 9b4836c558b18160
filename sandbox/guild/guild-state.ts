import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { World } from '#sandbox/core/world';
import { type Guild, guildsOf } from './guild';

/**
 * Declares saved data of each guild, as `playerState` does for players. Data of dissolved guilds is deleted eventually.
 *
 * ```ts
 * const hunts = guildState('guild bosses', () => ({ harm: 0 }));
 * …
 * hunts(world, guild).harm += damage;
 * ```
 */
export function guildState<State extends object>(
  name: string,
  initial: () => State,
): (world: World, guild: Guild) => State {
  const all = sharedState(name, () => ({}) as Record<Int64, State>);
  return (world, { id }) => {
    const states = all(world);
    if (!states[id]) {
      const guilds = new Set(guildsOf(world).map(guild => String(guild.id)));
      for (const other of Object.keys(states)) if (!guilds.has(other)) delete states[Number(other)];
      states[id] = initial();
    }
    return states[id];
  };
}
