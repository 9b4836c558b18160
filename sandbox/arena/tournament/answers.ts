/*
 * Builds the replies to the tournament requests, from the home page and line-ups to bets, knockout
 * lists and the ranking. Apart from `computerHeroes`, the exported functions start with `current`,
 * which marks the tournament as viewed and simulates it up to now; only then do they read its
 * matches, entrants and results. Contestants are stored as ids, so names, avatars and armies are
 * looked up for each reply. `describe` and `lineUp` do this for matches, and their callers rename
 * or drop fields to suit each message.
 */
import type { Int64 } from '#framework/proto/int64';
import { hasReport } from '#sandbox/battle/battle-archive';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { bet, giveSeasonChips, oddsMessage, tournamentData } from './bets';
import { type ServerScope, selectionRounds, stageAt, tournamentSetting } from './calendar';
import { computerArmy, findContestant } from './contestants';
import { praise, winners } from './rewards';
import { advanceTournament, stageMessage } from './season';
import { isIn, type Match, standingsOf, tournamentOf, winnerOf } from './tournament';

/** The relief hero's slot in a line-up. */
const reliefSlot = 6;

/** Updates the tournament and returns it. The player gets its broadcasts from now on. */
function current(player: Player, scope: ServerScope) {
  const { world } = player;
  // Must come before the advance, so that broadcasts caused by this request reach the player as
  // well. There is one value per player: viewing the other tournament replaces this one.
  tournamentData(player).watched = scope;
  // Saves new results even if the request is refused. Otherwise each further request would simulate the same fights
  // again.
  if (advanceTournament(world, scope)) world.flush();
  // Read after the advance, so that the matches and the stage belong to the same moment.
  return { world, tournament: tournamentOf(world, scope), stage: stageAt(scope, world.now) };
}

export function homePage(player: Player, scope: ServerScope) {
  const { world, tournament, stage } = current(player, scope);
  // Players below the required level can bet, too.
  giveSeasonChips(player, scope, stage);
  // These are the final standings of the last completed season. They stay until the next season
  // ends.
  const { results } = tournament;
  // A player who isn't in the results gets index -1 and so rank 0. Then `results[-1]` is
  // `undefined`, and the reply has no `cmdJiuZhouLastInfo`. The first of the list gets index 0 and
  // rank 1.
  const lastRanking = results.findIndex(({ id }) => id === player.id) + 1;
  const last = results[lastRanking - 1];
  return {
    lastRanking,
    maxRanking: tournamentData(player).bestRank[scope] ?? 0,
    like: praise(world, player.id).like,
    startTime: stage.round ? 0 : stage.nextSeason,
    tlCmdJiuZhouWinnerPlayer: winners(world, scope, tournament, player),
    cmdJiuZhouLastInfo: last && {
      rank: lastRanking,
      battleNum: last.battles,
      winNum: last.wins,
      nickname: player.role.nickname,
    },
  };
}

export function stageInfo(player: Player, scope: ServerScope) {
  return stageMessage(current(player, scope).stage);
}

export function ownMatch(player: Player, scope: ServerScope) {
  // Between two seasons `round` is 0, which no match has, so there is neither a match nor a
  // selection then.
  const { tournament, stage } = current(player, scope);
  const { round } = stage;
  const match = tournament.matches.find(match => match.round === round && isIn(player.id, match));
  // Selection matches are paired only when the bets open. During the preparation of rounds 1 to 6
  // an entrant has no match yet, and this check still reports the player as taking part. In
  // knockout rounds, having a match is what counts.
  const isSelected = round > 0 && round <= selectionRounds && tournament.entrants.includes(player.id);
  return {
    leftCmdPlayerInfo: match && lineUp(player, scope, match.left),
    rightCmdPlayerInfo: match && lineUp(player, scope, match.right),
    maxRanking: !!match || isSelected,
    win: match?.win ?? 0,
  };
}

function lineUp({ world }: Player, scope: ServerScope, id: Int64) {
  // The army is `undefined` if the team is empty. The line-up then has no heroes, but the
  // contestant is still described.
  const { nickname, level, power, avatarId, avatarFrameId, army } = findContestant(world, id, scope);
  // A hero without a location, or with a `round` other than 0, goes to the relief slot. For
  // example, location 3 without a round stays 3, while location 3 with round 1 becomes 6.
  const tlCmdJiuZhouMonster = (army()?.heroes ?? []).map(({ hero, location, round }) => ({
    onBattlePos: location && !round ? location : reliefSlot,
    monsterRefId: hero.monsterRefId,
    star: hero.star,
    level: hero.level,
  }));
  return { playerId: id, nickname, level, power, avatarId, avatarFrameId, tlCmdJiuZhouMonster };
}

