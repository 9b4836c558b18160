/*
 * Connects the general recruiting rules to star teams and tells players about changes. Team
 * changes go out through `notifyMembers`, which also refreshes badges, while `countApplicants`
 * alone is enough when the applications change.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { playersIn } from '#sandbox/parties/parties';
import { Recruiting } from '#sandbox/parties/recruiting';
import { setBadge } from '#sandbox/red-dot/badges';
import { addBotHeroes } from './bots';
import { teamInfo } from './messages';
import { type StarTeam, starTeams } from './teams';

export const recruiting = new Recruiting<StarTeam>({
  parties: starTeams,
  requiredFunction: eCARD_FUNCTION_TYPE.xingchentiaozhan,
  notifyMembers,
  notifyCaptain: countApplicants,
  notifyInvited(player, team, by) {
    player.push('CmdStarsTeamInviteBC', {
      teamInfo: teamInfo(player.world, team),
      name: by.role.nickname,
    });
  },
});

/** Sends the team's state to its members, except the player who changed it. */
export function notifyMembers(world: World, team: StarTeam, except?: Player): void {
  // Must come before the messages are built, so that they already contain the bots' heroes.
  addBotHeroes(world, team);
  for (const player of playersIn(world, team)) {
    // Members without a connection are skipped; they get the current state when they next ask for
    // it.
    if (player !== except && player.connection) {
      player.push('CmdStarsMyTeamBC', { teamInfo: teamInfo(world, team) });
      countApplicants(player);
    }
  }
}

/** Updates the captain's badge for applications. */
export function countApplicants(player: Player): void {
  const team = starTeams.findOf(player);
  // Players without a team and ordinary members get 0, which also clears the badge of a former
  // captain.
  const number = team?.captain === player.id ? team.applicants.length : 0;
  setBadge(player, CmdRedPointType.stars_apply, number);
}
