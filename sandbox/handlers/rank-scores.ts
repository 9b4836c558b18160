import { stagesWon } from '../campaign';
import type { Player } from '../core/player';
import { rows } from '../core/tables';
import { isPerson } from '../people/presence';
import type { Rankings } from '../rankings';

/** People march on when they are so much stronger than a stage asks for. */
const caution = 0.6;

export const rankings: Rankings = {
  MonsterPowerRank: ({ role }) => role.power,
  MainChapterRank: player => (isPerson(player) ? stagesOfPerson(player) : stagesWon(player)),
};

function stagesOfPerson({ role }: Player): number {
  return rows('stageRef_1').rows.filter(({ playerLevel = 0 }) => playerLevel <= role.level * caution).length;
}
