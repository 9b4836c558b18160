/*
 * Stages a city war on load and lets prepareFront show it. The player gets strong heroes, two
 * armies and war goods, then the armies are marched by editing the season directly while the clock
 * moves on. The exported cities are one of the player's own, one he attacks and one full of
 * fighting armies. The order matters, since each step reads what the earlier ones left in the
 * season.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { toServerRecords } from '#app/game/start-up/server-record';
import { warGoods } from '#ref/shared/capture-city-goods';
import { placesFor } from '#sandbox/capture-city/land';
import { warAt } from '#sandbox/capture-city/war';
import { rulesOf } from '#sandbox/core/rules-of';
import { servers } from '#sandbox/core/servers';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const minute = 60_000;

/**
 * Read anew by the server on each call of now, so adding to it lets time pass.
 */
let now = Date.parse('2027-01-14T19:30:00+08:00');
const server = await InProcessServer.open({
  rules: await rulesOf('capture-city', 'people', 'rank', 'shop', 'recharge'),
  now: () => now,
});
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 78, vipLevel: 6, diamond: 128_600, nickname: '青衫客' });
const heroes = player.records.CmdMonsterVO.all();
for (const hero of heroes) {
  Object.assign(hero, { level: 150, star: 10, caste: 6 });
  updateHero(hero, player);
}
player.role.power = heroes.reduce((sum, { configInfo }) => sum + configInfo!.monsterPower, 0);
const { monsters } = player.records.CmdFormationVO.get(FormationType.main);
/**
 * Splits the main formation: its first three places form one army, the rest the other.
 */
const armies = [
  [FormationType.city1, monsters.slice(0, 3)],
  [FormationType.city2, monsters.slice(3)],
] as const;
for (const [teamRefId, team] of armies) {
  // Each place is copied, so the new armies don't share objects with the main formation.
  player.records.CmdFormationVO.put({ teamRefId, monsters: team.map(place => ({ ...place })) });
}
const { stones, tea, medicine, merit, points, passLevel } = warGoods;
/**
 * Amounts by item id. Object keys are strings, hence the Number call when they are handed out.
 */
const owned = { [stones]: 36, [tea]: 3, [medicine]: 2, [merit]: 3680, [points]: 90, [passLevel]: 4 };

client.ask('CmdCityInfoCSReqMsg');
for (const [refId, number] of Object.entries(owned)) player.gain({ refId: Number(refId), number });

/** Cities that the player's first army can reach. */
const { season } = warAt(world);
/**
 * The first army found for the player decides which cities are near and which camp counts as his;
 * without one, the module can't load.
 */
const [army] = season.teams.filter(team => team.player === player.id);
const near = placesFor(season, army);
const isOwn = (city: number) => season.cities[city].camp === army.camp;

/** A city of the player's camp that isn't under attack. */
export const ownCity = near.find(city => isOwn(city) && !season.cities[city].siege) ?? army.city;
/** A city that the player's first army attacks. */
export const hostileCity = near.find(city => !isOwn(city))!;

/**
 * Puts an army into a city at once, without a journey. A siege already there is kept; otherwise a
 * foreign city gets one by the army's camp, lasting 900 seconds: begun at 1000, it ends at 1900.
 * An own city gets none.
 */
function march(type: number, target: number): void {
  const team = season.teams.find(each => each.player === player.id && each.type === type)!;
  season.cities[target].siege ??= isOwn(target)
    ? undefined
    : { camp: team.camp, begins: world.seconds, ends: world.seconds + 900 };
  Object.assign(team, { city: target, rests: 0 });
}
march(FormationType.city1, hostileCity);
march(FormationType.city2, ownCity);
// Two minutes pass, with a heartbeat after each, so the clock ends at 19:32.
for (let turn = 0; turn < 2; turn++) {
  now += minute;
  client.ask('CmdHeartBeatReqMsg');
}

/** A city in which nearly all armies of two camps fight. */
export const crowdedCity = near.find(city => city !== hostileCity && !isOwn(city))!;
// The army goes there only to make sure that the city is under siege, because the lines below need
// an attacking camp. It returns to hostileCity at the end.
march(FormationType.city1, crowdedCity);
const { camp: defenders, siege } = season.cities[crowdedCity];
// Moves every army of the defending and attacking camps into the city, except the player's own
// two.
for (const team of season.teams.filter(({ player: id }) => id !== player.id)) {
  if (team.camp === defenders || team.camp === siege!.camp) {
    Object.assign(team, { city: crowdedCity, rests: 0 });
  }
}
march(FormationType.city1, hostileCity);

/** Logs the client in as a player on a Thursday evening. */
export function prepareFront(): void {
  server.activate();
  // Each entry is copied before its host is replaced, so the sandbox's list stays as it was.
  const known = servers.map(server => ({ ...server, host: '' }));
  const { ModelServer, ModelCaptureCity } = DI.ModelMgr;
  ModelServer.injectServerListData(toServerRecords(known, false));
  ModelServer.serverId = player.serverId;
  void ModelCaptureCity.requestCaptureCityInfo();
}
