/*
 * Plays the real arena screen without a display and checks its rules: walking in, touch damage,
 * drops, death and the end of a stage. Before each test the last stage is closed, the screen is
 * loaded again, and the waves are switched off. The tests share `battle` and `hero`, which are set
 * anew each time. They place monsters with `send`, let the clock run, and then read positions,
 * health and lists.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { UIMgr } from '#framework/ui/ui-mgr';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';
import { tapAt } from '#test/headless/display';
import { screensSettled } from '#test/headless/screens';
import { BattleDataDefendZombie, DefendZombieStateEnum } from './defend-battle';
import { DefendZombieMonster } from './monster';
import type { DefendZombiePlayer } from './player';

const [common, boss] = [1, 9];

let battle: BattleDataDefendZombie;
let hero: DefendZombiePlayer;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  createServices();
  UIExtendMgr.initUIExtend();
  await import('./index');
});

/** Opens the arena without waves: only monsters that a test sends appear. */
beforeEach(async () => {
  const { main } = DI.CtrlMgr.CtrlDefendZombie!;
  DI.CtrlMgr.CtrlDefendZombie!.closeBattle();
  await screensSettled();
  main.load();
  await screensSettled();
  battle = BattleDataDefendZombie.instance;
  // An own property hides the class method on this one battle. A test that needs the waves deletes
  // it again.
  battle.update = () => {};
  // Each destroyed monster makes the battle replace `tlMonster` by a filtered copy, so this loop
  // goes on undisturbed over the old array.
  for (const monster of battle.tlMonster) monster.destroy();
  tapAt(360, 700);
  hero = battle.player!;
  await clock.pass(100);
});

function send(id: number, { hp = 1e6, rewardId = 0, side = 1, x = 0, y = 600 } = {}): DefendZombieMonster {
  const monster = new DefendZombieMonster(hero.com.parent!, { id, hp, rewardId }, side);
  // With `x` 0 the monster keeps the random place at its side that the constructor chose.
  if (x) monster.com.setPosition(x, y);
  battle.tlMonster.push(monster);
  return monster;
}

const health = () => Reflect.get(hero, '_curHp') as number;

it('a monster walks in, can be hurt only inside, and stops next to the hero', async () => {
  const { com } = send(common);
  const { y } = com;
  await clock.pass(1500, 16);
  // After 1.5 seconds the monster is still left of the margin of 90, where only `x` changes.
  expect([com.x < 90, com.y, battle.tlMonster[0].canHurt]).toEqual([true, y, false]);
  await clock.pass(12_000, 16);
  expect(battle.tlMonster[0].canHurt).toBe(true);
  for (const axis of ['x', 'y'] as const) {
    expect(Math.abs(com[axis] - hero.com[axis])).toBeLessThanOrEqual(41);
  }
});

it('several monsters that touch the hero deal the damage of one, until he has recovered', async () => {
  const { x, y } = hero.com;
  for (let count = 0; count < 3; count++) send(common, { x, y });
  await clock.pass(400, 16);
  // Three monsters touch him, but only one attack of 80 counts, not 240.
  expect(health()).toBe(1000 - 80);
  await clock.pass(600, 16);
  expect(health()).toBe(1000 - 160);
});

it('the hero survives with 0 health, and dies below that', async () => {
  const fail = vi.spyOn(battle, 'showResultFail');
  hero.heal(-1000);
  expect([health(), fail.mock.calls.length]).toEqual([0, 0]);
  hero.heal(-1);
  expect([fail.mock.calls.length, battle.state]).toEqual([1, DefendZombieStateEnum.end]);
});

it('a dead monster drops its item, and the hero collects it by walking over it', async () => {
  const monster = send(common, { hp: 1, rewardId: 1, x: hero.com.x + 150, y: hero.com.y });
  monster.onHit(200);
  expect([monster.die, battle.tlDropItem.length, battle.getbulletData().number]).toEqual([true, 1, 1]);
  for (let frame = 0; frame < 60; frame++) hero.playMove(0, 16);
  await clock.pass(50, 16);
  expect([battle.tlDropItem.length, battle.getbulletData().number]).toEqual([0, 2]);
});

it('the boss comes even to a crowded field, as only its death ends the stage', () => {
  // Brings back the method of the class, which `beforeEach` has hidden.
  Reflect.deleteProperty(battle, 'update');
  // 400 entries are above the limit of 300, so the waves add nothing and the last entry must be
  // the boss.
  battle.tlMonster = Array(400).fill(send(common));
  battle.update(100_000);
  expect(battle.tlMonster.at(-1)?.com.tmc('boss').selectedPage).toBe('是');
});

it('the death of the boss wins the stage, but not when the field is cleared', async () => {
  const ended = vi.fn();
  battle.onEnd = ended;
  send(boss, { hp: 10, x: 300 }).onHit(200);
  expect(ended.mock.calls).toEqual([[true]]);
  // Closing the field destroys this second boss too, which reports a win again. The stage is over
  // by then, so `onEnd` must not be called twice.
  send(boss);
  DI.CtrlMgr.CtrlDefendZombie!.closeBattle();
  await screensSettled();
  expect(ended).toHaveBeenCalledOnce();
  expect(UIMgr.instance.getAllRunning()).toEqual([]);
});
