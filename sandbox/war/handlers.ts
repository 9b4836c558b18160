/*
 * Answers the ladder's requests and keeps its badge and display current. Ranks live in the shared
 * season, opponents and history in `ownLadder`, and the day's fights, purchases and likes in
 * `today`. A battle request is checked first, then fought through `attack`, and `finishFights`
 * finally counts the attempts and picks new opponents. After each request of a player with access,
 * the bots' fights are simulated before the badge is computed.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRedPointType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { isWon } from '#sandbox/battle/challenge';
import type { Contests } from '#sandbox/contests/contest';
import { dailyState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { payForTime } from '#sandbox/economy/prices';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import { like } from '#sandbox/people/likes';
import { setBadge } from '#sandbox/red-dot/badges';
import { addToLadder, attack, findOpponents, ownLadder, simulateLadder } from './fights';
import { climber, type Fight, ladder, ladderSetting, placeOf } from './ladder';

export const contests: Contests = { ladder };

/**
 * Remaining fights and likes are derived from these counters and not stored, so a change here
 * shows at once in answers and on the badge.
 */
const today = dailyState('ladder day', () => ({ fights: 0, bought: 0, liked: [] as Int64[] }));

const isLadderOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI);
const isRunning = ({ world }: Player): boolean => ladder.at(world).stage.status === GroupStatus.running;

/**
 * With 5 free attempts, 2 bought and 4 used, 3 are left.
 */
const fightsLeft = (player: Player): number =>
  ladderSetting('freeTimes') + today(player).bought - today(player).fights;

/** Number of likes left for the top three. They can't like themselves. */
function likesLeft(player: Player): number {
  const { liked } = today(player);
  const others = kingsOf(player).filter(id => id !== player.id && !liked.includes(id));
  // The smaller limit counts. If the player is first and has liked the second, only the third
  // remains: with 3 likes a day, the result is min(2, 1) = 1.
  return Math.min(ladderSetting('likeTimes') - liked.length, others.length);
}

export function afterRequest(player: Player): void {
  if (!isLadderOpen(player)) return;
  simulateLadder(player.world);
  // Creates the record if necessary: clients display an amount only if there is one.
  player.gain({ refId: getRow('sundriesRef', 'ladderPoints', 'key').refId, number: 0 });
  // Likes count even when the ladder isn't running, attempts only while fights are possible.
  setBadge(player, CmdRedPointType.ladder, likesLeft(player) + (isRunning(player) ? fightsLeft(player) : 0));
  updateChangedDisplay(player, 'TIAN_TI_PAI_WEI');
}

export const displays: Displays = {
  TIAN_TI_PAI_WEI(player) {
    if (!isLadderOpen(player) || !isRunning(player)) return undefined;
    // Stage times are in milliseconds, and the display gets seconds.
    return { endTime: ladder.at(player.world).stage.ends / 1000 };
  },
};

