import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { allGrown } from '#sandbox/handlers/hero-growth';
import { createHero } from '#sandbox/heroes';
import { xuZhouOf } from '#sandbox/xu-zhou/run';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlXuZhouBattle } from './index';

let game: LocalGame;
let valley: CtrlXuZhouBattle;

const uiOf = (proxy: AnyProxy): Component => proxy.ui!.com;
const map = () => uiOf(valley.XuZhouMain);
const run = () => xuZhouOf(game.player).run;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['xu-zhou-battle', 'shop', 'rank', 'bounty'] });
  void FW.UIPackageMgr.addUIPackageProxyAsync('提示');
  await clock.until(() => FW.UIPackageMgr.getUIPackage('提示'));
  await import('./index');
  valley = DI.CtrlMgr.CtrlXuZhouBattle!;
  game.change(player => {
    player.role.level = 50;
    for (const refId of [800202, 800203, 800205, 800305, 800502]) createHero(player, refId);
    for (const hero of player.records.CmdMonsterVO.all()) Object.assign(hero, { level: 160, star: 9 });
    allGrown(player);
  });
});

it('begins with five heroes', async () => {
  void DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.xuzhouzhizhan);
  await clock.until(() => valley.XuZhouFormation.ui?.isEnter);
  await tap(uiOf(valley.XuZhouFormation).tm('btn_one_formation'));
  await tap(uiOf(valley.XuZhouFormation).tm('btn_go'));
  await screensSettled();
  expect(game.tips).toEqual([]);
  expect(valley.XuZhouMain.isLoad).toBe(true);
  expect(run().heroes).toHaveLength(5);
  expect(map().tm('list_hero', List).numItems).toBe(5);
});
