import type { StageEnemy } from '#app/ref/rows/battle';
import { captainId, soldierId } from '../stage-troops';
import { rounded } from './curves';

/** Indexes of an army's soldiers: shield, spear, bow and staff. */
const [shields, spears, bows, staffs] = [0, 1, 2, 3];
/** Soldiers by position, with the sturdiest in front. The formations rotate. */
const formations = [
  [spears, shields, bows, staffs, spears],
  [shields, spears, bows, bows, staffs],
  [shields, shields, bows, spears, staffs],
];
const captainPlace = 1;
const highestStar = 15;

interface Troop {
  army: string;
  /** Name of the captain, who stands in the middle. */
  captain?: string;
  /** Growth of the soldiers, which determines level and star. */
  growth: number;
  /** Level and star without growth. Default: level 15 with 3 stars. */
  start?: { level: number; star: number };
  /** Selects the formation, so that neighbouring stages differ. */
  turn: number;
  men?: number;
}

/** Soldiers of an army. Their stars grow one after the other, so that they get stronger evenly. */
export function troop({
  army,
  captain,
  growth,
  start = { level: 15, star: 3 },
  turn,
  men = 5,
}: Troop): StageEnemy[] {
  const formation = formations[turn % formations.length].slice(0, men);
  return formation.map((arm, place) => {
    const stars = Math.floor(growth / 28 + place / formation.length);
    return {
      monsterRefId: captain && place === captainPlace ? captainId(captain) : soldierId(army, arm),
      level: start.level + Math.floor(0.62 * growth + 0.0025 * growth ** 2),
      star: Math.min(start.star + stars, highestStar),
      caste: stars,
      location: place + 1,
    };
  });
}

/** Approximate power of a team that defeats soldiers with this growth. */
export function powerAgainst(growth: number): number {
  return rounded(168_000 + 3800 * growth + 18 * growth ** 2 + 0.188 * growth ** 3);
}

/**
 * Growth of soldiers after a number of campaign stages, without the first easy ones. They grow quickly after the first
 * chapter, as a new player's team does, and more slowly later.
 */
export function growthAlongCampaign(stages: number): number {
  const later = Math.max(stages - 9, 0);
  return Math.round(stages + 120 * (1 - Math.exp(-((later / 30) ** 2))));
}
