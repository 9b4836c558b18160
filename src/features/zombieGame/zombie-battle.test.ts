/*
 * Runs the battle's rules against the loaded tables, without a player and mostly without a window.
 * Each test gets a fresh battle for stage 1 on a shared bridge component. The tests feed in buffs,
 * items and elapsed time directly, then compare damage, claimed rows and the objects created. The
 * last one opens the real game window to check which stage it starts.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';
import { screensSettled } from '#test/headless/screens';
import { BattleDataZombieGame, ZombieGameStateEnum } from './zombie-battle';

const [stronger, luckier, twice, shield, secondForm] = [103, 104, 105, 106, 102];
const bridge = new Component();
let battle: BattleDataZombieGame;

beforeAll(async () => {
  createServices();
  await DI.Ref.preload(
    'zombieGameConfigRef',
    'zombieGameStageRef',
    'zombieGameMonsterRef',
    'zombieGameBuffRef',
    'zombieGameItemRef',
  );
  const packages = ['突出尸围', '突出尸围_特效', '小游戏_抵御丧尸'];
  let loaded = 0;
  // The loads run side by side, and the counter tells `clock.until` when the last has finished.
  for (const name of packages) void FW.UIPackageMgr.loadByPkgNameAsync(name).then(() => loaded++);
  await clock.until(() => loaded === packages.length);
});
beforeEach(() => {
  // Before the first test there is no battle yet, hence the optional call.
  battle?.destroy();
  bridge.setSize(720, 1280);
  battle = new BattleDataZombieGame(bridge, 1);
});

// `luck` replaces the random number: 0.1 gives a draw of 100, which is a critical hit with the
// buff, and 0.9 gives 900, which is not. The last case draws 0 and still must not be critical,
// because the buff is missing.
it.each([
  { buffs: [], dmg: 100, urls: 1 },
  { buffs: [stronger], item: 1, dmg: 150 + 210, urls: 2 },
  { buffs: [stronger, twice], item: 1, dmg: 300 + 210, urls: 3 },
  { buffs: [stronger, twice, luckier], item: 1, luck: 0.1, dmg: 500 + 210, crit: true, urls: 3 },
  { buffs: [stronger, twice, luckier], item: 1, luck: 0.9, dmg: 300 + 210, urls: 3 },
  { buffs: [], luck: 0, dmg: 100, urls: 1 },
])('damage and number of shots with %o', ({ buffs, item, luck = 0.5, dmg, crit = false, urls }) => {
  vi.spyOn(Math, 'random').mockReturnValue(luck);
  for (const buff of buffs) battle.getNewBuff(buff);
  if (item) battle.getNewItem(item);
  const { atk, tlUrl, ...shot } = battle.getbulletData();
  expect([atk, shot.crit, tlUrl.length]).toEqual([dmg, crit, urls]);
});

it('only one item or gate per row can be collected, not counting gates whose buff is active', () => {
  battle.getNewItem(3, 1);
  battle.getNewItem(1, 1);
  expect([battle.getBulletSpeed(), battle.checkCanGetObj(1)]).toEqual([200, false]);
  // The shield claims row 2 when first taken. Taken again in row 3 it is restored but claims
  // nothing, so the second form can still be had from row 3.
  battle.getNewBuff(shield, 2);
  battle.hasShield = false;
  battle.getNewBuff(shield, 3);
  expect([battle.hasShield, battle.checkCanGetObj(3)]).toEqual([true, true]);
  battle.getNewBuff(secondForm, 3);
  expect([battle.aniType, battle.checkCanGetObj(3)]).toEqual([2, false]);
});

it('rows appear over time until the last one, except while paused', () => {
  const rows = DI.Ref.RefMgrzombieGameStageRef.getTlRef('stage', 1);
  const all = rows.flatMap(({ left, right }) => [left, right]).filter(record => record);
  battle.update(16);
  const first = battle.tlObj.length;
  battle.state = ZombieGameStateEnum.pause;
  battle.update(60_000);
  expect(battle.tlObj.length).toBe(first);
  battle.state = ZombieGameStateEnum.start;
  // More steps than rows, so that the battle also gets to look for a row after the last one and
  // stops there.
  for (let row = 0; row < rows.length + 5; row++) battle.update(2000);
  // One more for the end of the bridge, behind the boss.
  expect(battle.tlObj.length).toBe(all.length + 1);
  expect(battle.isGuarded).toBe(true);
});

it('app-store reviewers get fewer stages, and start again after the last one', async () => {
  vi.spyOn(DI.ModelMgr.ModelPublicData, 'isWeixinEenterTiShen').mockReturnValue(true);
  EngineMain.saveLocalStorage('LayerZombieGame', '3');
  UIExtendMgr.initUIExtend();
  // Importing registers the controller that the next line reads.
  await import('./index');
  const { main } = DI.CtrlMgr.CtrlZombieGame!;
  main.load();
  await screensSettled();
  // `battle` is protected, so it is read by reflection. The saved stage 3 has no row in the table
  // used here.
  expect(Reflect.get(main.ui!, 'battle').stage).toBe(1);
});
