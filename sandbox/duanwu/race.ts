import { CmdActivityDragonBoatEventType, CmdActivityDragonBoatStage } from '#app/generated/enums';
import type { CmdActivityDragonBoatEventInfo, CmdActivityDragonBoatRaceInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { Random } from '#sandbox/core/random';
import { type Incident, incidents } from './incidents';

const boats = [1, 2, 3];
/** Length of the race track. */
const trackLength = 1800;
/** Seconds between the end of betting and the start. */
export const bettingPause = 30;

/** An incident during a race. Times are in seconds after the start. */
interface BoatIncident {
  incident: Incident;
  from: number;
  to: number;
  /** The boat's speed during the incident. */
  speed: number;
}

interface Boat {
  id: number;
  speed: number;
  incidents: readonly BoatIncident[];
  /** Seconds until the boat finishes. */
  time: number;
}

/**
 * A race between three boats. Its course only depends on the start time, so it is the same for all viewers and after a
 * restart of the server.
 */
export class Race {
  private readonly boats: readonly Boat[];

  /** @param start in seconds */
  constructor(readonly start: number) {
    const random = new Random(start);
    this.boats = boats.map(id => createBoat(id, random));
  }

  get betsEnd(): number {
    return this.start - bettingPause;
  }

  get end(): number {
    return this.start + Math.max(...this.boats.map(({ time }) => time));
  }

  /** Ids of the boats, the winner first. */
  get ranking(): number[] {
    return this.boats.toSorted((a, b) => a.time - b.time).map(({ id }) => id);
  }

  /**
   * Returns positions and speeds of the boats.
   *
   * @param moment in seconds
   */
  at(moment: number): Body<CmdActivityDragonBoatRaceInfo>[] {
    const passed = moment - this.start;
    return this.boats.map(boat => {
      const place = { boatRefId: boat.id, distance: distanceOf(boat, passed) };
      if (passed < 0) return { ...place, speed: 0, state: this.stateBefore(moment) };
      if (passed >= boat.time) {
        const ranking = this.ranking.indexOf(boat.id) + 1;
        return { ...place, speed: 0, state: CmdActivityDragonBoatStage.BOAT_RACE_END, ranking };
      }
      const now = boat.incidents.find(({ from, to }) => from <= passed && passed < to);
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

  /** Returns the events after `since`, up to and including `until`. Both are in seconds. */
  log(since: number, until: number): Body<CmdActivityDragonBoatEventInfo>[] {
    const { BOAT_START_EVENT, BOAT_REACH_EVENT, EFFECT_EVENT } = CmdActivityDragonBoatEventType;
    const all = this.boats.flatMap(({ id: boatRefId, time, incidents }) => [
      { boatRefId, eventType: BOAT_START_EVENT, triggerTime: this.start },
      ...incidents.map(({ incident: { refId, drift }, from, to, speed }) => ({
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

/** Creates a boat's race with random incidents, about two per minute. */
function createBoat(id: number, random: Random): Boat {
  const speed = 8.6 + random.below(9) / 10;
  const boatIncidents: BoatIncident[] = [];
  for (let from = 12 + random.below(14); from < 170; from += 22 + random.below(16)) {
    const incident = random.pick(incidents);
    const { seconds, speedFactor = 1, drift = 0 } = incident;
    const drifting = (random.below(2) ? drift : -drift) / seconds;
    boatIncidents.push({ incident, from, to: from + seconds, speed: drift ? drifting : speed * speedFactor });
    from += seconds;
  }
  const boat = { id, speed, incidents: boatIncidents, time: Number.POSITIVE_INFINITY };
  return { ...boat, time: timeOf(boat) };
}

/**
 * Returns a boat's distance from the start.
 *
 * @param passed seconds since the start of the race
 */
function distanceOf({ speed, incidents, time }: Boat, passed: number): number {
  if (passed >= time) return trackLength;
  const rowed = Math.max(passed, 0);
  const changed = incidents.map(({ from, to, speed: other }) => {
    return (other - speed) * Math.min(Math.max(rowed - from, 0), to - from);
  });
  return changed.reduce((sum, change) => sum + change, speed * rowed);
}

function timeOf(boat: Boat): number {
  let time = 0;
  while (distanceOf(boat, time) < trackLength) time++;
  return time;
}
