import { TimeUtil } from '#app/utils/time-util';
import { hour, week } from '#sandbox/core/durations';
import { rows } from '#sandbox/core/tables';

/** Phase of a war: a `key` of `guildwarStatusRef`. */
type Phase = 'normal' | 'match' | 'start' | 'end' | 'reward';

/** Start of each phase of a war, in milliseconds. The war is over when `normal` begins. */
export type WarTimes = Readonly<Record<Phase, number>>;

interface Change {
  phase: Phase;
  status: number;
  at: number;
}

/** The phase of the war at a moment, and its end. */
export function stageAt(moment: number): Change & { ends: number } {
  const changes = changesAround(moment);
  const current = changes.findLast(({ at }) => at <= moment)!;
  return { ...current, ends: changes.find(({ at }) => at > moment)!.at };
}

/** The last war that has begun. */
export function warAt(moment: number): WarTimes {
  const changes = changesAround(moment);
  const match = changes.findLast(({ phase, at }) => phase === 'match' && at <= moment)!.at;
  const next = (wanted: Phase) => changes.find(({ phase, at }) => phase === wanted && at > match)!.at;
  return { match, start: next('start'), end: next('end'), reward: next('reward'), normal: next('normal') };
}

/** All phase changes from the week before to the week after a moment, in order. */
function changesAround(moment: number): Change[] {
  const changes = rows('guildwarStatusRef').rows.flatMap(({ refId, key, time = [] }) =>
    time.flatMap(({ week: weekday, hour: hours = 0 }) =>
      [-1, 0, 1].map(weeks => ({
        phase: key as Phase,
        status: refId,
        at: TimeUtil.getWeekDay(moment + weeks * week, weekday) + hours * hour,
      })),
    ),
  );
  return changes.sort((one, other) => one.at - other.at);
}
