import { TimeUtil } from '#app/utils/time-util';
import { hour, week } from '#sandbox/core/durations';
import { rows } from '#sandbox/core/tables';

/** What a war is doing: a `key` of `guildwarStatusRef`. */
type Phase = 'normal' | 'match' | 'start' | 'end' | 'reward';

/** When each phase of a war begins, in milliseconds. With the last one it is over. */
export type WarTimes = Readonly<Record<Phase, number>>;

interface Change {
  phase: Phase;
  status: number;
  at: number;
}

/** What the war is doing at some moment, and until when. */
export function stageAt(moment: number): Change & { ends: number } {
  const changes = changesAround(moment);
  const current = changes.findLast(({ at }) => at <= moment)!;
  return { ...current, ends: changes.find(({ at }) => at > moment)!.at };
}

/** The war that was the last to begin. */
export function warAt(moment: number): WarTimes {
  const changes = changesAround(moment);
  const match = changes.findLast(({ phase, at }) => phase === 'match' && at <= moment)!.at;
  const next = (wanted: Phase) => changes.find(({ phase, at }) => phase === wanted && at > match)!.at;
  return { match, start: next('start'), end: next('end'), reward: next('reward'), normal: next('normal') };
}

/** All changes in the weeks before and after a moment, in their order. */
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
