/*
 * Drives the reward screens of both towers against one local game that the tests share. The setup
 * puts the player on floor 12 with 12 stars, so the first free rewards of either tower are within
 * reach and later ones are not. Each test opens a screen, taps its rows or buttons, and compares
 * page indexes with StepState.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RequestTaskTakeReward } from '#app/generated/requests';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { earnStars } from '#sandbox/tower/stars';
import { climbTower, passFloor } from '#sandbox/tower/tower';
import { openScreen, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlTower } from '..';
import { StepState } from './tower-track';

const firstPaidTask = 22_001;

let game: LocalGame;
let towers: CtrlTower;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['tower', 'recharge'] });
  await import('..');
  towers = DI.CtrlMgr.CtrlTower as CtrlTower;
  // The layer's openPass shows only a tip while isCanPay is false, so without this the paid tab
  // would stay closed.
  vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  game.payAtOnce();
  game.change(player => {
    player.role.level = 40;
    passFloor(player, climbTower, 12);
    // Four floors with three conditions each give the 12 stars that the last test reads.
    for (const floor of [1, 2, 3, 4]) earnStars(player, floor, [1, 2, 3]);
  });
  // The server sends the towers' records with its next answer.
  await DI.ModelMgr.ModelTower.CmdClimbTowerInfoReqMsg();
});

async function open(proxy: AnyProxy & { load(): void }): Promise<Component> {
  await openScreen(proxy);
  return proxy.ui!.com;
}

/**
 * The page index of 状态 is the StepState value itself, so it compares directly with the enum.
 */
const statesOf = (com: Component) => rowsOf(com).map(row => row.tmc('状态').selectedIndex);
const badgesOf = (com: Component) => ['红点左', '红点右'].map(name => com.tm('bar').tmc(name).selectedIndex);

it('free rewards are claimed once and then move to the end', async () => {
  const com = await open(towers.towerReward);
  const { ready, ahead } = StepState;
  expect([com.tm('lb_floor').text, statesOf(com).slice(0, 3)]).toEqual(['12', [ready, ready, ahead]]);
  // The right badge is on although nothing is bought yet, because the paid tab hasn't been looked
  // at.
  expect(badgesOf(com)).toEqual([1, 1]);
  await tap(rowsOf(com)[0].tm('btn_get'));
  // Row 0 now holds another reward: the first claim has moved its own step to the end.
  await tap(rowsOf(com)[0].tm('btn_get'));
  expect([game.rewards.length, statesOf(com)[0], badgesOf(com)]).toEqual([2, ahead, [0, 1]]);
  // The list is virtual, so its last step is read from the data, not from a row.
  expect(com.tm('list', List).getItemDatas<{ state: StepState }>().at(-1)!.state).toBe(StepState.taken);
});

it('the pass unlocks its rewards, including those of completed floors', async () => {
  const com = await open(towers.towerReward);
  await tap(com.tm('btn_tpye1'));
  // Opening the paid tab marks the pass as seen, which turns the right badge off while the steps
  // stay locked.
  expect([statesOf(com)[0], badgesOf(com)[1]]).toEqual([StepState.locked, 0]);
  // Sends the claim without using the screen, to show that a locked reward is refused there too.
  await DI.Net.send(new RequestTaskTakeReward({ taskRefId: firstPaidTask }));
  expect(game.tips).toEqual(['请先解锁战令']);

  const before = game.player.role.diamond;
  await tap(com.tm('btn_unlock'));
  const card = towers.towerCard.ui!.com;
  const [atOnce, all, reached] = ['list0', 'list1', 'list2'].map(name => card.tm(name, List).numItems);
  expect([atOnce, reached <= all, card.tm('btn_pay.title').text]).toEqual([3, true, '98元']);
  await tap(card.tm('btn_pay'));
  expect([towers.towerCard.isLoad, game.player.role.diamond - before]).toEqual([false, 980]);

  // The badge comes back for another reason than before: a paid step is now ready.
  expect([com.tmc('战令').selectedIndex, badgesOf(com)[1]]).toEqual([1, 1]);
  expect(statesOf(com).slice(0, 2)).toEqual([StepState.ready, StepState.ahead]);
  // Drops what was recorded so far, so that the length below counts this claim alone.
  game.rewards.length = 0;
  await tap(rowsOf(com)[0].tm('btn_get'));
  expect([game.rewards.length, badgesOf(com)[1]]).toEqual([1, 0]);
  expect(statesOf(com)[0]).toBe(StepState.ahead);
});

it('stars of the trial tower also give free rewards', async () => {
  const com = await open(towers.towerRewardS);
  expect([com.tm('lb_floor').text, statesOf(com).slice(0, 2)]).toEqual([
    '12',
    [StepState.ready, StepState.ahead],
  ]);
  await tap(rowsOf(com)[0].tm('btn_get'));
  expect([game.rewards.length, statesOf(com)[0]]).toEqual([1, StepState.ahead]);
});
