import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { isBot } from '#sandbox/people/presence';
import type { Rankings } from '#sandbox/people/rankings';
import { stagesWon } from '#sandbox/stage/campaign';

/** People march on when they are so much stronger than a stage asks for. */
const caution = 0.6;

export const rankings: Rankings = {
  MonsterPowerRank: ({ role }) => role.power,
  MainChapterRank: player => (isBot(player) ? stagesOfBot(player) : stagesWon(player)),
};

function stagesOfBot({ role }: Player): number {
  return rows('stageRef_1').rows.filter(({ playerLevel = 0 }) => playerLevel <= role.level * caution).length;
}
