/*
 * Lights a player's stars, starts battles against guardians, repeats defeated ones for their
 * reward, and keeps star teams moving after requests. Battles act on the whole team and need its
 * captain, while stars, sweeps and the log concern the player alone.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { fightGuardian, stageOf } from './battle';
import { beginAsBots, formBotTeams } from './bots';
import { attemptsOf, destinyOf, lightStar, recordVictory, victoriesOf } from './destiny';
import { countApplicants, notifyMembers, recruiting } from './recruiting';
import { teamOf } from './teams';

const { minggexingchen, xingchentiaozhan } = eCARD_FUNCTION_TYPE;

/**
 * Nothing here runs on a timer: planned joins and the bots' battles wait for a request, such as a
 * heartbeat. The badge is counted last, so it includes changes made by the steps before it.
 */
export function afterRequest(player: Player): void {
  if (isFunctionOpen(player, minggexingchen)) destinyOf(player);
  if (!isFunctionOpen(player, xingchentiaozhan)) return;
  formBotTeams(player.world);
  recruiting.carryOutPlans(player.world);
  beginAsBots(player);
  countApplicants(player);
}

export default handlers({
  CmdStarsSystemLevelUpReqMsg(player) {
    if (!isFunctionOpen(player, minggexingchen)) refuse('功能未开启');
    lightStar(player);
    // Stars strengthen all heroes, so their values must be refreshed once the star is lit.
    refreshHeroes(player);
  },

  CmdStarsBattleCSReqMsg(player) {
    const team = teamOf(player);
    if (team.captain !== player.id) refuse('只有队长可以开战');
    fightGuardian(player.world, team);
    notifyMembers(player.world, team, player);
  },

  /** Gives the reward of the last guardian that the player has defeated. */
  CmdStarsSweepsCSReqMsg(player) {
    const destiny = destinyOf(player);
    // The count of defeated guardians doubles as the level of the last one: with two entries,
    // guardian 2 is repeated.
    const level = destiny.stageRefIds.length;
    if (!level) refuse('尚未击败过星辰守卫');
    if (attemptsOf(player) <= 0) refuse('今日次数已用完');
    // Counted after both checks, so a refused sweep costs no attempt.
    destiny.cleanedTimes++;
    recordVictory(player, level);
    return { reward: player.gain(stageOf(level).reward ?? []) };
  },

  CmdStarsGetLogReqMsg: player => ({ logList: victoriesOf(player) }),
});
