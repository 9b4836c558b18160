import type { Body, Messages, RequestName } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { Refusal } from '#sandbox/core/refusal';
import { withDefaults } from '#sandbox/core/wire';
import { countAction } from '#sandbox/task/actions';

/** Sends a request up to so many times, until the server refuses it. Default: once. */
export type Ask = <Name extends RequestName>(
  name: Name,
  request?: Body<Messages[Name]>,
  times?: number,
) => void;

/**
 * Lets the server carry out requests of a player for free. Costs aside, every rule holds: what the player is not ready
 * for is refused and changes nothing.
 *
 * A refusal undoes only changes of the player, not of others.
 */
export function freeRequests(player: Player): Ask {
  const { requests } = player.world.rules;
  const customer: Player = Object.create(player, { pay: { value: () => {} }, push: { value: () => {} } });
  return (name, request = {} as Body<Messages[typeof name]>, times = 1) => {
    const handler = requests[name] as ((player: Player, request: unknown) => unknown) | undefined;
    for (let left = times; left > 0; left--) {
      player.commit();
      try {
        handler?.(customer, withDefaults(name, request));
        countAction(player, name);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        player.rollBack();
        return;
      }
    }
  };
}
