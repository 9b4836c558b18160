/*
 * Buys diamond packs in a local game at a fixed hour, and checks prices, countdown and balance
 * after each step. The second test goes on with the diamonds that the first one left.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestGiftCheapBuy } from '#app/generated/requests';
import { hour } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { openFunction } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  // 11:00 in Beijing.
  clock.now = Date.UTC(2027, 0, 7, 3);
  game = await LocalGame.enter({ features: ['activity/cheap-gifts'] });
  await import('..');
});

async function open() {
  await openFunction(eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO);
  const { com } = DI.CtrlMgr.CtrlActivity!.superGift4.ui!;
  const key = com.tm('btn_buy');
  // The price is a function because the label changes with each purchase.
  return { com, key, price: () => com.tm('btn_buy.lb_money').text };
}

it('sells the packs one after the other, and offers a free one at set hours', async () => {
  game.change(({ role }) => {
    role.diamond = 100;
  });
  const { com, key, price } = await open();
  // The next free pack comes at 12:00, an hour away. The pattern allows for a few seconds already
  // gone.
  expect([price(), com.tm('lb_time').text]).toEqual(['免费', expect.stringMatching(/^(01:00:00|00:59:5)/)]);
  await tap(key);
  // One of 7 packs is taken. The next costs half its original price, hence "5.0".
  expect([price(), com.tm('lb_buyTime').text, com.tm('lb_tips_imgfont').text]).toEqual([
    '30购买',
    '1/7',
    '5.0',
  ]);
  await tap(key);
  // The free pack brought 20 diamonds and the second one cost 30, which leaves 90.
  expect([price(), game.player.role.diamond]).toEqual(['60购买', 100 + 20 - 30]);

  // Reaching the end of the countdown must load the new offer without a tap.
  await clock.pass(hour);
  await screensSettled();
  expect([price(), com.tm('lb_time').text]).toEqual(['免费', expect.stringMatching(/^(06:00:00|05:59:5)/)]);
});

it("refuses a pack that the player can't pay for or that isn't on sale yet", async () => {
  const { com, key, price } = await open();
  // A price of 120 is more than the 90 diamonds left, so the tap must change nothing.
  await tap(com.tm('btn_type3'));
  expect(price()).toBe('120购买');
  const { diamond } = game.player.role;
  await tap(key);
  expect([price(), game.player.role.diamond]).toEqual(['120购买', diamond]);
  // Sends the request directly, because the screen offers no button for a pack that isn't on sale
  // yet.
  expect(await DI.Net.send(new RequestGiftCheapBuy({ type: 1, refId: 103 }))).toBeUndefined();
});
