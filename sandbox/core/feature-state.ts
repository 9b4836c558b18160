import type { Player } from './player';
import type { World } from './world';

/**
 * Declares data that a feature stores for each player. It is saved under its name, so it must be JSON. If a request
 * fails, its changes are undone.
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

/** Like `playerState`, but the data is reset every day at midnight in Beijing, as on the client. */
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

/** Like `playerState`, but for data that all players share, such as guilds. */
export function sharedState<State extends object>(
  name: string,
  initial: () => State,
): (world: World) => State {
  return world => world.featureData.get(name, initial);
}
