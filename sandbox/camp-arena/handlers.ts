/*
 * Answers the requests of the camp arena, keeps its badges up to date and supplies the ranking of
 * the previous contest. Handlers first pass `checkOpen`, or `checkCurrent` if they concern the
 * running contest; both refuse by throwing and otherwise return the arena's stage and season.
 * Sign-ups and guesses are written straight into that season, where `isParticipant` and the badges
 * read them again. The answers themselves are built elsewhere from the same state.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import type { CrossRankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import {
  allSeasons,
  arenaInfo,
  brackets,
  currentCamp,
  finalistMessages,
  finalists,
  hall,
  isParticipant,
  preliminaries,
} from './answers';
import { contestBefore, contestOf, isSupreme, Phase } from './calendar';
import { canWorship, currentChampions, resultsOf, simulateWorships, worship } from './champions';
import { hasFighters, lineUp } from './line-up';
import { campArena, isOpenFor } from './season';
import { completeTeams, enlist, findFighter } from './teams';

export function afterRequest(player: Player): void {
  if (!isOpenFor(player)) return;
  const { world, id } = player;
  const { stage, season } = campArena.at(world);
  // Supreme contests go through a sign-up phase too, but their contestants are promoted, so no
  // badge calls for it. The phase is compared first because `contestOf` needs a contest.
  const isSigning = stage.status === Phase.signUp && !isSupreme(contestOf(stage.sportId));
  const canSign = isSigning && !isParticipant(player) && hasFighters(player, currentCamp(world));
  // Without groups there are no finalists to guess. The badge goes out once the player's guess is
  // stored.
  const canGuess = stage.status === Phase.guessing && season.groups.length > 0 && !season.guesses[id];
  const champions = currentChampions(world).filter(({ sportId }) => canWorship(player, sportId));
  setBadge(player, CmdRedPointType.sports_sign, Number(canSign));
  setBadge(player, CmdRedPointType.sports_guess, Number(canGuess));
  // Shows how many champions the player can still worship today, not just whether there is one.
  setBadge(player, CmdRedPointType.sports_worship, champions.length);
}

export default handlers({
  CmdSportsInfoReqMsg(player) {
    checkOpen(player);
    return { info: arenaInfo(player) };
  },

  CmdSportsFormationReqMsg(player, { sportId, tlCmdSportsFormation }) {
    checkCurrent(player, sportId);
    if (isSupreme(contestOf(sportId)) && !isParticipant(player)) refuse('没有晋级至尊赛，无法调整布阵');
    lineUp(player, currentCamp(player.world), tlCmdSportsFormation);
    return { info: arenaInfo(player) };
  },

  CmdSportsSignReqMsg(player, { sportId }) {
    const { stage, season } = checkCurrent(player, sportId);
    // A repeated sign-up changes nothing and gets the usual answer, so a player can't be entered
    // twice.
    if (!isParticipant(player)) {
      if (isSupreme(contestOf(sportId))) refuse('没有晋级至尊赛');
      if (stage.status !== Phase.signUp) refuse('报名已截止');
      const camp = currentCamp(player.world);
      const teams = completeTeams(player, camp);
      // There must be a team for each formation row, and at least one must have a hero. With three
      // rows, teams of 1, 2 and 0 heroes pass, while three empty teams or just two teams are
      // refused.
      const isReady = teams.length === rows('sportsFormationRef').rows.length;
      if (!isReady || !teams.some(({ places }) => places.length)) refuse('请先完成布阵');
      season.signed.push(player.id);
      enlist(player, camp);
    }
    return { info: arenaInfo(player) };
  },

  CmdSportsBattleReportCSReqMsg(player) {
    checkOpen(player);
    return preliminaries(player);
  },

  CmdSportsInfoCSReqMsg(player) {
    const { season } = checkOpen(player);
    return { cmdSportsBattle: brackets(player.world), guessPlayerId: season.guesses[player.id] };
  },

  CmdSportsGuessInfoCSReqMsg(player, { sportId }) {
    checkCurrent(player, sportId);
    // `rank` is 0 if the player isn't in the standings.
    return { tlCmdSportsPlayer: finalistMessages(player.world), myRank: preliminaries(player).rank };
  },

  CmdSportsGuessCSReqMsg(player, { sportId, playerId }) {
    const { stage, season } = checkCurrent(player, sportId);
    if (stage.status !== Phase.guessing) refuse('当前不在竞猜阶段');
    // Guesses are stored by player id in the season and can't be changed afterwards.
    if (season.guesses[player.id]) refuse('每届只能支持一位选手');
    if (!finalists(player.world).includes(playerId)) refuse('该选手未进入决赛');
    season.guesses[player.id] = playerId;
    return { guessPlayerId: playerId };
  },

  CmdSportsHistoryInfoReqMsg(player) {
    checkOpen(player);
    // Adds the worships of bots up to now before the hall is read, so that they appear in this
    // answer.
    simulateWorships(player.world);
    return hall(player);
  },

  CmdSportsWorshipReqMsg(player, { sportId }) {
    checkOpen(player);
    // The order matters: the worship is recorded first, so the hall that follows already includes
    // it, with the higher count and the champion marked as done for today.
    return { reward: player.gain(worship(player, sportId)), ...hall(player) };
  },

  CmdSportsHistoryListReqMsg(player) {
    checkOpen(player);
    return { tlCmdSportsHistoryInfo: allSeasons(player.world) };
  },
});

export const crossRankings: CrossRankings = {
  /** Ranking of the previous contest. */
  SportsCS(player, { topRank }) {
    const { world, id } = player;
    const results = resultsOf(world, contestBefore(checkOpen(player).stage.sportId).id);
    // Searches the whole ranking rather than the part that is sent, so a player in place 120
    // learns that rank even if `topRank` is 100. A player who isn't found gets -1, hence rank 0
    // and score 0.
    const at = results.findIndex(result => result.id === id);
    return {
      rankInfos: results.slice(0, topRank).map(({ id, score }) => {
        const { nickname, level, avatarId, avatarFrameId, bodyRefId, power } = findFighter(world, id);
        const look = { avatarRefId: avatarId, avatarFrameRefId: avatarFrameId, bodyRefId, vipLevel: 0 };
        return { info: { id, name: nickname, level, ...look }, playerScore: score, power };
      }),
      myRank: at + 1,
      myScore: results[at]?.score ?? 0,
    };
  },
};

function checkOpen(player: Player) {
  if (!isOpenFor(player)) refuse('功能未开启');
  return campArena.at(player.world);
}

/** Refuses requests for an earlier contest, which the client may still show. */
function checkCurrent(player: Player, sportId: number) {
  const current = checkOpen(player);
  // The first test is needed because the stage's own `sportId` is 0 between contests, so a request
  // with 0 would otherwise match it and reach `contestOf` without a row.
  if (!sportId || current.stage.sportId !== sportId) refuse('活动未开启');
  return current;
}
