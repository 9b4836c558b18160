/*
 * Handles the client's requests for founding, joining, leaving and arranging teams of three.
 * Handlers look up the player's team with `trios.findOf` where having none is acceptable, and with
 * `trioOf` or `trioLedBy` where the request must be refused. They then change the shared team
 * object in place or hand the work to `recruiting`, which keeps invitations and applications.
 * Changes to a team are pushed to its members through `notifyMembers`; a requester who is still a
 * member is left out, because the answer already tells them.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdThreeVThreeJoinState, CmdThreeVThreeStage } from '#app/generated/enums';
import type { CmdThreeVThreeCreateOrUpdateTeamReqMsg } from '#app/generated/messages';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import type { PartyTerms } from '#sandbox/parties/parties';
import { applicantsOf, memberInfo, notifyMembers, orderOf, trioInfo } from './messages';
import { recruiting } from './recruiting';
import { trioSeason } from './season';
import { createTrio, dismiss, signUp, type Trio, trioOf, trios, triosOf } from './trios';

const { MATCH, BATTLE } = CmdThreeVThreeStage;
const { SUCCESS, AUDITING } = CmdThreeVThreeJoinState;

/**
 * Caps the refreshed and searched lists. Inviters and applicants are listed without this limit.
 */
const maxListed = 8;
/**
 * The anchors make the whole name match, so "Team1" passes while "Team 1" fails on its space.
 */
const allowedName = /^[\u4E00-\u9FA5A-Za-z0-9]{1,8}$/;

