import type { Int64 } from '#framework/proto/int64';
import type { Scores } from '#sandbox/contests/scores';
import { sharedState } from '#sandbox/core/feature-state';
import { settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

export interface Caravan {
  id: Int64;
  owner: Int64;
  /** The friend who escorts the caravan. */
  guard?: Int64;
  /** Grade: a `level` of `silkCamelRef`. */
  level: number;
  /** The road and its track, from 1. */
  scene: number;
  line: number;
  /** Times in seconds. */
  start: number;
  end: number;
  isRobbed: boolean;
}

/** All travelling caravans, and the time up to which bots are simulated, in milliseconds. */
export const road = sharedState('silk road', () => ({ caravans: [] as Caravan[], time: 0 }));

/** The gold camels of one evening. */
export interface Hunt {
  isOn: boolean;
  kills: number;
  /** Damage to the current camel. */
  harm: number;
  /** Damage to all camels of the evening, by player. */
  harmBy: Scores;
}

export const newHunt = (isOn: boolean): Hunt => ({ isOn, kills: 0, harm: 0, harmBy: {} });

/** A week on the silk road. */
export interface RoadSeason {
  /** Gold from transports and robberies, by player. */
  transported: Scores;
  robbed: Scores;
  /** The hunt of the current or last evening. */
  hunt: Hunt;
  /** Incense offered at each altar. */
  incense: [sun: number, moon: number];
}

/** Runs an action for a caravan. Errors are logged, so that the other caravans continue. */
export function attempt(world: World, { id }: Caravan, action: () => void): void {
  try {
    action();
  } catch (error) {
    world.log(`Something is wrong with caravan ${id}:`, error);
  }
}

export const roadSetting = settingsOf('silkConfigRef');

/** Archive of the week's battle reports. */
export const archive = 'silk road';
