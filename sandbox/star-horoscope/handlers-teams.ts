/*
 * Answers requests about star teams: founding, joining and leaving them, editing the shared
 * line-up, and bringing players together through lists, invitations, applications and calls in the
 * chat. Handlers check the request first, then change the team through the functions of `teams`,
 * `line-up` or `recruiting`, and build the answer with `teamInfo` or `candidate`. `teamOf` and
 * `teamLedBy` end a request by refusing it, so the code after them can rely on a team or on the
 * captain's rights. Kicks and saved line-ups return the new state to the requester, who is
 * therefore left out of `notifyMembers`.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdChatChannel } from '#app/generated/enums';
import { escapeMarkup } from '#platform/text/markup';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingOf } from '#sandbox/core/tables';
import { isFull } from '#sandbox/parties/parties';
import { roomOf, sendChatMessage } from '#sandbox/people/chat';
import { nextLevel } from './destiny';
import { arrange } from './line-up';
import { candidate, teamInfo } from './messages';
import { notifyMembers, recruiting } from './recruiting';
import { createTeam, leaveTeam, type StarTeam, starTeams, teamOf } from './teams';

const maxListed = 8;
const maxCallLength = 40;

/** Time of the last recruitment message in each channel, in milliseconds. */
const calls = playerState('calls for star teams', () => ({}) as Record<number, number | undefined>);

const { World, Guild } = CmdChatChannel;

const offers = (player: Player) => ({
  teamInfo: recruiting.openParties(player, maxListed).map(team => teamInfo(player.world, team)),
});

const candidates = (player: Player) => ({
  playerInfo: recruiting.playersWithoutParty(player, maxListed).map(candidate),
});