export function guessInfo(player: Player, scope: ServerScope) {
  const { world, tournament } = current(player, scope);
  const { bets, guesses } = tournamentData(player);
  const { guess, matches } = tournament;
  // `guess.match` is an index into `matches`, not an id. Without an open guess the whole group
  // section is left out.
  const match = guess && matches[guess.match];
  return {
    cmdJiuZhouGroupGuess: match
      ? {
          leftCmdPlayerInfo: lineUp(player, scope, match.left),
          rightCmdPlayerInfo: lineUp(player, scope, match.right),
          cmdGamblingInfo: oddsMessage(world, scope, match, guess.odds),
          guessPlayerId: bets[scope]?.on ?? 0,
          useChip: bets[scope]?.chips ?? 0,
          win: match.win,
          reportId: match.reportId,
        }
      : undefined,
    cmdJiuZhouMyGuess: guesses
      .filter(guess => guess.place === scope)
      .map(guess => {
        // A completed guess has its own copy of the match, so it can be described even after a new
        // season has emptied `matches`. Taking out `left` and `right` keeps the full contestants,
        // with their armies and players, out of the message.
        const { left, right, ...about } = describe(player, scope, guess);
        return {
          ...about,
          leftAvatarId: left.avatarId,
          leftAvatarFrameId: left.avatarFrameId,
          rightAvatarId: right.avatarId,
          rightAvatarFrameId: right.avatarFrameId,
          chipChange: guess.change,
          // Reports of earlier seasons are deleted.
          reportId: hasReport(world, guess.reportId) ? guess.reportId : '',
        };
      }),
  };
}

export function wager(player: Player, scope: ServerScope, on: Int64, chips: number) {
  // Advancing first matters here: `bet` refuses chips outside the guessing phase, and must see the
  // phase and the guess as they are now.
  const { tournament, stage } = current(player, scope);
  return bet(player, scope, tournament, stage, on, chips);
}

/** Returns the fields that all lists of matches share, and both contestants. */
function describe({ world }: Player, scope: ServerScope, { left, right, win, round, reportId }: Match) {
  const [leftOne, rightOne] = [left, right].map(id => findContestant(world, id, scope));
  return {
    left: leftOne,
    right: rightOne,
    leftId: left,
    leftName: leftOne.nickname,
    rightId: right,
    rightName: rightOne.nickname,
    win,
    round,
    reportId,
  };
}

/** Returns the knockout matches of one group or, in the final, the semifinals and the final. */
export function knockout(player: Player, scope: ServerScope, round: number, group: number) {
  // `round` only selects the view: 11 shows the last two rounds, and any other number shows the
  // group's matches of rounds 7 to 9. Rounds that aren't paired yet add nothing.
  const { tournament, stage } = current(player, scope);
  const [last32, last16, last8, last4, final] = [7, 8, 9, 10, 11];
  // Keeps the order in which the matches were paired. `ofGroup` depends on it: winners of
  // neighbouring matches meet next, so a group stays in one block. Group 2 has matches 4 to 7 of
  // round 7, 2 and 3 of round 8, and 1 of round 9, counted from 0.
  const inRound = (wanted: number) => tournament.matches.filter(match => match.round === wanted);
  /** Matches of the group, which has `size` matches in this round. */
  const ofGroup = (wanted: number, size: number) => inRound(wanted).slice((group - 1) * size, group * size);
  const matches =
    round === final
      ? [last4, final].flatMap(inRound)
      : [...ofGroup(last32, 4), ...ofGroup(last16, 2), ...ofGroup(last8, 1)];
  return {
    tlCmdJiuZhouBattleKnockout: matches.map(match => {
      const { left, right, ...about } = describe(player, scope, match);
      // The list has room for one avatar per match, which is the winner's.
      const winner = winnerOf(match) === left.id ? left : right;
      return { ...about, avatar: winner.avatarId, avatarFrameId: winner.avatarFrameId };
    }),
    reward: stage.phase,
    round: stage.round,
  };
}

export function ownMatches(player: Player, scope: ServerScope) {
  // Matches stay until the next season begins, so the list can still be viewed after the final.
  const { matches } = current(player, scope).tournament;
  return {
    tlCmdJiuZhouBattleReport: matches
      .filter(match => match.win && isIn(player.id, match))
      .map(match => {
        const { left, right, ...about } = describe(player, scope, match);
        // Only wins in selection rounds give points. A loss there shows 0, and knockout matches
        // leave the field out.
        const isWon = winnerOf(match) === player.id;
        const points = isWon ? tournamentSetting('selectionPoints') : 0;
        return {
          ...about,
          leftAvatar: left.avatarId,
          leftAvatarFrameId: left.avatarFrameId,
          rightAvatar: right.avatarId,
          rightAvatarFrameId: right.avatarFrameId,
          pointsChange: match.round <= selectionRounds ? points : undefined,
        };
      }),
  };
}

export function ranking(player: Player, scope: ServerScope) {
  const { world, tournament } = current(player, scope);
  const standings = standingsOf(tournament);
  // Also used for the player's own entry, which must work without a place in the standings: rank
  // and points are then 0.
  const item = (id: Int64, rank: number, points: number) => {
    const { nickname, level, avatarId, avatarFrameId, power } = findContestant(world, id, scope);
    const look = { nickname, level, avatarRefId: avatarId, avatarFrameRefId: avatarFrameId };
    // Passing the viewer fills in `liked`, and lets a praise for a contestant from the table
    // count.
    return { playerId: id, rank, points, power, ...look, ...praise(world, id, player) };
  };
  const own = standings.findIndex(({ id }) => id === player.id);
  return {
    items: standings.map(({ id, points }, at) => item(id, at + 1, points)),
    self: item(player.id, own + 1, standings[own]?.points ?? 0),
  };
}

/**
 * Doesn't depend on a tournament, so it neither advances one nor changes what the player is
 * viewing. The army comes from the cache that the fights use, too.
 */
export function computerHeroes(index: number) {
  return { monster: computerArmy(getRow('jiuZhouAiRef', index, 'index')).heroes.map(({ hero }) => hero) };
}
