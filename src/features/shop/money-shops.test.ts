/*
 * Plays both money shops against a local game by tapping their buttons and comparing texts, tips
 * and diamonds. The tests share one game and controller, so diamonds are compared with the amount
 * just before a purchase.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlShop } from './index';

let game: LocalGame;
let ctrl: CtrlShop;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['shop'] });
  // Imported after entering the game, as the module registers its controller on `DI` as soon as it
  // loads.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlShop as CtrlShop;
  game.payAtOnce();
});

it('a pack can be bought until its limit is reached', async () => {
  ctrl.showLayerPayShop();
  await screensSettled();
  const rows = () => rowsOf(ctrl.PayShop.ui!.com);
  // The pack is looked up by name each time, because its row changes place after the purchase.
  const pack = () => rows().find(row => row.tm('文本_名字').text === '新秀礼包')!;
  const shown = () => [pack().tm('按钮_购买').text, pack().tmc('折扣').selectedPage];
  expect(shown()).toEqual(['6元', '有']);
  const before = game.player.role.diamond;
  await tap(pack().tm('按钮_购买'));
  expect(game.player.role.diamond).toBe(before + 60);
  // The sold-out pack has moved to the end.
  ctrl.PayShop.ui!.com.tm('list', List).scrollToView(5);
  expect(shown()).toEqual(['售罄', '无']);
  // A tap on the sold-out pack must not pay out again.
  await tap(pack().tm('按钮_购买'));
  expect(game.player.role.diamond).toBe(before + 60);
});

it('the daily offers are sold singly or as a bundle', async () => {
  const open = async () => {
    ctrl.showLayerCheapGift();
    await screensSettled();
  };
  const key = (name: string) => ctrl.CheapGift.ui!.com.tm(name);
  const shown = () => [key('按钮_购买').text, key('按钮_打包').text];
  await open();
  expect(shown()).toEqual(['1元', '18元打包']);
  await tap(key('按钮_购买'));
  expect(shown()).toEqual(['已购买', '已不可打包']);
  await tap(key('按钮_打包'));
  expect(game.tips).toEqual(['单独购买后无法打包']);
  ctrl.CheapGift.unload();
  await screensSettled();

  // A day later the single purchase no longer counts, so the bundle is for sale again.
  clock.now += day;
  await open();
  const before = game.player.role.diamond;
  await tap(key('按钮_打包'));
  // Buying the bundle also marks its single offers as bought.
  expect(shown()).toEqual(['已购买', '已购买']);
  expect(game.player.role.diamond).toBe(before + 22 * 20);
});
