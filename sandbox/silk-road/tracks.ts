import type { Caravan } from './road';

const tracks = [1, 2, 3, 4, 5, 6, 7, 8];
/** Distance at which caravans cover each other, as a share of the way. */
const overlapDistance = 0.1;

/** Start and end in seconds. */
type TravelTime = Pick<Caravan, 'start' | 'end'>;

/**
 * The track on which the caravan overlaps others for the shortest time: higher grades are slower and get overtaken.
 * Among equals, the track with the earliest last start wins.
 */
export function leastCrowdedTrack(caravans: readonly Caravan[], journey: TravelTime): number {
  const [best] = tracks
    .map(line => {
      const others = caravans.filter(caravan => caravan.line === line);
      return {
        line,
        overlap: others.reduce((sum, other) => sum + overlapTime(journey, other), 0),
        lastStart: Math.max(0, ...others.map(({ start }) => start)),
      };
    })
    .sort((one, other) => one.overlap - other.overlap || one.lastStart - other.lastStart);
  return best.line;
}

/** Seconds during which two caravans on the same track overlap. */
function overlapTime(one: TravelTime, other: TravelTime): number {
  const [from, to] = [Math.max(one.start, other.start), Math.min(one.end, other.end)];
  if (from >= to) return 0;
  const distance = (moment: number) => progressAt(one, moment) - progressAt(other, moment);
  const [first, last] = [distance(from), distance(to)].sort((a, b) => a - b);
  if (last === first) return Math.abs(first) < overlapDistance ? to - from : 0;
  const near = Math.min(last, overlapDistance) - Math.max(first, -overlapDistance);
  return (Math.max(near, 0) / (last - first)) * (to - from);
}

const progressAt = ({ start, end }: TravelTime, moment: number): number => (moment - start) / (end - start);
