import type { Int64 } from '#framework/proto/int64';
import { hasReport } from '#sandbox/battle/battle-archive';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { bet, follower, giveSeasonChips, oddsMessage } from './bets';
import { type Place, selectionRounds, stageAt, tournamentSetting } from './calendar';
import { computerArmy, findContestant } from './contestants';
import { praise, winners } from './honours';
import { playOn, stageMessage } from './season';
import { isIn, type Match, standingsOf, tournamentOf, winnerOf } from './tournament';

/** The relief hero's slot in a line-up. */
const reliefSlot = 6;

/** Updates the tournament and returns it. The player gets its broadcasts from now on. */
function current(player: Player, place: Place) {
  const { world } = player;
  follower(player).watched = place;
  // Saves new results even if the request is refused. Otherwise each further request would simulate the same fights
  // again.
  if (playOn(world, place)) world.flush();
  return { world, tournament: tournamentOf(world, place), stage: stageAt(place, world.now) };
}

export function homePage(player: Player, place: Place) {
  const { world, tournament, stage } = current(player, place);
  // Players below the required level can bet, too.
  giveSeasonChips(player, place, stage);
  const { results } = tournament;
  const lastRanking = results.findIndex(({ id }) => id === player.id) + 1;
  const last = results[lastRanking - 1];
  return {
    lastRanking,
    maxRanking: follower(player).bestRank[place] ?? 0,
    like: praise(world, player.id).like,
    startTime: stage.round ? 0 : stage.nextSeason,
    tlCmdJiuZhouWinnerPlayer: winners(world, place, tournament, player),
    cmdJiuZhouLastInfo: last && {
      rank: lastRanking,
      battleNum: last.battles,
      winNum: last.wins,
      nickname: player.role.nickname,
    },
  };
}

export function stageInfo(player: Player, place: Place) {
  return stageMessage(current(player, place).stage);
}

export function ownMatch(player: Player, place: Place) {
  const { tournament, stage } = current(player, place);
  const { round } = stage;
  const match = tournament.matches.find(match => match.round === round && isIn(player.id, match));
  const isSelected = round > 0 && round <= selectionRounds && tournament.entrants.includes(player.id);
  return {
    leftCmdPlayerInfo: match && lineUp(player, place, match.left),
    rightCmdPlayerInfo: match && lineUp(player, place, match.right),
    maxRanking: !!match || isSelected,
    win: match?.win ?? 0,
  };
}

function lineUp({ world }: Player, place: Place, id: Int64) {
  const { nickname, level, power, avatarId, avatarFrameId, army } = findContestant(world, id, place);
  const tlCmdJiuZhouMonster = (army()?.heroes ?? []).map(({ hero, location, round }) => ({
    onBattlePos: location && !round ? location : reliefSlot,
    monsterRefId: hero.monsterRefId,
    star: hero.star,
    level: hero.level,
  }));
  return { playerId: id, nickname, level, power, avatarId, avatarFrameId, tlCmdJiuZhouMonster };
}

export function guessInfo(player: Player, place: Place) {
  const { world, tournament } = current(player, place);
  const { bets, guesses } = follower(player);
  const { guess, matches } = tournament;
  const match = guess && matches[guess.match];
  return {
    cmdJiuZhouGroupGuess: match
      ? {
          leftCmdPlayerInfo: lineUp(player, place, match.left),
          rightCmdPlayerInfo: lineUp(player, place, match.right),
          cmdGamblingInfo: oddsMessage(world, place, match, guess.odds),
          guessPlayerId: bets[place]?.on ?? 0,
          useChip: bets[place]?.chips ?? 0,
          win: match.win,
          reportId: match.reportId,
        }
      : undefined,
    cmdJiuZhouMyGuess: guesses
      .filter(guess => guess.place === place)
      .map(guess => {
        const { left, right, ...about } = describe(player, place, guess);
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

export function wager(player: Player, place: Place, on: Int64, chips: number) {
  const { tournament, stage } = current(player, place);
  return bet(player, place, tournament, stage, on, chips);
}

/** Returns the fields that all lists of matches share, and both contestants. */
function describe({ world }: Player, place: Place, { left, right, win, round, reportId }: Match) {
  const [leftOne, rightOne] = [left, right].map(id => findContestant(world, id, place));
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
export function knockout(player: Player, place: Place, round: number, group: number) {
  const { tournament, stage } = current(player, place);
  const [last32, last16, last8, last4, final] = [7, 8, 9, 10, 11];
  const inRound = (wanted: number) => tournament.matches.filter(match => match.round === wanted);
  /** Matches of the group, which has `size` matches in this round. */
  const ofGroup = (wanted: number, size: number) => inRound(wanted).slice((group - 1) * size, group * size);
  const matches =
    round === final
      ? [last4, final].flatMap(inRound)
      : [...ofGroup(last32, 4), ...ofGroup(last16, 2), ...ofGroup(last8, 1)];
  return {
    tlCmdJiuZhouBattleKnockout: matches.map(match => {
      const { left, right, ...about } = describe(player, place, match);
      const winner = winnerOf(match) === left.id ? left : right;
      return { ...about, avatar: winner.avatarId, avatarFrameId: winner.avatarFrameId };
    }),
    reward: stage.phase,
    round: stage.round,
  };
}

export function ownMatches(player: Player, place: Place) {
  const { matches } = current(player, place).tournament;
  return {
    tlCmdJiuZhouBattleReport: matches
      .filter(match => match.win && isIn(player.id, match))
      .map(match => {
        const { left, right, ...about } = describe(player, place, match);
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

export function ranking(player: Player, place: Place) {
  const { world, tournament } = current(player, place);
  const standings = standingsOf(tournament);
  const item = (id: Int64, rank: number, points: number) => {
    const { nickname, level, avatarId, avatarFrameId, power } = findContestant(world, id, place);
    const look = { nickname, level, avatarRefId: avatarId, avatarFrameRefId: avatarFrameId };
    return { playerId: id, rank, points, power, ...look, ...praise(world, id, player) };
  };
  const own = standings.findIndex(({ id }) => id === player.id);
  return {
    items: standings.map(({ id, points }, at) => item(id, at + 1, points)),
    self: item(player.id, own + 1, standings[own]?.points ?? 0),
  };
}

export function computerHeroes(index: number) {
  return { monster: computerArmy(getRow('jiuZhouAiRef', index, 'index')).heroes.map(({ hero }) => hero) };
}
