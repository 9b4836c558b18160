import type { StageEnemy } from '#app/ref/rows/battle';
import { captainId, soldierId } from '../stage-troops';
import { rounded } from './curves';

/** The places of an army's soldiers in its list: shield, spear, bow and staff. */
const [shields, spears, bows, staffs] = [0, 1, 2, 3];
/** Who stands at each of the five places: the sturdy in front. They come one after the other. */
const formations = [
  [spears, shields, bows, staffs, spears],
  [shields, spears, bows, bows, staffs],
  [shields, shields, bows, spears, staffs],
];
const captainPlace = 1;
const highestStar = 15;

interface Troop {
  army: string;
  /** Stands in his men's midst, if he is there. */
  captain?: string;
  /** How far the soldiers have grown. */
  growth: number;
  /** What they began as. */
  start?: { level: number; star: number };
  /** Which arms there are: neighbours differ. */
  turn: number;
  men?: number;
}

/** Soldiers of an army. They grow evenly: one after the other gets the next star. */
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

/** With about so much a team wins against soldiers who have grown so far. */
export function powerAgainst(growth: number): number {
  return rounded(168_000 + 3800 * growth + 18 * growth ** 2 + 0.188 * growth ** 3);
}

/**
 * How far soldiers have grown after so many stages of the campaign beyond the easy first ones. After the first chapter
 * they grow quickly, as a new player's team does, and then ever more slowly.
 */
export function growthAlongCampaign(stages: number): number {
  const later = Math.max(stages - 9, 0);
  return Math.round(stages + 120 * (1 - Math.exp(-((later / 30) ** 2))));
}
