import { bonusOf } from '#features/silkRoad/amounts';
import { type RoadSeason, roadSetting } from './road';

/** The altars: one blesses what caravans bring home, the other what is taken on the way. */
export const [sun, moon] = [0, 1] as const;

export type Altar = typeof sun | typeof moon;

/** How many steps of its blessing an altar has reached. */
export const blessingLevel = ({ incense }: RoadSeason, altar: Altar): number =>
  roadSetting('worshipBlessings').filter(step => step.incense <= incense[altar]).length;

/** What it adds now, in hundredths. */
export const blessingOf = ({ incense }: RoadSeason, altar: Altar): number =>
  bonusOf(roadSetting('worshipBlessings'), incense[altar]);
