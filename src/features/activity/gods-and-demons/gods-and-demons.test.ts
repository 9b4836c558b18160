/*
 * Plays the event through against a local game: paying, claiming, then a later event whose gift is
 * left unclaimed. The steps share one player and one clock that only moves forward, so each builds
 * on the state before it. The index of the `isReceived` page tells the state: 0 before a payment,
 * 1 with a gift to claim, 2 after claiming.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { clock } from '#test/headless/clock';
import { openFunction } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const pay6 = { goodsId: 1001, linkId: '', extend: {} };

let game: LocalGame;

beforeAll(async () => {
  // The second day of the event.
  clock.now = Date.UTC(2027, 0, 5, 4);
  game = await LocalGame.enter({ features: ['activity/gods-and-demons'] });
  await import('..');
});

const charge = () => game.change(player => payOrder(player, placeOrder(player, pay6)));

async function open() {
  await openFunction(eCARD_FUNCTION_TYPE.shenmowushuang);
  const { com } = DI.CtrlMgr.CtrlActivity!.shenMoWuShuang.ui!;
  return { com, page: () => com.tmc('isReceived').selectedIndex };
}

it('gives its gift once after a payment, and mails an unclaimed one', async () => {
  const { com, page } = await open();
  expect([page(), com.tm('lbl_time').text]).toEqual([0, expect.stringMatching('剩余时间.*1天1')]);
  charge();
  // The payment makes the open screen load again, and the new page shows only when that is done.
  await screensSettled();
  expect([page(), com.tm('lbl_record').text]).toEqual([1, '60元宝']);
  const { diamond } = game.player.role;
  await tap(com.tm('btn_receive'));
  expect([page(), game.player.role.diamond]).toEqual([2, diamond + 888]);
  expect(await DI.ModelMgr.ModelAct.getGodDemonIsReceived()).toBe(true);

  DI.CtrlMgr.CtrlActivity!.shenMoWuShuang.unload();
  await screensSettled();
  clock.now += 28 * day;
  // After 28 days the page is back at 0: the earlier claim does not count for the new event.
  expect((await open()).page()).toBe(0);
  charge();
  // Lets the event pass with its gift unclaimed, then pays once more.
  clock.now += 3 * day;
  charge();
  // Asks twice but expects one letter below, so a repeated request must not mail the gift again.
  for (let request = 0; request < 2; request++) await DI.ModelMgr.ModelAct.getGodDemonIsReceived();
  const letters = mailsOf(game.player).filter(({ title }) => title.startsWith('神魔无双'));
  expect(letters).toHaveLength(1);
});
