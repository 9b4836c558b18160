import { getStage } from '../battle/stage-battles';
import type { Player } from '../player';
import { isTowerOpen, type Tower } from './tower';

/** People climb on as long as they are so much stronger than a floor asks for. */
const caution = 0.7;

/** How many floors one of the people has passed. Nobody has a whole team for the tower of a camp. */
export function floorsOfPerson(person: Player, tower: Tower): number {
  if (tower.camp || !isTowerOpen(person, tower)) return 0;
  const strength = person.role.power * caution;
  const within = tower.floors.filter(({ stageRefId }) => (getStage(stageRefId).pow ?? 0) <= strength);
  // Not everybody climbs as far as he could.
  const diligence = (55 + ((-person.accountId * 37) % 43)) / 100;
  return Math.floor(within.length * diligence);
}
