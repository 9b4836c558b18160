import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { ActivityType } from './activities';
import { editionOf, type Run } from './runs';

/** A player's data for one run of an activity. */
interface Part extends Pick<Run, 'start' | 'end'> {
  type: ActivityType;
  /** Whether the unclaimed rewards have been sent. */
  isClosed?: true;
  states: Record<string, object>;
}

const parts = playerState('activityRuns', () => ({}) as Record<string, Part>);

/** Data is kept for 30 days after the end, since rankings can still be viewed. */
const maxAgeSeconds = 30 * secondsPerDay;

/**
 * Returns data that is stored for a player in one run of an activity:
 *
 * ```ts
 * const draws = runState(player, runOf(player.world, activityId), 'draws', () => ({ count: 0 }));
 * ```
 */
export function runState<State extends object>(
  player: Player,
  { id, type, start, end }: Run,
  name: string,
  initial: () => State,
): State {
  const all = parts(player);
  all[id] ??= { type, start, end, states: {} };
  const { states } = all[id];
  states[name] ??= initial();
  return states[name] as State;
}

/** Returns the player's runs that have ended since the last call. Each is returned only once. */
export function closeRuns(player: Player, running: readonly Run[]): Run[] {
  const { activities } = player.world.rules;
  const all = parts(player);
  const ended = Object.entries(all).filter(
    ([id, { isClosed }]) => !isClosed && !running.some(run => run.id === id),
  );
  for (const [id, { end, isClosed }] of Object.entries(all)) {
    if (isClosed && end + maxAgeSeconds < player.world.seconds) delete all[id];
  }
  return ended.flatMap(([id, part]) => {
    part.isClosed = true;
    const { type, start, end } = part;
    const activity = activities[type];
    return activity ? { id, type, activity: editionOf(activity, part), start, end } : [];
  });
}
