/*
 * Plays a whole conquest through the interface against a simulated world. The setup starts a
 * client, raises its player's level and lets another server host the war. The test then walks from
 * the hub to the map, saves an army, attacks a city and checks the log after it falls. It changes
 * the world directly where waiting or other armies would make the outcome uncertain.
 */
import { beforeAll, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { ServerGroupType } from '#app/enum/server-group';
import { root } from '#platform/ui/ui-root';
import { placesFor } from '#sandbox/capture-city/land';
import { warAt } from '#sandbox/capture-city/war';
import { hostAt } from '#sandbox/contests/groups';
import type { Player } from '#sandbox/core/player';
import { findObject, readText } from '#test/flows/in-page';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { middleOf } from '#test/headless/display';

let client: Client;
let player: Player;

beforeAll(async () => {
  client = await Client.startInCity('capture-city', 'people', 'rank', 'war');
  await Promise.all([import('./index'), import('#features/war/index')]);
  // The world can hold several players. The one with a connection is the one the client plays.
  player = client.world.allPlayers().find(({ connection }) => connection)!;
  player.role.level = 60;
  // Another server hosts the war.
  hostAt(client.world, ServerGroupType.city, player.serverId === 2 ? 1 : 2);
  await client.pass(200);
});

/** Drags the map until a city is close enough to the middle of the display. */
async function bringIntoSight(city: string): Promise<void> {
  const tile = await client.until(() => findObject(city), 'the city on the map');
  // Twenty drags are the limit. After that the function returns without an error, and the next tap
  // has to reveal the failure.
  for (let drags = 0; drags < 20; drags++) {
    const { x, y } = middleOf(tile);
    // Each drag is limited to 300 per axis. A tile at x 900 is 540 too far right, so it is dragged
    // by -300 and the rest is left to the next round.
    const [dx, dy] = [360 - x, 600 - y].map(way => Math.max(Math.min(way, 300), -300));
    if (Math.hypot(dx, dy) < 150) return;
    root.pointerDown(0, 360, 600);
    for (const share of [0.2, 0.6, 1]) root.pointerMove(0, 360 + dx * share, 600 + dy * share);
    root.pointerUp(0, 360 + dx, 600 + dy);
    await client.pass(400);
  }
}

it('a player gets from the hub to the map, and conquers a city there', async () => {
  void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load(9));
  // The place of the war in the list isn't fixed here, so nine rows are searched for its name.
  const banners = [0, 1, 2, 3, 4, 5, 6, 7, 8].map(at => `WarMain.list#${at}`);
  const isWar = (banner: string) => readText(`${banner}.lb_name`)?.startsWith('攻城');
  await client.tap(await client.until(() => banners.find(isWar), 'the banner of the war'));
  await client.reads('攻城战结束');
  await client.tap('CaptureCityMain.com_group1');
  await client.tap('HeroFormation.btn_auto');
  await client.tap('HeroFormation.btn_save');
  await client.tap('HeroFormation.btn_back');

  // Removes all other armies, and all sieges.
  const { season } = warAt(client.world);
  season.teams = season.teams.filter(team => team.player === player.id);
  for (const city of Object.values(season.cities)) delete city.siege;
  // The world was changed behind the client's back, so the client has to fetch the new state
  // before it is used.
  await DI.ModelMgr.ModelCaptureCity.requestCaptureCityInfo();
  const army = season.teams.find(({ type }) => type === FormationType.city1)!;
  // Picks a city that the army can be placed in and that another camp still holds.
  const target = placesFor(season, army).find(city => season.cities[city].camp !== army.camp)!;
  // Cities are numbered from 1 and the children of the map from 0, so city 5 is child 4.
  const city = `CaptureCityMain.root#${target - 1}.img_city`;
  await bringIntoSight(city);
  await client.tap(city);
  await client.tap('CaptureCityOtherCity.btn_attack');
  await client.tap('CaptureCityAttack.list#0.btn_attack');
  await client.tap(city);
  await client.reads(player.role.nickname);
  await client.tap('CaptureCityBattle.btn_close');

  // Moves the clock three minutes ahead, so that the siege can end without a real wait.
  clock.now += 180_000;
  await client.until(() => season.cities[target].camp === army.camp, 'the fall of the city');
  await client.tap('CaptureCityMain.btn_log');
  await client.reads('我军攻下');
  await client.tap('CaptureCityMain.btn_closeLog');
  await client.tap('CaptureCityMain.btn_close');
  await client.sees('WarMain.list');
});
