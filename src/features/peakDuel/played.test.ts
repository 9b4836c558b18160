/*
 * Plays one duel as a user would, from the banner in the hub to the result and back to the main
 * screen. beforeAll prepares a client and a player who is allowed to duel, with the contest hosted
 * on another server. The player isn't strengthened, so the test accepts a win or a defeat and
 * derives what it expects from the result screen that opened.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { hostAt } from '#sandbox/contests/groups';
import type { Player } from '#sandbox/core/player';
import { standingOf } from '#sandbox/peak-duel/duellists';
import { readText } from '#test/flows/in-page';
import { Client } from '#test/headless/client';

let client: Client;
let player: Player;

beforeAll(async () => {
  client = await Client.startInCity('peak-duel', 'people', 'rank', 'war');
  await Promise.all([import('./index'), import('#features/war/index')]);
  // The player with a connection is the one whom the client plays.
  player = client.world.allPlayers().find(({ connection }) => connection)!;
  player.role.level = 60;
  // Another server hosts the contest.
  hostAt(client.world, ServerGroupType.peakDuel, player.serverId === 2 ? 1 : 2);
  await client.pass(200);
});

it('a player enters from the hub, fights a duel and sees its result', async () => {
  void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load(5));
  const banners = [0, 1, 2, 3, 4, 5, 6].map(at => `WarMain.list#${at}`);
  const isDuel = (banner: string) => readText(`${banner}.lb_name`) === '巅峰对决';
  // Searches the banners by name, so the test doesn't depend on the duel's position in the list.
  await client.tap(await client.until(() => banners.find(isDuel), 'the banner of the duel'));
  await client.tap('PeakDuelMain.按钮_开始');
  await client.reads('秒后开战');
  await client.sees('SceneBattleNew');
  const { peakDuelWin, peakDuelFail } = DI.CtrlMgr.CtrlBattle;
  await client.until(() => peakDuelWin.ui?.isEnter || peakDuelFail.ui?.isEnter, 'the result');
  // Read while the result is open. Once it has closed, isLoad no longer tells a win from a defeat.
  const [fights, hasWon] = [standingOf(player).ofSeason.fights, peakDuelWin.isLoad];
  expect([fights, standingOf(player).points]).toEqual([{ 1: 1 }, hasWon ? 30 : 0]);
  // Nothing is tapped here: the result has to close by itself before the main screen can be read.
  await client.until(() => !peakDuelWin.isLoad && !peakDuelFail.isLoad, 'its end');
  await client.reads(hasWon ? '30/60' : '0/60');
});
