/*
 * Answers requests about friends: lists, gifts of points, applications, blocked players and
 * search. Handlers typically turn ids into players, check the request, change the shared state and
 * reply with friend cards. Friends, applicants and blocked ids live in `friendData`, while gifts
 * come from `giftsOf` and the day's totals from `giftsToday`. The ids that were last recommended
 * are kept for each player, because applying to all of them at once works on that stored list.
 */
import { Currency } from '#app/enum/goods';
import { FriendStatus } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { markRead } from '#sandbox/people/conversations';
import {
  applyTo,
  areFriends,
  befriend,
  endFriendship,
  friendCard,
  friendData,
  friendLimit,
  giftsOf,
  giftsToday,
  hasBlocked,
  isFull,
  removeApplicant,
  sendPoints,
  updateBadges,
} from '#sandbox/people/friends';
import { secondsAway } from '#sandbox/people/presence';
import { planFriendshipAnswer } from '#sandbox/people/simulation';
import { countRequest } from '#sandbox/task/actions';

const recommendedAtOnce = 6;
const maxResults = 20;

/** Players that were last recommended as friends. */
const recommendations = playerState('recommended friends', () => ({ ids: [] as Int64[] }));

export default handlers({
  CmdFriendListReqMsg(player, { status }) {
    const { friends, applicants, blocked } = friendData(player);
    // A status that isn't listed here gives an empty list instead of a refusal.
    const lists: Partial<Record<number, Int64[]>> = {
      [FriendStatus.Approved]: friends,
      [FriendStatus.Applied]: applicants,
      [FriendStatus.Blacklist]: blocked,
    };
    const today = giftsToday(player);
    return {
      status,
      basicInfo: playersOf(player, lists[status] ?? []).map(other => friendCard(player, other)),
      giveFriendshipPointCount: today.receivers.length,
      receivedFriendshipPointCount: today.taken,
    };
  },

  // ---- Gifts

  CmdFriendGiftListReqMsg: player => ({
    info: giftsOf(player).flatMap(gift => {
      const sender = player.world.findPlayer(gift.sender);
      // Leaves out gifts whose sender can't be found, since there is no card to show. Claiming
      // only compares the sender's id, so it doesn't depend on this lookup.
      if (!sender) return [];
      return { basicInfo: friendCard(player, sender, gift), sendTime: gift.sent, dayStr: gift.day };
    }),
  }),

  /** Sends points to one friend or, without an id, to all friends who haven't got any today. */
  CmdGiveFriendshipPointReqMsg(player, { targetPlayerId }) {
    const friends = targetPlayerId
      ? [player.world.getPlayer(targetPlayerId)]
      : playersOf(player, friendData(player).friends);
    // `sendPoints` does the sending and also tells whether it worked, so this filter must run only
    // once. If 3 of 5 friends get points, the request counts 3 times for tasks and the reply lists
    // 3 ids.
    const receivers = friends.filter(friend => sendPoints(player, friend));
    if (!receivers.length) refuse('没有可赠送的好友');
    countRequest(player, 'CmdGiveFriendshipPointReqMsg', receivers.length);
    return { targetPlayerId: receivers.map(({ id }) => id), reward: {} };
  },

  /** Claims one gift or, without an id, all of them. */
  CmdReceiveFriendshipPointReqMsg(player, { senderId, dayStr }) {
    const waiting = giftsOf(player).filter(({ isTaken }) => !isTaken);
    // A single claim must match the day as well as the sender, so gifts that the same sender gave
    // on other days stay unclaimed.
    const taken = senderId
      ? waiting.filter(({ sender, day }) => sender === senderId && day === dayStr)
      : waiting;
    if (!taken.length) refuse('没有可领取的礼物');
    // Marking the gifts takes them out of `waiting` for the next request, so none is rewarded
    // twice. For 3 gifts, today's total rises by 3 and `gain` gets a count of 3.
    for (const gift of taken) gift.isTaken = true;
    giftsToday(player).taken += taken.length;
    const reward = player.gain(
      { refId: Currency.friendshipPoints, number: friendLimit('giftPoints') },
      taken.length,
    );
    return { senderId: taken.map(({ sender }) => sender), dayStr, reward };
  },

  // ---- Friendships

  CmdFriendApplyReqMsg(player, { playerId }) {
    apply(player, player.world.getPlayer(playerId));
    return { playerId };
  },

  CmdFriendAgreeApplyReqMsg(player, { playerId }) {
    // Checks all ids before anyone becomes a friend, so a single expired application refuses the
    // whole request.
    const applicants = playerId.map(id => applicantOf(player, id));
    if (isFull(player)) refuse('好友数量已达上限');
    // Checks the limit for each applicant, since every new friend counts.
    const agreed = applicants.filter(applicant => {
      const fits = !isFull(player) && !isFull(applicant);
      if (fits) befriend(player, applicant);
      return fits;
    });
    // Refuses only if nobody could be accepted. With room for one more friend and two suitable
    // applicants, the first is accepted and the reply contains just that one.
    if (!agreed.length) refuse('对方好友数量已达上限');
    return { info: agreed.map(friend => friendCard(player, friend)) };
  },

  CmdFriendRefuseApplyReqMsg(player, { playerId }) {
    for (const id of playerId) removeApplicant(player, applicantOf(player, id).id);
    return { playerId };
  },

  CmdFriendDeleteReqMsg(player, { playerId }) {
    const friend = player.world.getPlayer(playerId);
    if (!areFriends(player, friend)) refuse('对方不是您的好友');
    endFriendship(player, friend);
    return { playerId };
  },

  // ---- Blocked players

  CmdFriendAddBlackListReqMsg(player, { playerId }) {
    const other = player.world.getPlayer(playerId);
    const { blocked } = friendData(player);
    if (other === player) refuse('不能拉黑自己');
    if (blocked.includes(playerId)) refuse('对方已在黑名单中');
    if (blocked.length >= friendLimit('blckCount')) refuse('黑名单已满');
    blocked.push(playerId);
    // Runs after all checks. Besides the friendship, applications are removed in both directions,
    // so that neither player can still accept the other.
    endFriendship(player, other);
    removeApplicant(player, playerId);
    removeApplicant(other, player.id);
    // Removes the badge, since the player can't open this conversation any more.
    markRead(player, [playerId]);
    return { basicInfo: friendCard(player, other) };
  },

  CmdFriendRemoveBlackReqMsg(player, { playerId }) {
    const data = friendData(player);
    if (!hasBlocked(player, playerId)) refuse('对方不在黑名单中');
    // Replaces the array, so the assignment has to go through `data`. Assigning to a destructured
    // `blocked` would leave the stored list unchanged.
    data.blocked = data.blocked.filter(id => id !== playerId);
    return { basicInfo: friendCard(player, player.world.getPlayer(playerId)) };
  },

  // ---- Search

  CmdFriendRecommendListReqMsg(player, { refresh }) {
    const shown = recommendations(player);
    // Also true before the first recommendation, because `some` returns false for an empty list.
    // Otherwise the stored list stays the same between requests until nobody on it can be asked.
    const isUsedUp = !playersOf(player, shown.ids).some(other => canAsk(player, other));
    if (refresh || isUsedUp) shown.ids = recommend(player);
    return recommendedTo(player);
  },

  /** Finds players of the same server by a part of their name, and players of all servers by their id. */
  CmdFriendSearchPlayerReqMsg(player, { keyword }) {
    const wanted = keyword.trim();
    // Every name includes the empty string, so without this check a blank keyword would match all
    // other players of the server.
    if (!wanted) refuse('请输入玩家昵称或编号');
    const found = player.world.allPlayers().filter(other => {
      const isNamed = other.serverId === player.serverId && other.role.nickname.includes(wanted);
      return other !== player && (isNamed || String(other.id) === wanted);
    });
    return { playerBasicInfo: found.slice(0, maxResults).map(other => friendCard(player, other)) };
  },

  /** Sends requests to all recommended players who haven't got one yet. */
  CmdFriendOnceApplyReqMsg(player) {
    const asked = playersOf(player, recommendations(player).ids).filter(other => canAsk(player, other));
    if (!asked.length) refuse('没有可申请的玩家');
    for (const other of asked) apply(player, other);
    return recommendedTo(player);
  },
});

