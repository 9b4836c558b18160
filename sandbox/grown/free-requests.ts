import type { Body, Messages, RequestName } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { Refusal } from '#sandbox/core/refusal';
import { withDefaults } from '#sandbox/core/wire';
import { countAction } from '#sandbox/task/actions';

/**
 * Runs an action of a player without its costs. Returns false if a rule refuses it. A refusal only undoes changes of
 * this player, not those of others.
 */
export function tryForFree(player: Player, action: (player: Player) => unknown): boolean {
  const nothing = { value: () => {} };
  player.commit();
  try {
    action(Object.create(player, { pay: nothing, push: nothing }));
    return true;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    player.rollBack();
    return false;
  }
}

/** Repeats a request until the server refuses it, at most `times` times. Default: once. */
export type Ask = <Name extends RequestName>(
  name: Name,
  request?: Body<Messages[Name]>,
  times?: number,
) => void;

/**
 * Returns a function that runs the player's requests without their costs. All other rules apply: requests that the
 * player isn't ready for are refused and change nothing.
 */
export function freeRequests(player: Player): Ask {
  const { requests } = player.world.rules;
  return (name, request = {} as Body<Messages[typeof name]>, times = 1) => {
    const handler = requests[name] as ((player: Player, request: unknown) => unknown) | undefined;
    const send = () => tryForFree(player, customer => handler?.(customer, withDefaults(name, request)));
    for (let left = times; left > 0 && send(); left--) countAction(player, name);
  };
}
