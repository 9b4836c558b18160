/*
 * Plays out the sieges of the war by changing `season` in place. `arrive` puts an army into a city
 * and may begin a siege; each call of `storm` then advances that siege by one step at `war.now`,
 * which is a duel, a successful defence, a capture or nothing yet. A call plays at most one duel,
 * so a siege with several armies takes several calls. The order of `season.teams` decides who
 * fights first, and a city has a siege exactly as long as its `siege` is set.
 */
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { escapeMarkup } from '#platform/text/markup';
import { siegeStage } from '#ref/shared/capture-city-land';
import { fight } from '#sandbox/battle/battle';
import { saveReport } from '#sandbox/battle/battle-archive';
import { recordHpRatios } from '#sandbox/battle/hp-ratios';
import { isStronger } from '#sandbox/contests/rivals';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { isBot } from '#sandbox/people/presence';
import { countAction } from '#sandbox/task/actions';
import { fightingArmy, isLinedUp, sendToBase } from './armies';
import { baseOf } from './land';
import { updatePass } from './pass';
import {
  type City,
  logCityEvent,
  logPlayerEvent,
  nameOfCamp,
  type Team,
  type War,
  warSetting,
} from './season';

/** Event under which the reports are stored. */
export const archive = 'city';

/** Age in seconds from which fights between bots are no longer simulated as battles. */
const maxReportAge = 300;
/**
 * Fights kept for each city; a tenth one pushes out the oldest.
 */
const maxFights = 9;

const nameOf = (city: number): string => getRow('cityRef', city).name;
/**
 * The end of the rest isn't compared with the current time, so an army stays out of action until
 * its `rests` is set back to 0.
 */
const canFight = ({ rests }: Team): boolean => !rests;

/** Returns a camp's armies in a city that can fight, in the order of their arrival. */
export function armiesIn({ world, season }: War, city: number, camp: number): Team[] {
  return season.teams.filter(
    team => team.city === city && team.camp === camp && canFight(team) && isLinedUp(world, team),
  );
}

/** Moves an army to a city. If the city belongs to another camp, the army joins its siege or begins one. */
export function arrive(war: War, team: Team, city: number): void {
  // The caller has to make sure that the camp may enter the city, as `canEnter` does, because a
  // siege by another camp isn't checked here.
  const { season, now } = war;
  team.city = city;
  // Moves the army to the end of the list, behind those that arrived earlier. The comparison is by
  // identity, so `team` must be the object from `season.teams`, or the army would be listed twice.
  season.teams = [...season.teams.filter(other => other !== team), team];
  const place = season.cities[city];
  // Reinforcements don't change the times of a running siege.
  if (place.camp === team.camp || place.siege) return;
  place.siege = { camp: team.camp, begins: now, ends: now + warSetting('siegeTime') };
  logCityEvent(war, city, `${nameOfCamp(team.camp)}兵临${nameOf(city)}，${nameOfCamp(place.camp)}据城而守`);
}

/** Continues a siege: the first attacker fights the first defender, or the siege ends. */
export function storm(war: War, city: number): void {
  const place = war.season.cities[city];
  const { siege, camp } = place;
  if (!siege) return;
  const [attacker] = armiesIn(war, city, siege.camp);
  const [defender] = armiesIn(war, city, camp);
  const isOver = war.now >= siege.ends;
  // When time runs out, a single defender who can fight is enough to hold the city; without one,
  // the attackers take it. Before that, an undefended city falls only after the muster time, which
  // gives its owner a chance to send an army.
  if (!attacker || (isOver && defender)) hold(war, city);
  else if (defender) duel(war, city, attacker, defender);
  else if (isOver || war.now >= siege.begins + warSetting('musterTime')) take(war, city);
}

/** Ends a siege. Armies that don't belong to the city's camp return to their bases. */
function leave({ season }: War, city: number): void {
  // The owner is read at the time of the call, so `take` must change it first. Otherwise the
  // victors would be sent home and the defeated would stay.
  const { camp } = season.cities[city];
  delete season.cities[city].siege;
  for (const team of season.teams) {
    if (team.city === city && team.camp !== camp) team.city = baseOf(team.camp);
  }
}

function hold(war: War, city: number): void {
  // Read before `leave`, which deletes the siege from the city.
  const { siege, camp } = war.season.cities[city];
  leave(war, city);
  logCityEvent(war, city, `${nameOfCamp(camp)}守住${nameOf(city)}，${nameOfCamp(siege!.camp)}退兵`);
}

