/*
 * Sends caravans on their way, lets them be robbed and delivers their goods on arrival. All of
 * them are in one list in the world's road state, which sending extends and unloading shortens. A
 * successful robbery doesn't remove the caravan but marks it, which reduces the delivery and
 * protects it from further robberies. Times are in seconds, and callers can pass a moment in the
 * past to make up for time that has gone by.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { cargoOf, lootOf } from '#features/silkRoad/amounts';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { defendingArmy, teamOrMain } from '#sandbox/battle/armies';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { isStronger } from '#sandbox/contests/rivals';
import { score } from '#sandbox/contests/scores';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { blessingOf, moon, sun } from './altars';
import { archive, attempt, type Caravan, type RoadSeason, road, roadSetting } from './road';
import { leastCrowdedTrack } from './tracks';
import { addToLog, RoadEvent, tradeOf } from './traders';

export const gradeOf = (level: number) => getRow('silkCamelRef', level, 'level');

/**
 * Only gold counts for the scores of transports and robberies.
 */
const goldIn = (goods: readonly Goods[]): number =>
  goods.filter(({ refId }) => refId === Currency.gold).reduce((sum, { number }) => sum + number, 0);

/**
 * The nickname is chosen by the player and goes into the log's text, so its markup must be
 * escaped.
 */
const nameOf = ({ role }: Player): string => escapeMarkup(role.nickname);

/** @param start - time in seconds. Default: now */
export function sendCaravan(
  { world, id }: Player,
  level: number,
  { start = world.seconds, guard }: { start?: number; guard?: Int64 } = {},
): Caravan {
  const { caravans } = road(world);
  // Scenes are numbered from 1 up to sceneNumber.
  const scene = 1 + world.random.below(roadSetting('sceneNumber'));
  const journey = { start, end: start + gradeOf(level).time };
  // Caravans in other scenes don't take up room on the tracks of this one.
  const line = leastCrowdedTrack(
    caravans.filter(caravan => caravan.scene === scene),
    journey,
  );
  const caravan = { id: world.newId(), owner: id, guard, level, scene, line, ...journey, isRobbed: false };
  caravans.push(caravan);
  return caravan;
}

/**
 * The moment when the protection ends is no longer protected. With a start at 1000 and a
 * protection of 60, robberies are possible from 1060.
 */
export const isProtected = ({ start }: Caravan, seconds: number): boolean =>
  seconds < start + roadSetting('protectTime');

// ---- Arrivals

/**
 * Delivers the goods of caravans that have arrived by a time in seconds. If one delivery fails, the others continue.
 */
export function unloadArrived(world: World, season: RoadSeason, seconds: number): void {
  const state = road(world);
  const arrived = state.caravans.filter(({ end }) => end <= seconds);
  if (!arrived.length) return;
  // Arrived caravans leave the list before they are unloaded. So a failed delivery is not repeated
  // at the next call, and no goods are paid twice.
  state.caravans = state.caravans.filter(({ end }) => end > seconds);
  for (const caravan of arrived) attempt(world, caravan, () => unload(world, season, caravan));
}

function unload(world: World, season: RoadSeason, { owner: id, level, isRobbed, end }: Caravan): void {
  const owner = world.findPlayer(id);
  if (!owner) return;
  const { name, reward } = gradeOf(level);
  // The blessing counts as it is at the time of unloading, not as it was at departure.
  const goods = cargoOf(reward, isRobbed, blessingOf(season, sun));
  score(season.transported, id, goldIn(goods));
  // Bots take part in the scores but get no goods and no log entry.
  if (isBot(owner)) return;
  owner.gain(goods);
  // Logged with the time of arrival, which may be well before the time of unloading.
  addToLog(owner, RoadEvent.arrived, `您的${name}平安抵达，货物已入行囊`, { time: end });
}

// ---- Robberies

/** Share of the goods that robbers and players who pick up get. */
export const lootFrom = (goods: readonly Goods[], season: RoadSeason): Goods[] =>
  lootOf(goods, roadSetting('interceptRatio'), blessingOf(season, moon));

/** Simulates a robbery against the caravan's owner or escort, whoever is stronger. */
export function rob(
  robber: Player,
  caravan: Caravan,
  season: RoadSeason,
  time = robber.world.seconds,
): CmdBattleReportVO {
  const { world } = robber;
  const owner = world.getPlayer(caravan.owner);
  // Without an escort, or if the escort can't be found, the owner takes its place.
  const guard = (caravan.guard && world.findPlayer(caravan.guard)) || owner;
  // With equal power, the owner defends.
  const defender = guard.role.power > owner.role.power ? guard : owner;
  const { name, reward } = gradeOf(caravan.level);
  const loot = lootFrom(reward, season);
  const report = challenge(robber, {
    team: teamOrMain(robber, FormationType.silk),
    enemies: defendingArmy(defender, FormationType.silkDef),
    fightType: enumBattleType.silkAtk,
    event: archive,
    reward: loot,
  });
  const { battleId } = report;
  // Both players' entries link to the same battle, which is identified by the robber's id and the
  // battle's.
  const ofRobber = { time, link: { targetPlayerId: robber.id, battleId } };
  if (isWon(robber, report)) {
    // Only a victory marks the caravan. After a defeat, it can still be robbed by others.
    takeFrom(caravan, robber, season);
    if (!isBot(robber)) robber.gain(loot);
    if (!isBot(owner)) tradeOf(owner).timesRobbed++;
    addToLog(robber, RoadEvent.hasRobbed, `您拦截了${nameOf(owner)}的${name}，满载而归`, ofRobber);
    addToLog(owner, RoadEvent.robbed, `${nameOf(robber)}拦截了您的${name}，抢走一成货物`, ofRobber);
  } else {
    // Empty if the owner was the defender, so that the message then names no escort.
    const by = defender === owner ? '' : `${nameOf(defender)}的护卫`;
    addToLog(robber, RoadEvent.wasBeaten, `您拦截${nameOf(owner)}的${name}，未能得手`, ofRobber);
    addToLog(owner, RoadEvent.defended, `${nameOf(robber)}拦截您的${name}，被${by}击退`, ofRobber);
  }
  return report;
}

function takeFrom(caravan: Caravan, robber: Player, season: RoadSeason): void {
  caravan.isRobbed = true;
  // Works out the loot from the full reward of the grade, just as rob does, so the score matches
  // the goods handed out.
  score(season.robbed, robber.id, goldIn(lootFrom(gradeOf(caravan.level).reward, season)));
}

/** Decides a robbery between bots by their power, without a battle. */
export function simulateRobbery(robber: Player, caravan: Caravan, season: RoadSeason): void {
  const owner = robber.world.findPlayer(caravan.owner);
  // If the owner can't be found or the robber isn't stronger, nothing changes and the caravan
  // stays available.
  if (owner && isStronger(robber, owner)) takeFrom(caravan, robber, season);
}

/** Caravans that the player can rob now. Excludes the player's own and those that the player escorts. */
export function targetsOf({ id, world }: Player, seconds = world.seconds): Caravan[] {
  // The robbing functions don't repeat these conditions, so callers should pick caravans from this
  // list. A caravan that ends exactly at this moment is excluded, because unloadArrived already
  // counts it as arrived.
  return road(world).caravans.filter(
    caravan =>
      ![caravan.owner, caravan.guard].includes(id) &&
      !caravan.isRobbed &&
      caravan.end > seconds &&
      !isProtected(caravan, seconds),
  );
}