export default handlers({
  CmdThreeVThreeMyTeamReqMsg(player) {
    const trio = trios.findOf(player);
    return { teamInfo: trio && trioInfo(player, trio) };
  },

  CmdThreeVThreeCreateOrUpdateTeamReqMsg(player, request) {
    checkOpen(player);
    const known = trios.findOf(player);
    // The client sends the id of the team it believes it has, or −1 to found one. Both checks
    // catch a client whose idea of its team is out of date.
    if (known && known.id !== request.teamId) refuse('你已经有队伍');
    if (!known && request.teamId !== -1) refuse('队伍已解散');
    const terms = termsOf(player, request, known);
    // `Object.assign` changes the known team itself, so its members, score and sign-up survive a
    // change of terms.
    const trio = known ? Object.assign(known, terms) : createTrio(player, terms);
    if (known) {
      notifyMembers(player.world, trio, player);
    } else {
      recruiting.clearInvitations(player);
      recruiting.planBotToJoin(player, trio);
    }
    return { teamInfo: trioInfo(player, trio) };
  },

  CmdThreeVThreeSignUpReqMsg(player) {
    const { world } = player;
    const trio = trioOf(player);
    // Signing up stays possible after the fights have begun, so a team can enter late.
    if (![MATCH, BATTLE].includes(trioSeason.at(world).stage.status)) refuse('当前阶段不可报名');
    // `signUp` sets the attempts anew, so a second call would overwrite the team's current count.
    if (trio.isSignedUp) refuse('队伍已报名');
    signUp(trio, world);
    notifyMembers(world, trio, player);
  },

  // ---- Joining and leaving

  CmdThreeVThreeRefreshTeamReqMsg: player => ({
    teams: recruiting.openParties(player, maxListed).map(trio => trioInfo(player, trio)),
  }),

  CmdThreeVThreeSearchTeamReqMsg: (player, { teamName }) => ({
    teams: triosOf(player.world)
      .filter(({ name }) => name.includes(teamName))
      .slice(0, maxListed)
      .map(trio => trioInfo(player, trio)),
  }),

  CmdThreeVThreeJoinTeamReqMsg(player, { teamId, fromInvite }) {
    checkOpen(player);
    const trio = trios.find(player.world, teamId) ?? refuse('队伍已解散');
    // An invitation is needed only if the client says it follows one. Otherwise this is an
    // ordinary request to join.
    if (fromInvite && !recruiting.isInvited(player, trio)) refuse('邀请已失效');
    // A falsy result means the player isn't a member yet, so the answer carries no team.
    if (!recruiting.join(player, trio)) return { joinState: AUDITING };
    return { joinState: SUCCESS, teamInfo: trioInfo(player, trio) };
  },

  /** Joins the fullest team that needs no approval. */
  CmdThreeVThreeAutoJoinTeamReqMsg(player) {
    checkOpen(player);
    if (trios.findOf(player)) refuse('你已经有队伍，无法加入');
    // Screened teams are left out because joining one would only leave an application.
    const open = triosOf(player.world).filter(
      trio => !trio.isScreened && !recruiting.obstacleTo(player, trio),
    );
    // The sort is stable: among teams of 1, 2 and 2 members, the first with 2 is taken.
    const [trio] = open.sort((one, other) => other.members.length - one.members.length);
    recruiting.join(player, trio ?? refuse('暂无可加入的队伍'));
    return { state: SUCCESS, myTeam: trioInfo(player, trio) };
  },

  CmdThreeVThreeQuitOutTeamReqMsg(player) {
    const trio = trioOf(player);
    dismiss(trio, player);
    // Nobody is excepted, as the player has already been removed and is no longer among the
    // recipients.
    notifyMembers(player.world, trio);
  },

  CmdThreeVThreeKictOutTeamReqMsg(player, { outPlayerId }) {
    const { world } = player;
    const trio = trioLedBy(player);
    const other = world.findPlayer(outPlayerId);
    // Captains can remove neither themselves nor players of other teams.
    if (!other || other === player || !trio.members.includes(outPlayerId)) refuse('该玩家不在队伍中');
    dismiss(trio, other);
    // After the removal `notifyMembers` no longer reaches this player, so they are told
    // separately.
    if (other.connection) other.push('CmdThreeVThreeMyTeamBC', { dismissed: true });
    notifyMembers(world, trio, player);
    return { teamInfo: trioInfo(player, trio) };
  },

  // ---- Invitations and applications

  CmdThreeVThreeInviteInfoReqMsg: player => ({
    teams: recruiting.invitersOf(player).map(trio => trioInfo(player, trio)),
  }),

  CmdThreeVThreeInviteClearReqMsg(player) {
    recruiting.clearInvitations(player);
    return { success: 1 };
  },

  // The arrow around `memberInfo` matters: passed directly, it would receive the index from `map`
  // as its team.
  CmdThreeVThreeRefreshPlayerReqMsg: player => ({
    players: recruiting.playersWithoutParty(player, maxListed).map(other => memberInfo(other)),
  }),

  CmdThreeVThreeSearchPlayerReqMsg: (player, { playerName }) => ({
    players: player.world
      .allPlayers()
      .filter(other => other.role.nickname.includes(playerName) && canJoin(other))
      .slice(0, maxListed)
      .map(other => memberInfo(other)),
  }),

  CmdThreeVThreeInvitePlayerReqMsg(player, { invitePlayerId }) {
    const other = player.world.findPlayer(invitePlayerId);
    // The id comes from the client and need not stem from a search, so the condition is checked
    // again.
    if (!other || !canJoin(other)) refuse('无法邀请该玩家');
    recruiting.invite(player, other);
    return { success: 1 };
  },

  /** Lists the applicants. Only the captain sees them. */
  CmdThreeVThreeApplyInfoReqMsg(player) {
    const trio = trios.findOf(player);
    return { players: trio?.captain === player.id ? applicantsOf(player.world, trio) : [] };
  },

  CmdThreeVThreeApplyClearReqMsg(player) {
    trioLedBy(player).applicants = [];
    return { success: 1 };
  },

  CmdThreeVThreeApproveApplyReqMsg(player, { applyPlayerId }) {
    recruiting.admit(trioLedBy(player), player.world.getPlayer(applyPlayerId));
  },

  // ---- Order of the members

  CmdThreeVThreeTeamFormationInfoReqMsg(player) {
    const trio = trios.findOf(player);
    return { info: trio && orderOf(player.world, trio) };
  },

  /** Changes the order of the members and whose heroes are hidden. Everything else in the request is ignored. */
  CmdThreeVThreeTeamChangeOrderReqMsg(player, { info }) {
    // Any member may change the order, not just the captain.
    const trio = trioOf(player);
    const order = info.toSorted((one, other) => one.order - other.order).map(({ playerId }) => playerId);
    // Equal length plus every member present rules out strangers and duplicates: A, A, B fails for
    // the members A, B, C because C is missing.
    const isSame = order.length === trio.members.length && trio.members.every(id => order.includes(id));
    if (!isSame) refuse('队伍成员发生变化');
    trio.members = order;
    // At most one member is hidden. If several are marked, the first in the request counts; if
    // none is, 0 clears the choice.
    trio.hidden = info.find(({ hidden }) => hidden)?.playerId ?? 0;
    notifyMembers(player.world, trio, player);
  },
});

const canJoin = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.threeVThree);

function checkOpen(player: Player): void {
  if (!canJoin(player)) refuse('功能未开启');
}

function trioLedBy(player: Player): Trio {
  const trio = trioOf(player);
  return trio.captain === player.id ? trio : refuse('只有队长可以操作');
}

function termsOf(
  { world }: Player,
  { teamName, powerLimit, levelLimit, audit }: CmdThreeVThreeCreateOrUpdateTeamReqMsg,
  own: Trio | undefined,
): PartyTerms {
  if (!allowedName.test(teamName)) refuse('队伍名字只能是八个以内的中英文或数字');
  // The team's own id is excepted, so its limits can be changed while the name stays. A new team
  // has no id yet and is compared with all.
  if (triosOf(world).some(({ name, id }) => name === teamName && id !== own?.id)) refuse('名字已被使用');
  return { name: teamName, powerLimit, levelLimit, isScreened: audit === 1 };
}
