/*
 * Checks the choice of the first day shown, then plays one whole round of the event on a local
 * game. The second test is a single story: each step relies on the purchases and clock changes
 * before it, so its order matters.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdRedPointType } from '#app/generated/enums';
import type { Pack } from '#app/widgets/offers/show-packs';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { setBadge } from '#sandbox/red-dot/badges';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { firstDay } from '../day-packs/first-day';

let game: LocalGame;

beforeAll(async () => {
  // The first day of a seven-day round.
  clock.now = Date.UTC(2027, 0, 6, 16);
  game = await LocalGame.enter({ features: ['activity/wushen'] });
  await import('..');
  game.payAtOnce();
});

// With packs left [0, 1, 1] on day 3, day 2 wins because it is the earliest unsold one. With [0,
// 0, 1] on day 2, the pack of day 3 is not open yet, so today is shown. Day 9 with nothing left is
// capped at the last pack, 3.
it.each([
  [[0, 0, 1], 3, 3],
  [[0, 1, 1], 3, 2],
  [[0, 0, 1], 2, 2],
  [[0, 0, 0], 9, 3],
])("shows the earliest pack that is left, or else today's: %j on day %i", (left, today, shown) => {
  expect(
    firstDay(
      left.map(left => ({ left }) as Pack),
      today,
    ),
  ).toBe(shown);
});

/**
 * A loaded screen is closed first, so each call builds a new one that picks its day from the
 * current clock.
 */
async function open(): Promise<Component> {
  const { activityWushen } = DI.CtrlMgr.CtrlActivity!;
  if (activityWushen.isLoad) activityWushen.unload();
  await screensSettled();
  return openScreen(activityWushen);
}

const days = (com: Component) => rowsOf(com, 'list_dayItem');
const chosen = (com: Component) => com.tm('text_day').text;
const pages = (com: Component) => [com.tmc('打包').selectedPage, com.tmc('实付').selectedPage];

it('sells a pack a day, and an extra one on the first and the last day', async () => {
  const isLit = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDWushen]);
  game.change(player => setBadge(player, CmdRedPointType.wushen, 1));
  expect(isLit()).toBe(true);
  const com = await open();
  // Opening the screen is enough to put out the badge.
  expect([isLit(), chosen(com), pages(com)]).toEqual([false, '1', ['无', '无']]);
  expect(com.tm('btn_buy').tm('text_amount').text).toBe('6元');

  await tap(days(com)[1]);
  await tap(com.tm('btn_buy'));
  expect(game.tips).toEqual(['尚未开启购买']);
  await tap(days(com)[0]);
  await tap(com.tm('btn_buy'));
  expect([days(com)[0].tmc('已购买').selectedPage, pages(com)]).toEqual(['是', ['有', '无']]);
  const bundle = com.tm('按钮_打包');
  expect(bundle.text).toBe('12元');
  await tap(bundle);
  expect([bundle.text, bundle.enabled]).toEqual(['已购买', false]);

  // Six days after day 1 is day 7. Day 1 is sold, so the earliest pack left is that of day 2.
  clock.now += 6 * day;
  const last = await open();
  expect(chosen(last)).toBe('2');
  await tap(days(last)[6]);
  expect(pages(last)).toEqual(['无', '有']);
  const { length } = game.player.records.CmdMonsterVO.all();
  await tap(last.tm('btn_buy'));
  expect(game.player.records.CmdMonsterVO.all()).toHaveLength(length + 1);
  expect(pages(last)).toEqual(['无', '无']);

  // One more day starts a new round, in which day 1 is unsold again.
  clock.now += day;
  const next = await open();
  expect([chosen(next), days(next)[0].tmc('已购买').selectedPage]).toEqual(['1', '否']);
});
