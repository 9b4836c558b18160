/*
 * Builds an evening on the silk road on an in-process server while the module loads. The player
 * gets strong heroes, friends and caravans, robs others and is robbed in turn, and then the route
 * is filled up with other players' caravans. `prepareRoad` logs the client in and loads this state
 * into its models. `caravanOfOther` picks a caravan from the same route for examples that need
 * one.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { toServerRecords } from '#app/game/start-up/server-record';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { rulesOf } from '#sandbox/core/rules-of';
import { servers } from '#sandbox/core/servers';
import { updateHero } from '#sandbox/hero/heroes';
import { befriend } from '#sandbox/people/friends';
import { rob, sendCaravan, targetsOf } from '#sandbox/silk-road/caravans';
import { road } from '#sandbox/silk-road/road';
import { silk } from '#sandbox/silk-road/season';
import { leastCrowdedTrack } from '#sandbox/silk-road/tracks';
import { traderOf } from '#sandbox/silk-road/traders';
import { InProcessServer } from '#test/net/in-process-server';

const minute = 60_000;
/** Shortly after the golden camel has appeared. */
const evening = Date.parse('2027-01-15T20:20:00+08:00');
const crowd = 60;

/**
 * Starts 80 minutes early, because the loop below moves on four times by 20 minutes and so ends
 * exactly at `evening`.
 */
let now = evening - 80 * minute;
const rules = await rulesOf('silk-road', 'people', 'friend', 'rank', 'vip');
const server = await InProcessServer.open({ rules, now: () => now });
await DI.SDKMgr.createSDK('OstraSDK');
DI.SDKMgr.getSDK().isCanPay = () => true;
const { client } = server;
const { player } = client;
const { world } = player;
Object.assign(player.role, { level: 68, vipLevel: 6, diamond: 128_600, nickname: '青衫客' });
// Each hero is updated after its new level is set, and the power is summed after that, so that it
// counts the updated heroes.
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 140, star: 9, caste: 6 });
  updateHero(hero, player);
}
player.role.power = player.records.CmdMonsterVO.all().reduce(
  (sum, { configInfo }) => sum + configInfo!.monsterPower,
  0,
);
const { monsters } = player.records.CmdFormationVO.get(FormationType.main);
// Gives the silk road the same heroes as the main formation.
player.records.CmdFormationVO.put({ teamRefId: FormationType.silk, monsters });

/**
 * These players serve as friends, as robbers and as owners of the added caravans.
 */
const others = eligiblePlayers(world, eCARD_FUNCTION_TYPE.silkroad).filter(other => other !== player);
// Weak players come first, since strong ones can't be asked for help.
const neighbours = others.filter(({ serverId }) => serverId === player.serverId).toReversed();
for (const friend of neighbours) befriend(player, friend);

client.ask('CmdHeartBeatReqMsg');
// The trader's level falls from 6 to 3 over the four rounds. Only the first two send a caravan, so
// these have been under way for 60 and 40 minutes when the evening is reached.
for (let at = 0; at < 4; at++) {
  now += 20 * minute;
  traderOf(player).level = 6 - at;
  if (at < 2) client.ask('CmdSilkCamelWalkCSReqMsg');
}
const { season } = silk.at(world);
for (const target of targetsOf(player).slice(0, 2)) rob(player, target, season);
/**
 * The first caravan of the player, who sent it in the loop above, so there is one to find.
 */
const own = road(world).caravans.find(({ owner }) => owner === player.id)!;
rob(others[3], own, season);
client.ask('CmdSilkBossChallengeCSReqMsg');
client.ask('CmdSilkWorshipDonateReqMsg', { type: 1, refId: 3 });

/** Fills the route of the player's caravan with others. */
function gather(): void {
  const { caravans } = road(world);
  const there = caravans.filter(({ scene }) => scene === 1);
  // Starts at the number already there, so the route is only topped up to 60 and stays as it is if
  // it has that many.
  for (let at = there.length; at < crowd; at++) {
    // Owners repeat once the list is used up. The second argument runs through 1 to 6: for `at` 10
    // it is 1 + 50 % 6 = 3, and six caravans in a row get six different values.
    const caravan = sendCaravan(others[at % others.length], 1 + ((at * 5) % 6));
    // Multiples of 0.618 without their whole part spread evenly over the route. For `at` 10 that
    // is 0.18, so 18 percent of the journey has passed.
    const passed = Math.floor(((at * 0.618) % 1) * (caravan.end - caravan.start));
    // Moves start and end back by the same time, which keeps the journey's length.
    const journey = { start: caravan.start - passed, end: caravan.end - passed };
    Object.assign(caravan, {
      ...journey,
      scene: 1,
      line: leastCrowdedTrack(there, journey),
      isRobbed: at % 7 === 3,
    });
    // Added only after its track was chosen, so that the next caravan takes this one into account.
    there.push(caravan);
  }
  // Puts the player's own caravan on the scene that was just filled and that is requested below.
  own.scene = 1;
}
gather();

/** Logs the client in as the prepared player, on a Friday evening. */
export function prepareRoad(): void {
  server.activate();
  const known = servers.map(server => ({ ...server, host: '' }));
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords(known, false));
  DI.ModelMgr.ModelServer.serverId = player.serverId;
  const { ModelSilk } = DI.ModelMgr;
  // Both answers are requested at each preparation, after the login, so they show the server's
  // present state.
  ModelSilk.myInfo = client.ask('CmdSilkInfoReqMsg').info;
  ModelSilk.silkInfo = client.ask('CmdSilkInfoCSReqMsg', { scene: 1 });
}

/** Returns another player's caravan, one that has been robbed or one that hasn't. */
export function caravanOfOther(isRobbed: boolean) {
  const { camel } = client.ask('CmdSilkInfoCSReqMsg', { scene: 1 });
  // Status 2 stands for a robbed caravan. Comparing with `isRobbed` lets one condition serve both
  // cases: with `false` it accepts any other status.
  return camel.find(({ playerId, status }) => playerId !== player.id && (status === 2) === isRobbed)!;
}