export default handlers({
  CmdLadderInfoReqMsg: player => ({ info: infoOf(player) }),

  CmdLadderBuyTimesReqMsg(player) {
    const state = today(player);
    // The counter is raised before the call, so the first purchase of the day is priced as number
    // 1, the second as number 2.
    payForTime(player, eActivityCopyPrice.SKY_RANK, ++state.bought, '今日购买次数已用完');
    return { info: infoOf(player) };
  },

  CmdLadderInfoCSReqMsg(player) {
    checkRunning(player);
    // Opponents stay the same between visits until the player refreshes them or fights.
    if (!ownLadder(player).targets.length) findOpponents(player);
    return {
      rank: placeOf(player),
      self: climber(player),
      tlPlayer: targetsOf(player).map(target => climber(target)),
    };
  },

  CmdLadderTargetRefreshCSReqMsg(player) {
    checkRunning(player);
    findOpponents(player);
    return { tlPlayer: targetsOf(player).map(target => climber(target)) };
  },

  CmdLadderBattleCSReqMsg(player, { targetPlayerId, index }) {
    checkFights(player);
    const target = player.world.findPlayer(targetPlayerId);
    // The opponent must have been offered to this player and still hold the rank that the client
    // saw. Otherwise the answer has status 1 and no attempt is used.
    const isThere = target && ownLadder(player).targets.includes(targetPlayerId) && placeOf(target) === index;
    if (!isThere) return { status: hasChanged };
    addToLadder(player);
    // Both cards are made before the attack, so they show the ranks before a swap. The player must
    // be on the ladder by then, or the rank would be −1.
    const [left, right] = [climber(player), climber(target)];
    const report = attack(player, target);
    finishFights(player, isWon(player, report) ? 1 : 0);
    return { status: 0, report, left, right };
  },

  /** Uses all attempts, each against the weakest opponent. */
  CmdLadderQuickBattleReqMsg(player) {
    checkFights(player);
    let victories = 0;
    // Read once before the loop, because the day's counter is raised only at the end, by
    // `finishFights`.
    const fights = fightsLeft(player);
    for (let fight = 0; fight < fights; fight++) {
      if (!ownLadder(player).targets.length) findOpponents(player);
      // `targetsOf` returns a new array, so sorting doesn't reorder the stored opponents.
      const [easiest] = targetsOf(player).sort((one, other) => one.role.power - other.role.power);
      if (isWon(player, attack(player, easiest ?? refuse('暂无对手')))) victories++;
      // A victory can change the player's rank, so each fight is followed by a new choice of
      // opponents.
      findOpponents(player);
    }
    return { reward: finishFights(player, victories, fights) };
  },

  /** Lists the top three. */
  CmdLadderLikeListCSReqMsg: player => ({ items: climbers(player, kings) }),

  CmdLadderLikeSelfReqMsg: player => likesOf(player),

  CmdLadderLikePlayerReqMsg(player, { playerId }) {
    if (!kingsOf(player).includes(playerId)) refuse('该玩家未上榜');
    like(player, playerId, today(player).liked, ladderSetting('likeTimes'));
    // `likesOf` is called after `like`, so the answer reflects the new state.
    return { ...likesOf(player), reward: player.gain(ladderSetting('likeReward')) };
  },

  CmdLadderRankCSReqMsg: (player, { topRank }) => ({
    items: climbers(player, topRank),
    self: climber(player),
  }),

  CmdLadderHistoryListReqMsg(player, { type }) {
    const fights = type === ofBest ? ladder.at(player.world).season.best : ownLadder(player).history;
    return { items: fights.flatMap(fight => recordOf(player, fight)) };
  },
});

/**
 * Constants below the handlers are read only when a request runs, after the module has been
 * evaluated.
 */
const kings = 3;
const kingsOf = ({ world }: Player): Int64[] => ladder.at(world).season.places.slice(0, kings);
/** `status` of the answer if the opponent's rank has changed and there was no battle. */
const hasChanged = 1;
/** Requests the fights of the best players instead of the player's own. */
const ofBest = 1;

function checkRunning(player: Player): void {
  if (!isLadderOpen(player)) refuse('功能未开启');
  if (!isRunning(player)) refuse('每周六00:00开启');
}

/**
 * Includes the check of the stage, so battle requests need only this one.
 */
function checkFights(player: Player): void {
  checkRunning(player);
  if (fightsLeft(player) <= 0) refuse('挑战次数不足');
}

/** Counts fights, gives the reward for victories and picks new opponents. */
function finishFights(player: Player, victories: number, fights = 1) {
  today(player).fights += fights;
  // Old opponents can't be kept: a swap may have changed their ranks, and a battle request with an
  // outdated rank is turned away.
  findOpponents(player);
  return victories ? player.gain(ladderSetting('winReward'), victories) : {};
}

function infoOf(player: Player) {
  return {
    totayBuyChallengeTimes: today(player).bought,
    challengeTimes: fightsLeft(player),
    freeTimes: ladderSetting('freeTimes'),
  };
}

const likesOf = (player: Player) => ({ likePlayer: today(player).liked, likeTimes: likesLeft(player) });

/**
 * Ids without a player are dropped, so the result can be shorter than the stored list, or empty.
 */
const targetsOf = (player: Player): Player[] =>
  ownLadder(player).targets.flatMap(id => player.world.findPlayer(id) ?? []);

/** Players by rank, from the first. */
function climbers({ world }: Player, count: number) {
  const { places } = ladder.at(world).season;
  const players = places.slice(0, count).flatMap(id => world.findPlayer(id) ?? []);
  return players.map((player, at) => climber(player, at + 1));
}

/** A fight with the change of the player's own rank. */
function recordOf({ world, id }: Player, { attacker, defender, isWon, climbed, battleId, time }: Fight) {
  const [left, right] = [attacker, defender].map(each => world.findPlayer(each));
  // An empty array makes `flatMap` leave out a fight if one of its players can't be found.
  if (!left || !right) return [];
  // After a climb of 3, the defender sees −3 and everyone else 3, including viewers of the best
  // fights who took no part. The sign is the reverse of that in the battle report, where a climb
  // is negative.
  const changePoint = defender === id ? -climbed : climbed;
  const winnerId = isWon ? attacker : defender;
  return { left: climber(left), right: climber(right), winnerId, changePoint, battleTime: time, battleId };
}
