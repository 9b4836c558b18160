import { CmdActivityDragonBoatEventType, CmdActivityDragonBoatStage } from '#app/generated/enums';
import type { CmdActivityDragonBoatEventInfo, CmdActivityDragonBoatRaceInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { Random } from '#sandbox/core/random';
import { type Incident, incidents } from './incidents';

const boats = [1, 2, 3];
/** From the start to the golden gate. */
const course = 1800;
/** Bets end so many seconds before the start. */
export const quietTime = 30;

/** A time in which something happens to a boat, in seconds after the start. */
interface Happening {
  incident: Incident;
  from: number;
  to: number;
  /** What it does in that time, in place of its own speed. */
  speed: number;
}

interface Boat {
  id: number;
  speed: number;
  happenings: readonly Happening[];
  /** How many seconds it takes. */
  time: number;
}

/**
 * A race of the three boats. It runs as it has to from its first second on: whoever asks when sees the same one, also
 * after the server was away.
 */
export class Race {
  private readonly boats: readonly Boat[];

  /** @param start - in seconds */
  constructor(readonly start: number) {
    const random = new Random(start);
    this.boats = boats.map(id => row(id, random));
  }

  get betsEnd(): number {
    return this.start - quietTime;
  }

  get end(): number {
    return this.start + Math.max(...this.boats.map(({ time }) => time));
  }

  /** The boats in the order in which they arrive. */
  get ranking(): number[] {
    return this.boats.toSorted((a, b) => a.time - b.time).map(({ id }) => id);
  }

  /** Where the boats are, and what acts on them. */
  at(moment: number): Body<CmdActivityDragonBoatRaceInfo>[] {
    const passed = moment - this.start;
    return this.boats.map(boat => {
      const place = { boatRefId: boat.id, distance: distanceOf(boat, passed) };
      if (passed < 0) return { ...place, speed: 0, state: this.stateBefore(moment) };
      if (passed >= boat.time) {
        const ranking = this.ranking.indexOf(boat.id) + 1;
        return { ...place, speed: 0, state: CmdActivityDragonBoatStage.BOAT_RACE_END, ranking };
      }
      const now = boat.happenings.find(({ from, to }) => from <= passed && passed < to);
      if (!now) return { ...place, speed: boat.speed, state: CmdActivityDragonBoatStage.BOAT_MOVING };
      return {
        ...place,
        speed: boat.speed,
        state: CmdActivityDragonBoatStage.BOAT_MOVING_TRIGGER_EVENT,
        eventParam: {
          boatRefId: boat.id,
          eventExecuting: true,
          eventRefId: now.incident.refId,
          eventExecutedSecond: this.start + now.to,
          eventExecutingSpeed: now.speed,
        },
      };
    });
  }

  /** What has happened after one moment and until another. */
  log(since: number, until: number): Body<CmdActivityDragonBoatEventInfo>[] {
    const { BOAT_START_EVENT, BOAT_REACH_EVENT, EFFECT_EVENT } = CmdActivityDragonBoatEventType;
    const all = this.boats.flatMap(({ id: boatRefId, time, happenings }) => [
      { boatRefId, eventType: BOAT_START_EVENT, triggerTime: this.start },
      ...happenings.map(({ incident: { refId, drift }, from, to, speed }) => ({
        boatRefId,
        eventType: EFFECT_EVENT,
        triggerTime: this.start + from,
        eventRefId: refId,
        ...(drift && { extraPram: Math.round(speed * (to - from)) }),
      })),
      { boatRefId, eventType: BOAT_REACH_EVENT, triggerTime: this.start + time },
    ]);
    return all
      .filter(({ triggerTime }) => since < triggerTime && triggerTime <= until)
      .sort((a, b) => a.triggerTime - b.triggerTime);
  }

  private stateBefore(moment: number): CmdActivityDragonBoatStage {
    const { NOT_START_CAN_GUESS, NOT_START_NOT_GUESS } = CmdActivityDragonBoatStage;
    return moment < this.betsEnd ? NOT_START_CAN_GUESS : NOT_START_NOT_GUESS;
  }
}

/** Lets chance lay out a boat's way: something happens to it every half minute or so. */
function row(id: number, random: Random): Boat {
  const speed = 8.6 + random.below(9) / 10;
  const happenings: Happening[] = [];
  for (let from = 12 + random.below(14); from < 170; from += 22 + random.below(16)) {
    const incident = random.pick(incidents);
    const { seconds, speedFactor = 1, drift = 0 } = incident;
    const drifting = (random.below(2) ? drift : -drift) / seconds;
    happenings.push({ incident, from, to: from + seconds, speed: drift ? drifting : speed * speedFactor });
    from += seconds;
  }
  const boat = { id, speed, happenings, time: Number.POSITIVE_INFINITY };
  return { ...boat, time: timeOf(boat) };
}

/** How far a boat has come after so many seconds. */
function distanceOf({ speed, happenings, time }: Boat, passed: number): number {
  if (passed >= time) return course;
  const rowed = Math.max(passed, 0);
  const changed = happenings.map(({ from, to, speed: other }) => {
    return (other - speed) * Math.min(Math.max(rowed - from, 0), to - from);
  });
  return changed.reduce((sum, change) => sum + change, speed * rowed);
}

function timeOf(boat: Boat): number {
  let time = 0;
  while (distanceOf(boat, time) < course) time++;
  return time;
}
