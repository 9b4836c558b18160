/*
 * Runs the ranking screens against a local game: a recharge is counted for the player, the hub is
 * opened, and the texts on both tabs are checked.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { openFunction, rowsOf } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['recharge-rank', 'rank'] });
  await import('./index');
});

async function open() {
  await openFunction(eCARD_FUNCTION_TYPE.RECHARGE_RANK);
  const { ui } = DI.CtrlMgr.CtrlRechargeRank!.RechargeRankMain;
  // `page` is a function because the running tab changes when a key is tapped, while the hub stays
  // the same.
  return { hub: ui!.com, page: () => ui!.runingTab!.com };
}

it('gives the best vacant rank that the recharge is enough for, and its reward at midnight', async () => {
  // A score of 1500 is 150 yuan. Place 2 asks for 198 yuan, so the player gets place 3 although
  // place 2 stays vacant.
  game.change(player => countAction(player, 'recharge', 1500));
  const { hub, page } = await open();
  const looks = rowsOf(page()).map(row => [row.tmc('排名').selectedIndex, row.tm('text_rank').text]);
  // Rows count from 0, so the slice holds the third and fourth tiers; the third covers place 3
  // alone.
  expect(looks.slice(2, 4)).toEqual([
    [2, '[3-3]'],
    [3, '[4-10]'],
  ]);
  expect(page().tm('com_my_rank').tmc('排名').selectedIndex).toBe(2);

  await tap(hub.tm('com_tab.com_2'));
  const [, second, third] = rowsOf(page());
  expect([second.tmc('空').selectedPage, second.tm('lb_tip').text]).toEqual([
    '是',
    '上榜需要本日充值198元以上',
  ]);
  expect([third.tmc('空').selectedPage, third.tm('lb_charge').text]).toEqual(['否', '150']);
  expect([page().tm('lb_name_2').text, page().tm('lb_name_3').text]).toEqual(['', game.player.role.nickname]);

  // The new day brings the reward mail and clears the ranking, so the open page shows the player
  // as unranked again.
  await game.nextDay();
  expect(mailsOf(game.player).map(({ title }) => title)).toEqual(['全民冲榜：排名奖励']);
  expect(page().tm('com_my_rank.text_rank').text).toBe('未上榜');
});

it('leaves a player with a small recharge unranked, but shows the amount', async () => {
  game.change(player => countAction(player, 'recharge', 60));
  const { page } = await open();
  const own = page().tm('com_my_rank');
  expect([own.tm('text_rank').text, own.tm('lb_charge').text]).toEqual(['未上榜', '6']);
});