function take(war: War, city: number): void {
  const { world, season } = war;
  const place = season.cities[city];
  const { camp } = place.siege!;
  // Logged before the assignment below, while `place.camp` is still the old owner.
  logCityEvent(war, city, `${nameOfCamp(camp)}攻下${nameOf(city)}，${nameOfCamp(place.camp)}败退`);
  // The wall loses one level but stays at 1 or above: 3 becomes 2, and 1 remains 1. Progress
  // towards the next level is lost.
  Object.assign(place, { camp, wall: Math.max(place.wall - 1, 1), wallValue: 0 });
  leave(war, city);
  season.points[camp] += getRow('cityTypeRef', getRow('cityRef', city).type).point;
  // A player with several armies in the city is rewarded once.
  const winners = new Set(armiesIn(war, city, camp).map(({ player }) => player));
  for (const id of winners) {
    const winner = world.findPlayer(id)!;
    if (isBot(winner)) continue;
    countForPass(winner, 'cities taken');
    winner.gain(warSetting('captureReward'));
    logPlayerEvent(
      war,
      id,
      city,
      `我军攻下${nameOf(city)}，获得军功${warSetting('captureReward')[0].number}`,
    );
  }
}

// ---- Fights between two armies

function duel(war: War, city: number, attacker: Team, defender: Team): void {
  const { world, season, now } = war;
  const place = season.cities[city];
  const [left, right] = [attacker, defender].map(({ player }) => world.findPlayer(player)!);
  // While the simulation catches up, a fight between two bots from 300 seconds ago or earlier is
  // decided by `isStronger`. It still counts as a kill, but leaves no report, damage or HP loss.
  // Fights with a real player are simulated at any age.
  const isSeen = world.seconds - now < maxReportAge || !isBot(left) || !isBot(right);
  const isWon = isSeen ? meet(war, place, attacker, defender) : isStronger(left, right);
  const [winner, loser] = isWon ? [attacker, defender] : [defender, attacker];
  winner.pride = Math.min(winner.pride + 1, warSetting('mostPride'));
  season.kills[winner.camp]++;
  scoresOf(war, winner).kills++;
  sendToBase(war, loser);
  reward(war, city, isWon ? [left, right] : [right, left]);
}

/** Simulates a fight and stores the damage of both armies. Returns whether the attacker has won. */
function meet(war: War, place: City, attacker: Team, defender: Team): boolean {
  const { world, now } = war;
  // Only the defender gets the level of the wall. The start time is converted from seconds to
  // milliseconds.
  const report = fight({
    left: fightingArmy(war, attacker),
    right: fightingArmy(war, defender, place.wall),
    seed: world.random.below(2 ** 31),
    fightType: enumBattleType.watch,
    report: { stageRefId: siegeStage, battleId: String(world.newId()), battleStartTime: now * 1000 },
  });
  saveReport(world, report, archive);
  const { leftBattleInfo, rightBattleInfo, battleId } = report;
  recordHpRatios(report, attacker.lives);
  // Passes the defender's side as the left one, so that the same function can record its HP.
  recordHpRatios({ ...report, leftBattleInfo: rightBattleInfo }, defender.lives);
  for (const team of [attacker, defender]) scoresOf(war, team).damage += damageBy(report, team);
  const isWon = report.winPlayerId === attacker.player;
  const [left, right] = [leftBattleInfo, rightBattleInfo].map(({ playerInfo }) => playerInfo.name);
  // Continues from the latest fight rather than from the length of the list, which is cut: after
  // id 12 comes 13, although nine fights are stored.
  const id = (place.fights[0]?.id ?? 0) + 1;
  const last = { id, battleId, attacker: left, defender: right, isWon, time: now };
  place.fights = [last, ...place.fights].slice(0, maxFights);
  return isWon;
}

/**
 * Creates the entry on first use. `rewardFighters` takes an entry as proof that the player fought,
 * so this must not be called for others.
 */
function scoresOf({ season }: War, { player }: Team) {
  season.fame[player] ??= { kills: 0, damage: 0 };
  return season.fame[player];
}

const damageBy = ({ statistics }: CmdBattleReportVO, { player }: Team): number =>
  statistics.reduce((sum, { playerId, damage }) => sum + (playerId === player ? damage : 0), 0);

/** Writes the fight into the logs of both players and rewards the winner. */
function reward(war: War, city: number, [winner, loser]: Player[]): void {
  const where = nameOf(city);
  if (!isBot(winner)) {
    const goods = warSetting('winReward');
    winner.gain(goods);
    countForPass(winner, 'city victories');
    logPlayerEvent(
      war,
      winner.id,
      city,
      `我军在${where}击败${escapeMarkup(loser.role.nickname)}，获得军功${goods[0].number}`,
    );
  }
  if (!isBot(loser)) {
    // Log texts may contain markup, so nicknames have to be escaped.
    logPlayerEvent(
      war,
      loser.id,
      city,
      `我军在${where}败于${escapeMarkup(winner.role.nickname)}，退回大营休养`,
    );
  }
}

/**
 * Counts an action for the player's tasks. For a player without a connection, the pass is updated
 * at once, so that the gains are recorded in the week in which they were made.
 */
function countForPass(player: Player, action: string): void {
  countAction(player, action);
  // The week may end before the player is back.
  if (!player.connection) updatePass(player);
}
