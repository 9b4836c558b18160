/*
 * Serves the weekly boss fight to clients: its state, attacks, reports, ranking and display. All
 * of it reads the season of `serverBoss`, and `attackBoss` writes the results there. Bots have no
 * timer of their own, but get their turn after requests of players who have unlocked the feature.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { CmdBossServerBattle } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { findReport, hasReport } from '#sandbox/battle/battle-archive';
import type { Contests } from '#sandbox/contests/contest';
import { rankingOf } from '#sandbox/contests/scores';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingsOf } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import type { CrossRankings } from '#sandbox/people/rankings';
import { attackAsBots, attackBoss, bossNow, bossTeams } from './attacks';
import { serverBoss } from './season';

export const contests: Contests = { bossServer: serverBoss };

export const crossRankings: CrossRankings = {
  // Ranks by the highest damage of one attack, not by the sum of all attacks.
  bossServer: (player, { topRank }) => rankingOf(player, serverBoss.at(player.world).season.best, topRank),
};

const setting = settingsOf('bossServerConfigRef');

const isReady = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.BossServer);
/**
 * True from Wednesday until Saturday at 22:00, as the season's calendar sets it.
 */
const isThere = ({ world }: Player): boolean => serverBoss.at(world).stage.status === GroupStatus.open;

export const displays: Displays = {
  BossServer(player) {
    if (!isReady(player) || !isThere(player)) return undefined;
    return { endTime: serverBoss.at(player.world).stage.ends / 1000 };
  },
};

export function afterRequest(player: Player): void {
  if (!isReady(player)) return;
  // Simulates at most one bot's attack, so that a single request stays quick. Bots that are due
  // wait for the following requests.
  attackAsBots(player.world);
  updateChangedDisplay(player, 'BossServer');
  const { refId } = getRow('serverGroupFunctionRef', ServerGroupType.bossServer, 'key');
  const group = player.records.CmdServerGroupVO.find(refId);
  const status = isThere(player) ? GroupStatus.running : GroupStatus.settling;
  // Writes the status only when it differs, so most requests leave the record untouched.
  if (group && group.status !== status) group.status = status;
}

export default handlers({
  CmdBossServerInfoReqMsg(player) {
    const { season } = serverBoss.at(player.world);
    return {
      player: {
        highDamage: season.best[player.id] ?? 0,
        attackTimes: season.attacks[player.id] ?? 0,
      },
    };
  },

  CmdBossServerInfoCSReqMsg(player) {
    const { stage } = serverBoss.at(player.world);
    // While the boss is there, this is the moment when it leaves. Afterwards it is the moment when
    // it left, because the closed stage began then. Stages use milliseconds, clients seconds.
    return {
      time: (isThere(player) ? stage.ends : stage.begins) / 1000,
      bossRefId: bossNow(player.world).refId,
    };
  },

  CmdBossServerBattleCSReqMsg(player) {
    if (!isReady(player)) refuse('功能未开启');
    if (!isThere(player)) refuse('活动已结束!');
    const { season } = serverBoss.at(player.world);
    // `attackBoss` counts the attack itself, so this check has to come before it.
    if ((season.attacks[player.id] ?? 0) >= setting('attackTimes')) refuse('挑战次数已用完');
    // Runs before the fight, so a refused line-up doesn't use up an attempt.
    checkTeams(player);
    const tlReport = attackBoss(player, season);
    return { tlReport, reward: player.gain(setting('attackReward')) };
  },

  CmdBossServerReportCSReqMsg({ world, id }, { playerId }) {
    // Holds the battles of the best attack only. Without a player id, the player's own are shown.
    // Bots whose damage was merely estimated have none, which gives an empty list.
    const battles = serverBoss.at(world).season.battles[playerId || id] ?? [];
    // The season keeps ids, while the reports are stored elsewhere and may be gone, so
    // `findReport` is only asked for existing ones.
    const reports = battles.filter(battleId => hasReport(world, battleId));
    return {
      tlCmdBossServerBattle: reports.map((battleId): Body<CmdBossServerBattle> => {
        const { leftBattleInfo, rightBattleInfo, battleStartTime, tlCmdBattleCombat, fightType } = findReport(
          world,
          battleId,
        );
        return {
          leftBattleInfo,
          rightBattleInfo,
          battleId,
          time: Math.floor(battleStartTime / 1000),
          maxRound: tlCmdBattleCombat.length,
          fightType: fightType ?? 0,
        };
      }),
    };
  },
});

/** Refuses empty teams, and heroes in several teams. */
function checkTeams({ records }: Player): void {
  // A team that was never saved counts as empty and is refused, too.
  const teams = bossTeams.map(team => records.CmdFormationVO.find(team)?.monsters ?? []);
  if (teams.some(team => !team.length)) refuse('您当前还有队伍未配置, 不可挑战!');
  const heroes = teams.flat().map(({ monsterUniqueId }) => monsterUniqueId);
  // A set drops repeated ids: fifteen heroes with one used twice leave fourteen, which is fewer
  // than fifteen.
  if (new Set(heroes).size < heroes.length) refuse('同一武将不可编入两支队伍');
}
