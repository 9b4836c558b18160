import { stagesWon } from '../campaign';
import { isPerson } from '../people/presence';
import type { Player } from '../player';
import type { Rankings } from '../rankings';
import { rows } from '../tables';

/** People march on when they are so much stronger than a stage asks for. */
const caution = 0.6;

export const rankings: Rankings = {
  MonsterPowerRank: ({ role }) => role.power,
  MainChapterRank: player => (isPerson(player) ? stagesOfPerson(player) : stagesWon(player)),
};

function stagesOfPerson({ role }: Player): number {
  return rows('stageRef_1').rows.filter(({ playerLevel = 0 }) => playerLevel <= role.level * caution).length;
}
