/*
 * Plays both seven-day events through their real buttons against a local game. The tests share one
 * game and one clock, so they depend on their order: the first leaves rewards unclaimed, the
 * second runs the goals to their end, and the third uses the manoeuvre that appears after that.
 * `open` returns readers that look at the screen anew on each call, because taps redraw the lists.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { RequestDisplayCheck } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { SEVEN_DAY_GOAL, serverManeuver } = eCARD_FUNCTION_TYPE;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/seven-days', 'summon', 'mail'] });
  await import('..');
  // Replaced by a stub, so that tapping a chest that cannot be opened yet shows no preview.
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showRewardSee').mockReturnValue();
});

const proxyOf = (button: number) => {
  const { activitySevenDayGoal, sevenManeuver } = DI.CtrlMgr.CtrlActivity!;
  return button === SEVEN_DAY_GOAL ? activitySevenDayGoal : sevenManeuver;
};

/** Opens an event through its button. */
async function open(button: number) {
  await openFunction(button);
  const screen = proxyOf(button).ui!.com;
  // Read on each call, since choosing another day switches to another tab.
  const page = () => proxyOf(button).getRunningTab()!.ui!.com as Component;
  return {
    screen,
    dayKeys: () => rowsOf(screen, 'list_pageDay'),
    chosenDay: () =>
      rowsOf(screen, 'list_pageDay').find(key => key.tmc('select').selectedPage === 'yes')?.text,
    points: () => Number(screen.tm('text_nowPoint').text),
    /** Selects a list of the day: 0 to 2 are tasks, 3 the gifts. */
    async turnTo(list: number): Promise<Component[]> {
      await tap(rowsOf(page(), 'list_pageTab')[list]);
      // The rows are read after the tap, when the list shows the chosen tab's items.
      return rowsOf(page(), 'list_item');
    },
  };
}

const stateOf = (row: Component) => row.tmc('状态').selectedPage;

/** Fulfils tasks of the first days. */
function finishTasks(): void {
  // The counts of 100 and level 60 are set directly on the player, which spares the test from
  // playing the actions.
  game.change(player => {
    for (const action of ['CmdFastMainReqMsg', 'CmdMonsterLevelUpReqMsg', 'CmdSummonTenTimesReqMsg']) {
      countAction(player, action, 100);
    }
    player.role.level = 60;
  });
}

it('tasks and gifts give points, and points open chests', async () => {
  finishTasks();
  const { screen, dayKeys, chosenDay, points, turnTo } = await open(SEVEN_DAY_GOAL);
  expect([chosenDay(), points()]).toEqual(['第1天', 0]);
  // On the first day the second button is locked, so the selection stays on day 1 and a tip
  // appears. The chest tapped next adds no tip.
  await tap(dayKeys()[1]);
  await tap(screen.tm('com_box1'));
  expect([chosenDay(), game.tips]).toEqual(['第1天', ['未开放']]);

  // Leaves exactly 200 diamonds, enough for two of the three gifts.
  game.change(player => player.pay({ refId: Currency.diamonds, number: player.role.diamond - 200 }));
  for (const gift of await turnTo(3)) await tap(gift.tm('btn_buy'));
  expect((await turnTo(3)).map(stateOf)).toEqual(['已领取', '已领取', '可领取']);
  // The two gifts cost 180 together, so 20 diamonds remain, and they give 10 points each. The
  // third gift stays available.
  expect([game.player.role.diamond, points()]).toEqual([20, 20]);

  for (const list of [0, 1, 2]) {
    const before = points();
    const [first] = await turnTo(list);
    expect(stateOf(first)).toBe('可领取');
    await tap(first.tm('btn_get'));
    // Each claimed task adds 10 points, so the three lists take the total from 20 to 50.
    expect(points()).toBe(before + 10);
  }
});

it('opens on the first day with something to claim, and mails unclaimed rewards at the end', async () => {
  // Three days later day 4 is the current one, yet the screen opens on day 1, which still has
  // something to claim.
  clock.now += 3 * day;
  finishTasks();
  const { screen, dayKeys, chosenDay, turnTo } = await open(SEVEN_DAY_GOAL);
  expect(chosenDay()).toBe('第1天');
  // Positions 1 to 3 are days 2 to 4. Day 1 is left out on purpose, so that unclaimed rewards
  // remain for the mail.
  for (const at of [1, 2, 3]) {
    await tap(dayKeys()[at]);
    for (const list of [0, 1, 2]) {
      // Claims the first row until it is no longer claimable. The list is read again each time,
      // because a claim changes its rows.
      while (stateOf((await turnTo(list))[0]) === '可领取') await tap((await turnTo(list))[0].tm('btn_get'));
    }
  }
  // Key 0 belongs to the chests, as the days use 1 to 7. Its number drops from 2 to 1 when one
  // chest is opened.
  const chests = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDSevenDayGoalAll)?.getRDSubByKey(0);
  expect(chests?.getNumber()).toBe(2);
  await tap(screen.tm('com_box1'));
  expect([screen.tm('com_box1').tmc('状态').selectedPage, chests?.getNumber()]).toEqual(['打开', 1]);

  // Together with the three days above this makes eight, which is past the end of the seven-day
  // event.
  clock.now += 5 * day;
  await clock.pass(1000);
  await screensSettled();
  expect(proxyOf(SEVEN_DAY_GOAL).isLoad).toBe(false);
  // The button of an ended event must not bring the screen back.
  await openFunction(SEVEN_DAY_GOAL);
  expect(proxyOf(SEVEN_DAY_GOAL).isLoad).toBe(false);
  // The button on the bar sends this request.
  await DI.Net.send(new RequestDisplayCheck({ actFunctionOpenRefId: SEVEN_DAY_GOAL }));
  expect([SEVEN_DAY_GOAL, serverManeuver].map(button => !!shownRecord(button))).toEqual([false, true]);
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('七日目标：未领奖励');
});

it('the manoeuvre counts progress of its own', async () => {
  const { screen, chosenDay, turnTo } = await open(serverManeuver);
  expect([chosenDay(), screen.tm('name').text]).toEqual(['第1天', '七日演武']);
  const [heroes] = await turnTo(1);
  // Still 0, although the earlier tests counted actions for the goals.
  expect(heroes.tm('text_progress').text).toBe('0/20');
});
