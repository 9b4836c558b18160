import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { isBot } from '#sandbox/people/presence';
import type { Rankings } from '#sandbox/people/rankings';
import { stagesWon } from '#sandbox/stage/campaign';

/** Bots pass stages that ask for at most this share of their level. */
const maxLevelShare = 0.6;

export const rankings: Rankings = {
  MonsterPowerRank: ({ role }) => role.power,
  MainChapterRank: player => (isBot(player) ? stagesOfBot(player) : stagesWon(player)),
};

function stagesOfBot({ role }: Player): number {
  return rows('stageRef_1').rows.filter(({ playerLevel = 0 }) => playerLevel <= role.level * maxLevelShare)
    .length;
}
