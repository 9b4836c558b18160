/*
 * Keeps likes and comments for each kind of hero in state shared by the players of a world.
 * Requests look up the talk for a kind, change it in place and answer with a view made for the
 * asking player. That view has the totals and the player's own vote, but not who voted how.
 */
import { MonsterEvaluationActionType } from '#app/generated/enums';
import type { CmdMonsterEvaluationInfoVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

interface Comment {
  playerId: Int64;
  info: string;
  /** Time in seconds. */
  time: number;
  /** Votes on the comment, by player. */
  votes: Record<Int64, MonsterEvaluationActionType>;
}

/**
 * A player is in the list of likes at most once, and has at most one comment here.
 */
interface Talk {
  likedBy: Int64[];
  comments: Comment[];
}

/**
 * Counts UTF-16 units after trimming, so a character outside the basic plane, such as many emoji,
 * takes two.
 */
const maxLength = 60;
const talks = sharedState('heroComments', () => ({}) as Record<number, Talk>);

/** Comments of players on kinds of heroes. Each player can write one per kind. */
export default handlers({
  CmdMonsterEvaluationInfoReqMsg(player, { monsterRefId }) {
    const { comments } = talkOf(player.world, monsterRefId);
    return { info: comments.map(comment => commentFor(player, comment)), ...likes(player, monsterRefId) };
  },

  CmdMonsterEvaluationLikeReqMsg(player, { monsterRefId }) {
    const talk = talkOf(player.world, monsterRefId);
    const others = talk.likedBy.filter(id => id !== player.id);
    // Likes or withdraws the like. If filtering made the list shorter, the player was in it and
    // the shorter list stays: for players 1 and 2, a request by 2 leaves 1, while one by 3 gives
    // 1, 2, 3.
    talk.likedBy = others.length < talk.likedBy.length ? others : [...others, player.id];
    return likes(player, monsterRefId);
  },

  CmdMonsterEvaluationReqMsg(player, { monsterRefId, info }) {
    const { comments } = talkOf(player.world, monsterRefId);
    // Trimming comes first, so a comment of mere spaces counts as empty.
    const words = info.trim();
    if (!words || words.length > maxLength) refuse('请输入六十字以内的评论');
    if (comments.some(({ playerId }) => playerId === player.id)) refuse('已评论过该武将');
    const comment = { playerId: player.id, info: words, time: player.world.seconds, votes: {} };
    comments.push(comment);
    return { info: commentFor(player, comment) };
  },

  /** Votes on a comment. Repeating a vote withdraws it. */
  CmdMonsterEvaluationActionReqMsg(player, { monsterRefId, playerId, type }) {
    const { comments } = talkOf(player.world, monsterRefId);
    // The author is enough to identify a comment, since each player has just one per kind.
    const comment = comments.find(each => each.playerId === playerId) ?? refuse('评论已删除');
    if (type !== MonsterEvaluationActionType.good && type !== MonsterEvaluationActionType.bad) {
      refuse('操作错误');
    }
    // A different vote replaces the earlier one: good, then bad leaves bad, and bad again leaves
    // None. The player's key stays, but None counts for neither side.
    comment.votes[player.id] = comment.votes[player.id] === type ? MonsterEvaluationActionType.None : type;
    return { info: commentFor(player, comment) };
  },

  CmdMonsterEvaluationDeleteReqMsg(player, { monsterRefId }) {
    const talk = talkOf(player.world, monsterRefId);
    // The votes go with the comment, and the player may then write a new one. Without a comment,
    // nothing happens.
    talk.comments = talk.comments.filter(({ playerId }) => playerId !== player.id);
  },
});

/**
 * Creates and stores the talk on first use, even for a mere look, so callers can change the
 * returned object directly.
 */
function talkOf(world: World, monsterRefId: number): Talk {
  const { refId } = getRow('monsterRef', monsterRefId);
  return (talks(world)[refId] ??= { likedBy: [], comments: [] });
}

function likes(player: Player, monsterRefId: number): { like: boolean; likeCount: number } {
  const { likedBy } = talkOf(player.world, monsterRefId);
  return { like: likedBy.includes(player.id), likeCount: likedBy.length };
}

/**
 * Separates the votes from the rest so that they aren't sent. With two votes for good and one
 * withdrawn, the counts are 2 and 0. An author who can't be found gets an empty name, and a player
 * who hasn't voted gets None.
 */
function commentFor(player: Player, { votes, ...comment }: Comment): Body<CmdMonsterEvaluationInfoVO> {
  const count = (vote: MonsterEvaluationActionType) =>
    Object.values(votes).filter(each => each === vote).length;
  return {
    ...comment,
    playerName: player.world.findPlayer(comment.playerId)?.role.nickname ?? '',
    goodCount: count(MonsterEvaluationActionType.good),
    badCount: count(MonsterEvaluationActionType.bad),
    type: votes[player.id] ?? MonsterEvaluationActionType.None,
  };
}
