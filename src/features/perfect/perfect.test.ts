/*
 * Plays through the gift event in a local game where payments go through at once. The test opens
 * the screen, takes the free pack and buys the next one, and follows the buttons, the red dot and
 * the order of rows. It then moves the clock to the event's end and expects the screen to be
 * closed. Each step builds on the state that the previous one left.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { Pack } from '#app/widgets/offers/show-packs';
import { List } from '#platform/ui/list';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const game = await LocalGame.enter({ features: ['perfect'] });
game.payAtOnce();

it('selling out a gift pack unlocks the next; the screen closes when the event ends', async () => {
  await import('./index');
  game.change(({ world }) => openActivity(world, 'perfectGift'));
  await openFunction(eCARD_FUNCTION_TYPE.perfectGift);
  const { perfectGift } = DI.CtrlMgr.CtrlPerfect!;
  const gifts = () => rowsOf(perfectGift.ui!.com);
  const keys = () =>
    gifts()
      .slice(0, 4)
      .map(gift => `${gift.tm('btn_buy').text} ${gift.tm('btn_buy').enabled}`);
  const isLit = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDActPerfectGift]);

  expect([keys(), isLit()]).toEqual([['免费领取 true', '6元 true', '30元 false', '98元 false'], true]);
  await tap(gifts()[0].tm('btn_buy'));
  // The claimed pack has left the top of the list, so the fourth place now shows the pack for 68元.
  // The dot is gone because no free pack is left to claim.
  expect([keys(), isLit()]).toEqual([['6元 true', '30元 false', '98元 false', '68元 true'], false]);
  // A locked button ignores taps.
  await tap(gifts()[1].tm('btn_buy'));
  // One purchase sells out the pack for 6元, which unlocks the one for 30元.
  await tap(gifts()[0].tm('btn_buy'));
  expect(keys().slice(0, 2)).toEqual(['30元 true', '98元 false']);
  const order = perfectGift.ui!.com.tm('list', List).getItemDatas<Pack>();
  // Packs 1 and 2 are sold out and have moved to the end, while the others keep their order.
  expect(order.map(({ row }) => row.refId)).toEqual([3, 4, 5, 6, 7, 8, 1, 2]);

  // `endTime` counts seconds and the clock milliseconds.
  clock.now = DI.ModelMgr.ModelPerfect.endTime * 1000;
  await clock.pass(1200);
  await screensSettled();
  expect(perfectGift.isLoad).toBe(false);
});
