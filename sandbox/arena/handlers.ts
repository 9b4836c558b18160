/*
 * Answers the requests of the arena's screens: overview, opponents, ranking, history, boxes,
 * praise and tickets. Points and ranks belong to the server and come from the standings, whereas
 * fights, boxes and opponents belong to the player's own progress. After requests, the bots'
 * missed fights are simulated before badges are set, since a new season resets what the badges
 * count.
 */
import { FormationType } from '#app/enum/formation';
import { CmdRedPointType } from '#app/generated/enums';
import { defendingArmy } from '#sandbox/battle/armies';
import { hasReport } from '#sandbox/battle/battle-archive';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { like } from '#sandbox/people/likes';
import type { Rankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import {
  arenaCard,
  arenaDay,
  arenaProgress,
  closedBoxes,
  findTargets,
  freeFights,
  isArenaOpen,
} from './arena-progress';
import { simulateArena } from './simulation';
import { addPraise, arenaSetting, fightersOf, isRanked, rankOf, seasonTimes, standingOf } from './standings';
import { isInTournament } from './tournament/rewards';

export const rankings: Rankings = {
  // `standingOf` would give unranked players the initial points, hence the check.
  PlatformCurrentRank: player => (isRanked(player) ? standingOf(player).points : 0),
};

export function afterRequest(player: Player): void {
  // Runs even if the arena is still closed to this player, because the simulation concerns the
  // whole server.
  simulateArena(player);
  if (!isArenaOpen(player)) return;
  setBadge(player, CmdRedPointType.platform_fight, freeFights(player) + closedBoxes(player).length);
  setBadge(player, CmdRedPointType.platform_rank, likesLeft(player));
}

export default handlers({
  CmdPlatformInfoReqMsg(player) {
    if (!isArenaOpen(player)) refuse('功能未开启');
    const state = arenaProgress(player);
    // The list is empty for a new player and after a change of season.
    if (!state.targets.length) findTargets(player);
    // Players who haven't fought this season see the initial points together with rank -1.
    const { points, likes } = standingOf(player);
    return {
      rank: rankOf(player),
      points,
      ticket: ticketInfo(player),
      freeCount: freeFights(player),
      challengeCount: state.fights,
      totalChallengeCount: state.totalFights,
      box: state.boxes.map(boxId => ({ boxId, state: true })),
      ...seasonTimes(player),
      likeCount: likes,
      skipBattle: state.skipsBattles,
      target: targetsOf(player),
    };
  },

  CmdPlatformTargetRefreshReqMsg(player) {
    findTargets(player);
    return { target: targetsOf(player) };
  },

  CmdPlatformRankReqMsg(player, { pageNum, pageSize }) {
    const fighters = fightersOf(player);
    // Pages start at 1. Page 2 with 10 entries begins at index 10 and shows ranks 11 to 20. The
    // rank is passed to each card, which otherwise would sort all fighters again to find it.
    const first = (pageNum - 1) * pageSize;
    return {
      self: arenaCard(player, player),
      items: fighters
        .slice(first, first + pageSize)
        .map((fighter, index) => arenaCard(fighter, player, first + index + 1)),
      totalPageNum: Math.ceil(fighters.length / pageSize),
    };
  },

  CmdPlatformHistoryListReqMsg: player => ({
    items: arenaProgress(player).history.flatMap(({ attacker, defender, isWon, battleId, time, change }) => {
      const [left, right] = [attacker, defender].map(id => player.world.findPlayer(id));
      // Fights with a player who can't be found any more are left out.
      if (!left || !right) return [];
      // The player may be on either side, as the history also contains attacks by others.
      const other = left === player ? right : left;
      return {
        left: arenaCard(left, player),
        right: arenaCard(right, player),
        winnerId: isWon ? player.id : other.id,
        battleId: hasReport(player.world, battleId) ? battleId : '',
        battleTime: time,
        changePoint: change,
      };
    }),
  }),

  CmdPlatformBattleInfoReqMsg(player, { playerId }) {
    const fighter = player.world.getPlayer(playerId);
    // Shows the same army that would defend in a ranked fight.
    const { heroes } = defendingArmy(fighter, FormationType.arena);
    return { playerInfo: arenaCard(fighter, player), monsters: heroes.map(({ hero }) => hero) };
  },

  CmdPlatformTakeRewardReqMsg(player, { boxId }) {
    const box = getRow('pLBoxRewardRef', boxId);
    // Both start again with each season, so every box can be opened once per season.
    const { fights, boxes } = arenaProgress(player);
    if (fights < box.challengeNum) refuse('挑战次数不足');
    if (boxes.includes(boxId)) refuse('已领取');
    boxes.push(boxId);
    return { boxId, reward: player.gain(box.reward) };
  },

  CmdPlatformLikePlayerReqMsg(player, { playerId }) {
    const liked = player.world.findPlayer(playerId);
    // Praise is possible for ranked players of the same server, and for participants of the
    // tournament even if they fail this test.
    const isOnLadder = liked && isRanked(liked) && liked.serverId === player.serverId;
    if (!isOnLadder && !isInTournament(player, playerId)) refuse('该玩家未上榜');
    like(player, playerId, arenaDay(player).liked, arenaSetting('plLikeTimes'));
    // A participant of the tournament may be missing from this world's players. The praise is then
    // rewarded, but there is no entry to count it in.
    if (liked) addPraise(liked);
    return { playerId, reward: player.gain(arenaSetting('plLikeReward')) };
  },

  CmdPlatformBuyTicketReqMsg(player, { count }) {
    const today = arenaDay(player);
    // The whole order must fit into today's limit: with 4 tickets bought and a limit of 5, an
    // order for 2 is refused rather than reduced.
    if (count < 1 || today.tickets + count > arenaSetting('plMaxBuyTimes')) refuse('今日已达购买上限');
    player.pay(arenaSetting('plBuyTicketItem')[0], count);
    player.gain(arenaSetting('plFightItem'), count);
    today.tickets += count;
    return { ticket: ticketInfo(player) };
  },

  CmdPlatformChangeSkipSettingReqMsg(player, { value }) {
    const state = arenaProgress(player);
    // Uses the total, which a new season doesn't reset, so the option remains unlocked.
    if (state.totalFights < arenaSetting('plSkillBattleTimes')) refuse('挑战场次不足');
    state.skipsBattles = value;
    return { value };
  },
});

const likesLeft = (player: Player): number => arenaSetting('plLikeTimes') - arenaDay(player).liked.length;

const ticketInfo = (player: Player) => ({
  buyTimes: arenaDay(player).tickets,
  maxBuyTimes: arenaSetting('plMaxBuyTimes'),
});

/**
 * Only ids are stored. Cards are made anew for each answer and show the opponents' present points
 * and ranks.
 */
const targetsOf = (player: Player) =>
  arenaProgress(player).targets.flatMap(id => {
    const target = player.world.findPlayer(id);
    return target ? arenaCard(target, player) : [];
  });
