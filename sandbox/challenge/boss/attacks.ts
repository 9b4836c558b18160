import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { armyOf } from '#sandbox/battle/armies';
import { challenge, damageOf, extension } from '#sandbox/battle/challenge';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { hour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { damagePerPower } from '#sandbox/people/strength';
import { teamsOfBot } from './bots';
import { archive, type BossSeason, serverBoss } from './season';

/** Teams and types of the three battles of one attack. */
const fights = [
  [FormationType.bossServer_1, enumBattleType.bossServer_1],
  [FormationType.bossServer_2, enumBattleType.bossServer_2],
  [FormationType.bossServer_3, enumBattleType.bossServer_3],
] as const;

export const bossTeams = fights.map(([team]) => team);

/** Returns the current boss. Bosses rotate with each season. */
export function bossNow(world: World): RefRow<'bossServerRef'> {
  const { stage } = serverBoss.at(world);
  const bosses = rows('bossServerRef').rows;
  return bosses[stage.season % bosses.length];
}

/** Attacks the boss with three teams in a row. Only the damage counts. */
export function attackBoss(player: Player, season: BossSeason): CmdBattleReportVO[] {
  const { name, monsterRefId } = bossNow(player.world);
  const ofBot = isBot(player) ? teamsOfBot(player, fights.length) : [];
  const reports = fights.map(([team, fightType], at) => {
    const report = challenge(player, {
      team: ofBot[at] ?? team,
      enemies: armyOf([monsterRefId], { name, star: 0 }),
      fightType,
      event: archive,
    });
    report.cmdBattleReward = null;
    return report;
  });
  const damage = reports.reduce((sum, report) => sum + damageOf(report), 0);
  reports[0].cmdGameExtend = extension('CmdBattleExtendGuildBoss', { totalDamage: damage });
  recordAttack(
    player,
    season,
    damage,
    reports.map(({ battleId }) => battleId),
  );
  return reports;
}

function recordAttack({ id }: Player, season: BossSeason, damage: number, battles?: string[]): void {
  season.attacks[id] = (season.attacks[id] ?? 0) + 1;
  if (damage <= (season.best[id] ?? 0)) return;
  season.best[id] = damage;
  season.battles[id] = battles;
}

/** Number of the strongest bots whose battles are simulated, so that players can watch them. */
const visibleBots = 10;

/**
 * Simulates the next due attack of a bot. Each bot attacks once per season, at its own time. One attack per call
 * spreads the load.
 */
export function attackAsBots(world: World): void {
  const { stage, season } = serverBoss.at(world);
  if (stage.status !== GroupStatus.open) return;
  const hours = (world.now - stage.begins) / hour;
  const bots = eligiblePlayers(world, eCARD_FUNCTION_TYPE.BossServer).filter(isBot);
  const place = bots.findIndex(({ id, accountId }) => !season.attacks[id] && hours >= -accountId % 60);
  if (place < 0) return;
  const bot = bots[place];
  if (place < visibleBots) attackBoss(bot, season);
  else recordAttack(bot, season, Math.round(bot.role.power * fights.length * damagePerPower));
}
