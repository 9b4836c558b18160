import { bonusOf } from '#features/silkRoad/amounts';
import { type RoadSeason, roadSetting } from './road';

/** The altar of the sun increases the goods of transports, that of the moon the goods of robberies and pickups. */
export const [sun, moon] = [0, 1] as const;

export type Altar = typeof sun | typeof moon;

/** Number of steps that the altar's blessing has reached. */
export const blessingLevel = ({ incense }: RoadSeason, altar: Altar): number =>
  roadSetting('worshipBlessings').filter(step => step.incense <= incense[altar]).length;

/** The altar's current bonus in percent. */
export const blessingOf = ({ incense }: RoadSeason, altar: Altar): number =>
  bonusOf(roadSetting('worshipBlessings'), incense[altar]);
