/*
 * Carries out fights that players start themselves: ranked ones in the arena and friendly ones. A
 * ranked fight checks the opponent, takes a free attempt or the price, and runs the battle.
 * `conclude` moves the points and writes both histories while the report is being completed, so
 * that the report can show the changes. Afterwards the player gets the reward and new opponents.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO, CmdGameExtend } from '#app/generated/messages';
import { defendingArmy } from '#sandbox/battle/armies';
import { challenge, extension, isWon } from '#sandbox/battle/challenge';
import type { Duels } from '#sandbox/battle/duels';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { arenaDay, arenaProgress, findTargets, freeFights, isArenaOpen, recordFight } from './arena-progress';
import { arenaSetting, transferPoints } from './standings';

export const duels: Duels = {
  [enumBattleType.platform](player, { targetPlayerId }) {
    const state = arenaProgress(player);
    if (!isArenaOpen(player)) refuse('功能未开启');
    if (!state.targets.includes(targetPlayerId)) refuse('对手已经离场，请刷新后再试');
    const opponent = player.world.getPlayer(targetPlayerId);
    // Free fights are used up before anything is paid.
    if (freeFights(player)) arenaDay(player).free++;
    else player.pay(arenaSetting('plFightItem'));
    const reward = arenaSetting('plWinReward');
    const report = challenge(player, {
      team: FormationType.main,
      enemies: defendingArmy(opponent, FormationType.arena),
      fightType: enumBattleType.platform,
      reward,
      // The callback's result becomes part of the report.
      extend: report => conclude(player, opponent, report),
    });
    if (isWon(player, report)) player.gain(reward);
    // Defeats count as well. The first counter opens boxes, the second unlocks skipping battles.
    state.fights++;
    state.totalFights++;
    // Follows the transfer of points, so the choice is based on the player's new rank.
    findTargets(player);
    return report;
  },

  /** A friendly fight without rewards or consequences. */
  [enumBattleType.contest](player, { targetPlayerId }) {
    if (targetPlayerId === player.id) refuse('不能与自己切磋');
    const opponent = player.world.getPlayer(targetPlayerId);
    const enemies = defendingArmy(opponent, FormationType.main);
    return challenge(player, { team: FormationType.main, enemies, fightType: enumBattleType.contest });
  },
};

/** Transfers points and returns the changes for the result screen. */
function conclude(player: Player, opponent: Player, report: CmdBattleReportVO): CmdGameExtend {
  const hasWon = isWon(player, report);
  const { won, lost } = hasWon ? transferPoints(player, opponent) : transferPoints(opponent, player);
  // The winner gains more than the loser loses. Between players with equal points, a victory
  // brings the player 20 and costs the opponent 10; a defeat means -10 and 20.
  const [own, others] = hasWon ? [won, -lost] : [-lost, won];
  const { battleId } = report;
  const fight = { attacker: player.id, defender: opponent.id, battleId, time: player.world.now };
  recordFight(player, { ...fight, isWon: hasWon, change: own });
  // The same fight as the opponent sees it: attacker and defender stay, result and change are
  // reversed.
  recordFight(opponent, { ...fight, isWon: !hasWon, change: others });
  return extension('CmdBattleExtendPlatform', { leftPlayerChangePoint: own, rightPlayerChangePoint: others });
}