/** Runs after each request, because unclaimed gifts expire after some days. */
export const afterRequest = updateBadges;

/**
 * Keeps the order of the ids and skips those for which no player is found.
 */
function playersOf({ world }: Player, ids: readonly Int64[]): Player[] {
  return ids.flatMap(id => world.findPlayer(id) ?? []);
}

/**
 * Makes sure that the id really belongs to an applicant before a handler accepts or refuses it.
 */
function applicantOf(player: Player, id: Int64): Player {
  if (!friendData(player).applicants.includes(id)) refuse('申请已失效');
  return player.world.getPlayer(id);
}

/**
 * The arguments swap places in the second call, since it is `other` who has to answer the
 * application.
 */
function apply(player: Player, other: Player): void {
  applyTo(player, other);
  planFriendshipAnswer(other, player);
}

/**
 * Blocking counts in both directions, and the limit is that of the other player's list of
 * applicants. A player who was already asked fails the check, which keeps bulk applications from
 * asking twice.
 */
function canAsk(player: Player, other: Player): boolean {
  const { applicants } = friendData(other);
  return (
    other !== player &&
    !areFriends(player, other) &&
    !hasBlocked(player, other.id) &&
    !hasBlocked(other, player.id) &&
    !applicants.includes(player.id) &&
    applicants.length < friendLimit('friendApply')
  );
}

/** Returns players of the same server with a similar level. Online players take precedence. */
function recommend(player: Player): Int64[] {
  const { world, serverId, role } = player;
  // The lowest distance wins: the level difference, plus 30 for players who are away, plus a
  // random part below 20 that varies the list. An online player 5 levels apart gets less than 25
  // and so beats an absent one of the same level, who gets at least 30. At 15 levels apart, either
  // could come first.
  const strangers = world
    .allPlayers()
    .filter(other => other.serverId === serverId && canAsk(player, other))
    .map(other => ({
      id: other.id,
      distance:
        Math.abs(other.role.level - role.level) + (secondsAway(other) ? 30 : 0) + world.random.below(20),
    }));
  // The random part was drawn once per player above. Drawing it inside this comparison would make
  // the order inconsistent.
  strangers.sort((one, other) => one.distance - other.distance);
  return strangers.slice(0, recommendedAtOnce).map(({ id }) => id);
}

/**
 * Filters less strictly than `canAsk`: players who were just asked stay in the reply, while new
 * friends and blocked players disappear from it.
 */
function recommendedTo(player: Player) {
  const recommended = playersOf(player, recommendations(player).ids).filter(
    other => !areFriends(player, other) && !hasBlocked(player, other.id),
  );
  return {
    recommendedPlayer: recommended.map(other => friendCard(player, other)),
    friendSize: friendData(player).friends.length,
  };
}
