/*
 * Buys a pack on one tab and claims the reward for it on another, in the same window. The payment
 * has to come first, since it is what fills the first tier.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

/**
 * Indexes of the two tabs in the hub's `pages`, counted from 0.
 */
const [packs, tiers] = [3, 4];

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['duanwu', 'summon'] });
  await import('./index');
  game.payAtOnce();
  game.change(({ world }) => openActivity(world, 'dragonBoat'));
});

async function openPage(index: number) {
  const main = DI.CtrlMgr.CtrlDuanWu!.DuanWuMain;
  main.load(index);
  await screensSettled();
  await clock.until(() => main.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  return main.getRunningTab()!.ui!.com;
}

it('payments during the festival add up to rewards that can be claimed', async () => {
  const pack = rowsOf(await openPage(packs)).find(row => row.tm('btn_get').text === '6元')!;
  await tap(pack.tm('btn_get'));
  const page = await openPage(tiers);
  const states = () => rowsOf(page).map(row => row.tmc('type').selectedPage);
  // The 6元 pack is enough for the first tier, but not for the second.
  expect(states().slice(0, 2)).toEqual(['1', '0']);
  await tap(rowsOf(page)[0].tm('btn_get'));
  // Two rewards have been shown by now: the pack's goods and the tier's.
  expect([game.rewards.length, states().at(0)]).toEqual([2, '0']);
});
