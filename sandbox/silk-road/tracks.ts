import type { Caravan } from './road';

const tracks = [1, 2, 3, 4, 5, 6, 7, 8];
/** Caravans that are so near to each other, as a share of the way, hide each other. */
const nearness = 0.1;

/** When somebody is under way, in seconds. */
type Journey = Pick<Caravan, 'start' | 'end'>;

/**
 * The track of a trade road on which others are in a caravan's way for the shortest time: good ones are slower, so that
 * some overtake others. Of several it is the one on which nobody has set out for the longest time.
 */
export function freestTrack(caravans: readonly Caravan[], journey: Journey): number {
  const [best] = tracks
    .map(line => {
      const others = caravans.filter(caravan => caravan.line === line);
      return {
        line,
        jam: others.reduce((sum, other) => sum + secondsTogether(journey, other), 0),
        lastStart: Math.max(0, ...others.map(({ start }) => start)),
      };
    })
    .sort((one, other) => one.jam - other.jam || one.lastStart - other.lastStart);
  return best.line;
}

/** For how long two caravans on the same track hide each other. */
function secondsTogether(one: Journey, other: Journey): number {
  const [from, to] = [Math.max(one.start, other.start), Math.min(one.end, other.end)];
  if (from >= to) return 0;
  const distance = (moment: number) => shareOf(one, moment) - shareOf(other, moment);
  const [first, last] = [distance(from), distance(to)].sort((a, b) => a - b);
  if (last === first) return Math.abs(first) < nearness ? to - from : 0;
  const near = Math.min(last, nearness) - Math.max(first, -nearness);
  return (Math.max(near, 0) / (last - first)) * (to - from);
}

const shareOf = ({ start, end }: Journey, moment: number): number => (moment - start) / (end - start);