export default handlers({
  CmdStarsHomePageCSReqMsg(player) {
    checkOpen(player);
    const team = starTeams.findOf(player);
    // Having no team isn't refused here: `info` stays empty, and the client sees null.
    return { info: team && teamInfo(player.world, team) };
  },

  CmdStarsCreateTeamCSReqMsg(player, { rank, powerLimit, audit }) {
    checkOpen(player);
    if (starTeams.findOf(player)) refuse('你已经有队伍');
    // A player who hasn't defeated any guardian can found a team for rank 1, but not for rank 2.
    if (!(Number.isInteger(rank) && rank >= 1 && rank <= nextLevel(player))) refuse('请先击败前面的星辰守卫');
    // A negative limit is stored as 0, so -5 means the same as no limit above zero.
    const team = createTeam(player, { level: rank, powerLimit: Math.max(powerLimit, 0), isScreened: audit });
    recruiting.clearInvitations(player);
    recruiting.planBotToJoin(player, team);
    return { teamInfo: teamInfo(player.world, team) };
  },

  /** Joins a team, or applies if its captain approves new members. */
  CmdStarsJoinTeamCSReqMsg(player, { teamId }) {
    checkOpen(player);
    recruiting.join(player, starTeams.find(player.world, teamId) ?? refuse('队伍已解散'));
  },

  CmdStarsQuitOutTeamCSReqMsg(player) {
    const team = teamOf(player);
    leaveTeam(team, player);
    // The player is no longer a member at this point, so the message reaches those who remain.
    notifyMembers(player.world, team);
    return { success: true };
  },

  CmdStarsKictOutTeamCSReqMsg(player, { outPlayerId }) {
    const { world } = player;
    const team = teamLedBy(player);
    const other = world.findPlayer(outPlayerId);
    // Captains can't remove themselves this way; they have to quit.
    if (!other || other === player || !team.members.includes(outPlayerId)) refuse('该玩家不在队伍中');
    leaveTeam(team, other);
    // `notifyMembers` no longer reaches the removed player, who needs a separate message.
    if (other.connection) other.push('CmdStarsMyTeamBC', { dismissed: true });
    notifyMembers(world, team, player);
    return { teamInfo: teamInfo(world, team) };
  },

  CmdStarsSaveMonsterCSReqMsg(player, { monsters, saveTime }) {
    const { world } = player;
    const team = teamOf(player);
    // A refusal in `arrange` comes before its first change, so the others hear nothing of a
    // rejected line-up. The answer carries the new `saveTime`, which the next save has to send
    // back.
    arrange(player, team, monsters, saveTime);
    notifyMembers(world, team, player);
    return { info: teamInfo(world, team) };
  },

  // ---- Teams to join

  CmdStarsRecommendTeamCSReqMsg: offers,
  CmdStarsRefreshTeamCSReqMsg: offers,

  CmdStarsGetInviteCSReqMsg: player => ({
    teamInfo: recruiting.invitersOf(player).map(team => teamInfo(player.world, team)),
  }),

  CmdStarsCleanInviteCSReqMsg(player) {
    recruiting.clearInvitations(player);
  },

  // ---- Players to invite

  CmdStarsRecommendPlayerCSReqMsg: candidates,
  CmdStarsRefreshPlayerCSReqMsg: candidates,

  // Filters before cutting the list, so players who can't join don't use up any of the eight
  // places. An empty key matches every nickname.
  CmdStarsSelectPlayerNameCSReqMsg: (player, { key }) => ({
    playerInfo: player.world
      .allPlayers()
      .filter(other => other !== player && other.role.nickname.includes(key) && canJoin(other))
      .slice(0, maxListed)
      .map(candidate),
  }),

  CmdStarsInvitePlayerCSReqMsg(player, { invitePlayerId }) {
    const other = player.world.findPlayer(invitePlayerId);
    if (!other || !canJoin(other)) refuse('无法邀请该玩家');
    recruiting.invite(player, other);
  },

  /** Lists the applicants. Only the captain sees them. */
  CmdStarsApplicationsCSReqMsg(player) {
    const { world, id } = player;
    const team = teamOf(player);
    const applicants = team.captain === id ? team.applicants : [];
    const times = calls(player);
    return {
      guildLastTime: times[Guild],
      worldLastTime: times[World],
      playerInfo: applicants.flatMap(applicant => world.findPlayer(applicant) ?? []).map(candidate),
    };
  },

  CmdStarsCleanApplicationsCSReqMsg(player) {
    teamLedBy(player).applicants = [];
  },

  CmdStarsAgreeJoinCSReqMsg(player, { joinPlayerId }) {
    recruiting.admit(teamLedBy(player), player.world.getPlayer(joinPlayerId));
  },

  CmdStarsRecruitmentCSReqMsg(player, { chatChannel, msg }) {
    const { now } = player.world;
    const team = teamOf(player);
    const times = calls(player);
    const interval = 1000 * settingOf('starsConfigRef', 'recruitInterval');
    if (isFull(team)) refuse('队伍已满员');
    if (![World, Guild].includes(chatChannel)) refuse('不能在此频道发言');
    if (!roomOf(player, chatChannel)) refuse('请先加入联盟');
    // The channels have separate waiting times, and a channel without a call counts from 0. With
    // an interval of 60 seconds, a call at 100,000 ms blocks the channel until 160,000 ms.
    if (now < (times[chatChannel] ?? 0) + interval) refuse('招募过于频繁，请稍后再试');
    // Stored after all checks, so a refused call doesn't start a new waiting time.
    times[chatChannel] = now;
    // Splitting into code points keeps the cut from halving a surrogate pair. Cutting before
    // escaping keeps it from halving an escape sequence.
    const words = escapeMarkup([...msg].slice(0, maxCallLength).join(''));
    const text = `${words}[url=event:noticeStar+${team.id}][color=#18bc1c]点击加入[/color][/url]`;
    sendChatMessage(player, { channel: chatChannel, text, isShare: true });
  },
});

const canJoin = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.xingchentiaozhan);

function checkOpen(player: Player): void {
  if (!canJoin(player)) refuse('功能未开启');
}

/**
 * Returns the player's team for actions reserved to its captain. Players without a team are
 * already refused in `teamOf`.
 */
function teamLedBy(player: Player): StarTeam {
  const team = teamOf(player);
  return team.captain === player.id ? team : refuse('只有队长可以操作');
}
