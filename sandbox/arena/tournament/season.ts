import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Body, Messages } from '#framework/proto/messages';
import { fight } from '#sandbox/battle/battle';
import { clearReports, saveReport } from '#sandbox/battle/battle-archive';
import { winsByPower } from '#sandbox/contests/rivals';
import { minute } from '#sandbox/core/durations';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { rows } from '#sandbox/core/tables';
import type { BroadcastName } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { openBets, payBets, shiftOdds, tournamentData } from './bets';
import {
  allServers,
  Phase,
  type ServerScope,
  type Stage,
  seasonLength,
  selectionRounds,
  stageAt,
  tournamentSetting,
} from './calendar';
import { findContestant } from './contestants';
import { pairUp } from './pairs';
import { rewardResults, winners } from './rewards';
import { type Match, standingsOf, type Tournament, tournamentOf } from './tournament';

const { jiuzhouzhulu, jiuzhouzhulucs } = eCARD_FUNCTION_TYPE;

/** Returns whether the player's level allows taking part. */
export const isOpenFor = (player: Player, scope: ServerScope): boolean =>
  isFunctionOpen(player, scope === allServers ? jiuzhouzhulucs : jiuzhouzhulu);

/**
 * Simulates a tournament up to now. After a long time, it skips all seasons before the previous one. Returns whether a
 * new phase has begun.
 */
export function advanceTournament(world: World, scope: ServerScope): boolean {
  const tournament = tournamentOf(world, scope);
  const { now } = world;
  const current = stageAt(scope, now);
  let stage = stageAt(scope, tournament.time);
  const isNew = stage.endTime <= now;
  while (stage.endTime <= now) {
    const isSeasonOver = stage.endTime === stage.nextSeason;
    const earliest = isSeasonOver ? current.seasonBegins - seasonLength() : 0;
    tournament.time = Math.max(stage.endTime, earliest);
    stage = stageAt(scope, tournament.time);
    enterStage({ world, scope, tournament, stage, isWatched: stage.season === current.season });
  }
  if (isNew) announce(world, scope, 'CmdStageChangeBC', stageMessage(stage));
  const gambling = shiftOdds(world, scope, tournament, stage);
  if (gambling) announce(world, scope, 'CmdOddsChangeBC', { cmdJiuZhouGambling: gambling });
  return isNew;
}

export const stageMessage = ({ round, phase, endTime, nextSeason, seasonEnds }: Stage) => ({
  round,
  reward: phase,
  endTime,
  activityBeginTime: nextSeason,
  activityEndTime: seasonEnds,
});

interface Step {
  world: World;
  scope: ServerScope;
  tournament: Tournament;
  stage: Stage;
  /** Whether players can still view the battles, which is only possible in the current season. */
  isWatched: boolean;
}

function enterStage(step: Step): void {
  const { world, scope, tournament, stage, isWatched } = step;
  const { round, phase } = stage;
  if (phase === Phase.preparation && round === 1) beginSeason(step);
  if (phase === Phase.preparation || phase === Phase.closed) payBets(world, scope, tournament);
  if (phase === Phase.closed) endSeason(step);
  // Knockout matches are known from the beginning of the round, others only when the bets open.
  if (phase === (round > selectionRounds ? Phase.preparation : Phase.guessing)) {
    tournament.matches.push(...pairUp(tournament, round));
  }
  if (phase === Phase.guessing) openBets(world, scope, tournament, round);
  if (phase !== Phase.battle) return;
  tournament.matches.forEach((match, at) => {
    if (match.round === round) decide(step, match, at === tournament.guess?.match);
  });
  const guessed = tournament.guess && tournament.matches[tournament.guess.match];
  if (isWatched && guessed) announce(world, scope, 'CmdGuessGroupBattleIdBC', { reportId: guessed.reportId });
}

function beginSeason({ world, scope, tournament, stage }: Step): void {
  const there = world.allPlayers().filter(({ serverId }) => scope === allServers || serverId === scope);
  const players = there.filter(
    player => !isBot(player) && isOpenFor(player, scope) && player.role.registerTime <= stage.seasonBegins,
  );
  const bots = there.filter(isBot).sort((a, b) => b.role.power - a.role.power);
  const computers = rows('jiuZhouAiRef').rows.map(({ index }) => index);
  const ids = [...players.map(({ id }) => id), ...bots.map(({ id }) => id), ...computers];
  const powerOf = new Map(ids.map(id => [id, findContestant(world, id, scope).power]));
  // An even number, so that everyone has an opponent.
  const places = Math.min(tournamentSetting('entrants'), ids.length - (ids.length % 2));
  tournament.entrants = ids.slice(0, places).sort((a, b) => powerOf.get(b)! - powerOf.get(a)!);
  tournament.matches = [];
  tournament.guess = null;
  clearReports(world, eventOf(scope));
}

function endSeason({ world, scope, tournament, stage }: Step): void {
  tournament.results = standingsOf(tournament);
  rewardResults(world, scope, tournament, stage.seasonEnds / 1000);
  // Doesn't announce winners if the season ended some time ago.
  if (world.now - tournament.time > minute) return;
  const tlCmdJiuZhouWinnerPlayer = winners(world, scope, tournament);
  announce(world, scope, 'CmdActivityEndBC', { activityEndTime: stage.seasonEnds, tlCmdJiuZhouWinnerPlayer });
}

const eventOf = (scope: ServerScope): string => `tournament ${scope}`;

/**
 * Decides a match. Only matches that players can view are simulated as battles. The others are random, weighted by
 * power.
 */
function decide({ world, scope, isWatched, stage }: Step, match: Match, isGuessed: boolean): void {
  const [left, right] = [match.left, match.right].map(id => findContestant(world, id, scope));
  const isSeen = [left, right].some(({ player }) => player && !isBot(player));
  const random = new Random(stage.season * 1000 + stage.round * 100 + left.id);
  if (!isWatched || !(isSeen || isGuessed || match.round > selectionRounds)) {
    match.win = winsByPower({ random }, left.power, right.power) ? 1 : 2;
    return;
  }
  const [ownArmy, otherArmy] = [left.army(), right.army()];
  if (!ownArmy || !otherArmy) {
    match.win = ownArmy ? 1 : 2;
    return;
  }
  const report = fight({
    left: ownArmy,
    right: otherArmy,
    seed: random.below(2 ** 31),
    fightType: scope === allServers ? enumBattleType.jiuzhoucs : enumBattleType.jiuzhou,
    report: { battleId: String(world.newId()), battleStartTime: world.now },
  });
  saveReport(world, report, eventOf(scope));
  match.win = report.winPlayerId === left.id ? 1 : 2;
  match.reportId = report.battleId;
}

/**
 * Broadcasts a message to players who are viewing this tournament, even if their level is too low to take part. The end
 * of a season is broadcast to everyone who can take part. Messages don't name the tournament, so other viewers must not
 * get them.
 */
function announce<Name extends BroadcastName>(
  world: World,
  scope: ServerScope,
  name: Name,
  message: Body<Messages[Name]>,
): void {
  const isForAll = name === 'CmdActivityEndBC';
  for (const player of world.allPlayers()) {
    const isThere = player.connection && (scope === allServers || player.serverId === scope);
    if (!isThere) continue;
    const isWatching = tournamentData(player).watched === scope;
    if (isWatching || (isForAll && isOpenFor(player, scope))) player.push(name, message);
  }
}
