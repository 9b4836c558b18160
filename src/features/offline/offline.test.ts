/*
 * Checks the window for offline activities and the mails that its recharge rewards arrive in. Both
 * tests use the same player and clock, and the second counts all matching mails received so far,
 * so its expected numbers only grow.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdMailType } from '#app/generated/enums';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['offline', 'mail'] });
  await import('./index');
});

it('the gift for a review is claimed once; the other pages show their rewards', async () => {
  await openFunction(eCARD_FUNCTION_TYPE.offline);
  const { com } = DI.CtrlMgr.CtrlOffline!.rechargeActivity.ui!;
  const key = com.tm('com_small_recharge.按钮_领取');
  const before = game.player.role.diamond;
  // The gift is worth 200 diamonds, and claiming it disables the button.
  await tap(key);
  expect([game.player.role.diamond, key.text, key.enabled]).toEqual([before + 200, '已领取', false]);

  const turnTo = (page: number) => tap(com.tm('list_page', List).children[page]);
  await turnTo(1);
  // Pages 0 and 1 share one component, so on page 1 the component stays and just its button goes.
  expect([key.visible, com.tm('com_small_recharge').visible]).toEqual([false, true]);
  await turnTo(3);
  const [tier] = rowsOf(com, 'com_list_recharge.list');
  expect(tier.tm('title').text).toBe('历史累计充值100元');
  // Returning to the first page must still show the gift as claimed.
  await turnTo(0);
  expect([key.visible, key.text]).toEqual([true, '已领取']);
});

it('recharge rewards are sent by mail and can be earned again each day', async () => {
  const charge = async (yuan: number) => {
    // The action counts tenths of a yuan, so 29 yuan are recorded as 290.
    game.change(player => countAction(player, 'rechargeRMB', yuan * 10));
    await DI.ModelMgr.ModelMail.cmdMailListReqMsg(CmdMailType.common);
    return mailsOf(game.player).filter(({ title }) => title.startsWith('线下活动')).length;
  };
  // The array is evaluated in order, so the day's sums are 29, 30 and 98 yuan: nothing, then the
  // mail for 30, then a second one.
  expect([await charge(29), await charge(1), await charge(68)]).toEqual([0, 1, 2]);
  clock.now += day;
  // Two more mails: 30 yuan were reached again on the new day, and the overall sum of 128 passes
  // the tier of 100 seen in the first test.
  expect(await charge(30)).toBe(4);
  // The player recharges just before midnight and returns the next day.
  game.change(player => countAction(player, 'rechargeRMB', 680));
  // Nothing is recharged on this day; the one new mail is for the 68 yuan added the day before.
  clock.now += day;
  expect(await charge(0)).toBe(5);
});
