import type { Int64 } from '#framework/proto/int64';
import { hour } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { refuse } from '#sandbox/core/refusal';
import { findRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { Phase, type ServerScope, type Stage, tournamentSetting } from './calendar';
import { findContestant } from './contestants';
import { isIn, type Match, type Tournament, winnerOf } from './tournament';

const maxGuesses = 30;
const halfAnHour = hour / 2;

/** A completed bet. */
interface Guess extends Match {
  place: ServerScope;
  /** Chips that the player won or lost. */
  change: number;
}

interface Bet {
  on: Int64;
  chips: number;
  /** Chips that the player gets for a correct bet. Later changes of the odds don't apply to it. */
  prize: number;
}

/** The player's data for tournaments, by server or `allServers`. */
export const tournamentData = playerState('tournament', () => ({
  /** The tournament that the player has viewed last. */
  watched: undefined as ServerScope | undefined,
  bets: {} as Record<ServerScope, Bet | undefined>,
  guesses: [] as Guess[],
  /** Season for which the player has received free chips. */
  chipsOf: {} as Record<ServerScope, number | undefined>,
  bestRank: {} as Record<ServerScope, number | undefined>,
}));

const tenChips = 10;

/** Opens bets for the match with the strongest contestants. Matches between bots take precedence. */
export function openBets(world: World, scope: ServerScope, tournament: Tournament, round: number): void {
  const strengthOf = ({ left, right }: Match) => {
    const fighters = [left, right].map(id => findContestant(world, id, scope));
    const isOfBots = fighters.every(({ player }) => !player || isBot(player));
    return Math.min(...fighters.map(({ power }) => power)) * (isOfBots ? 1 : 1e-6);
  };
  const matches = tournament.matches.filter(match => match.round === round);
  const [best] = matches.toSorted((a, b) => strengthOf(b) - strengthOf(a));
  const odds = best ? fairOdds(world, scope, best) : 0;
  tournament.guess = best ? { match: tournament.matches.indexOf(best), odds } : null;
}

/** Returns the share of bets on the left contestant, in tenths. */
function fairOdds(world: World, scope: ServerScope, { left, right }: Match): number {
  const [own, others] = [left, right].map(id => findContestant(world, id, scope).power ** 2);
  return Math.min(Math.max(Math.round((tenChips * own) / (own + others)), 2), tenChips - 2);
}

/** Varies the odds every 30 minutes, as if others were betting. Returns them if they have changed. */
export function shiftOdds(world: World, scope: ServerScope, { guess, matches }: Tournament, stage: Stage) {
  if (!guess || stage.phase !== Phase.guessing) return undefined;
  const match = matches[guess.match];
  const turn = new Random(Math.floor(world.now / halfAnHour)).below(3) - 1;
  const odds = fairOdds(world, scope, match) + turn;
  if (odds === guess.odds) return undefined;
  guess.odds = odds;
  return oddsMessage(world, scope, match, odds);
}

export function oddsMessage(world: World, scope: ServerScope, { left, right }: Match, odds: number) {
  const { leftOdds, rightOdds } = findRow('jiuZhouOddsRef', odds, 'id') ?? rows('jiuZhouOddsRef').rows[0];
  const [leftName, rightName] = [left, right].map(id => findContestant(world, id, scope).nickname);
  return { leftId: left, leftName, leftOdds, rightId: right, rightName, rightOdds };
}

export function bet(
  player: Player,
  scope: ServerScope,
  tournament: Tournament,
  stage: Stage,
  on: Int64,
  chips: number,
) {
  const { guess, matches } = tournament;
  const match = guess && matches[guess.match];
  if (!match || stage.phase !== Phase.guessing) refuse('当前不在竞猜阶段');
  if (!isIn(on, match)) refuse('该对局已结束竞猜');
  if (isIn(player.id, match)) refuse('不能竞猜自己的对局');
  const { bets } = tournamentData(player);
  const before = bets[scope] ?? { on, chips: 0, prize: 0 };
  if (before.on !== on) refuse('本场已支持对方');
  if (!Number.isSafeInteger(chips) || chips < 1) refuse('竞猜数量有误');
  if (before.chips + chips > tournamentSetting('maxBet')) refuse('本场竞猜已达上限');
  player.pay(chipsOf(chips));
  const { leftOdds, rightOdds } = oddsMessage(player.world, scope, match, guess.odds);
  const prize = Math.floor((chips * (on === match.left ? leftOdds : rightOdds)) / 1000);
  bets[scope] = { on, chips: before.chips + chips, prize: before.prize + prize };
  return { guessPlayerId: on, haveChip: player.count(chip()), useChip: before.chips + chips };
}

/** Closes the bets of a round and pays the winners. */
export function payBets(world: World, scope: ServerScope, tournament: Tournament): void {
  const match = tournament.guess && tournament.matches[tournament.guess.match];
  tournament.guess = null;
  if (!match) return;
  for (const player of world.allPlayers()) {
    if (isBot(player)) continue;
    const { bets, guesses } = tournamentData(player);
    const own = bets[scope];
    if (!own) continue;
    delete bets[scope];
    const isRight = own.on === winnerOf(match);
    if (isRight) giveChips(player, own.prize);
    guesses.push({ ...match, place: scope, change: (isRight ? own.prize : 0) - own.chips });
    if (guesses.length > maxGuesses) guesses.shift();
  }
}

/** Gives free chips when the player first views a season. */
export function giveSeasonChips(player: Player, scope: ServerScope, { season, round }: Stage): void {
  const { chipsOf: seasons } = tournamentData(player);
  if (!round || seasons[scope] === season) return;
  seasons[scope] = season;
  giveChips(player, tournamentSetting('seasonChips')[0].number);
}

function giveChips(player: Player, number: number): void {
  player.push('CmdGetJiuZhouChipBC', { reward: player.gain(chipsOf(number)) });
}

const chip = (): number => findRow('sundriesRef', 'jiuzhouPoints', 'key')!.refId;
const chipsOf = (number: number) => ({ refId: chip(), number });
