import type { Player } from './player';
import type { World } from './world';

/**
 * Something that a feature remembers of each player, beside the records. It is saved under its name, so it has to be
 * JSON, and what a failed request changed in it is undone.
 *
 * ```ts
 * const shop = playerState('shop', () => ({ refreshes: 0 }));
 * …
 * shop(player).refreshes++;
 * ```
 */
export function playerState<State extends object>(
  name: string,
  initial: () => State,
): (player: Player) => State {
  return player => player.featureData.get(name, initial);
}

/** The same for what begins anew every day, when the client's calendar says so, too. */
export function dailyState<State extends object>(
  name: string,
  initial: () => State,
): (player: Player) => State {
  const days = playerState(name, () => ({ day: 0, state: initial() }));
  return player => {
    const current = days(player);
    const today = player.world.today;
    if (current.day !== today) Object.assign(current, { day: today, state: initial() });
    return current.state;
  };
}

/** The same for what all players share, such as guilds. */
export function sharedState<State extends object>(
  name: string,
  initial: () => State,
): (world: World) => State {
  return world => world.featureData.get(name, initial);
}
