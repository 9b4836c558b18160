import type { Int64 } from '#framework/proto/int64';
import type { Scores } from '#sandbox/contests/scores';
import { sharedState } from '#sandbox/core/feature-state';
import { settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

export interface Caravan {
  id: Int64;
  owner: Int64;
  /** Whoever escorts it, too. */
  guard?: Int64;
  /** A `level` of `silkCamelRef`. */
  level: number;
  /** The trade road, and its track there, both from 1 on. */
  scene: number;
  line: number;
  /** In seconds, as its end. */
  start: number;
  end: number;
  isRobbed: boolean;
}

/** All caravans that are under way, and up to when the people of all servers have lived on the road, in milliseconds. */
export const road = sharedState('silk road', () => ({ caravans: [] as Caravan[], time: 0 }));

/** The hunt for the gold camels of an evening. */
export interface Hunt {
  isOn: boolean;
  kills: number;
  /** What the present one has lost of its life. */
  harm: number;
  /** What everybody has done to all of them. */
  harmBy: Scores;
}

export const newHunt = (isOn: boolean): Hunt => ({ isOn, kills: 0, harm: 0, harmBy: {} });

/** A week on the road. */
export interface RoadSeason {
  /** How much gold transports have brought, and robberies. */
  transported: Scores;
  robbed: Scores;
  /** The last one. */
  hunt: Hunt;
  /** What burns on each of the two altars. */
  incense: [sun: number, moon: number];
}

/** Does something with one caravan. If it fails, the others go on. */
export function attempt(world: World, { id }: Caravan, action: () => void): void {
  try {
    action();
  } catch (error) {
    world.log(`Something is wrong with caravan ${id}:`, error);
  }
}

export const roadSetting = settingsOf('silkConfigRef');

/** Keeps the reports of a week. */
export const archive = 'silk road';
