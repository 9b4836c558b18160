/*
 * Plays two beast events through their real screens against a `LocalGame`. The shared cases run
 * once for each event, from a table of what differs between them. One `game` lives through the
 * whole file, so items, drawn treasures and used refills carry over, and some cases depend on the
 * ones before them. Each case opens the main screen through its jump target and then taps like a
 * player. The cases at the end move the clock past the end of the event.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';

const [jade, compass] = [202600, 202601];

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['god-beast', 'qilin-appear', 'loot'] });
  await Promise.all([import('#features/godBeast/index'), import('#features/qilinAppear/index')]);
  game.change(player => {
    openActivity(player.world, 'kylin');
    openActivity(player.world, 'qilinAppear');
    // Granted once and not per case, so the cases of both events live on the same stock.
    player.gain([
      { refId: jade, number: 110 },
      { refId: compass, number: 60 },
    ]);
  });
  game.payAtOnce();
});

/**
 * The screen that was opened last. The result changes with each panel that opens or closes, so
 * cases keep it in a variable when they need to check a panel after it has closed.
 */
const top = () => UIMgr.instance.getAllRunning().at(-1)!;

// `at` holds the position of each page's button, which differs between the events: packs are at 2
// in one and at 4 in the other.
describe.each([
  {
    event: 'godbeast',
    illusion: 1_100_106,
    list: 'page_list',
    at: { spirit: 0, hunt: 1, packs: 2, array: 4 },
    wishes: { first: '请选择心仪的道具', again: undefined },
    requests: {
      spirit: 'CmdActivityKyLinZhenLingInfoReqMsg',
      cave: 'CmdActivityKyLinTanBaoInfoReqMsg',
    },
  },
  {
    event: 'lieyanqilin',
    illusion: 1_100_107,
    list: 'list',
    at: { spirit: 0, hunt: 1, packs: 4, array: 3 },
    wishes: { first: '请选择心仪的道具', again: '已选择心仪奖励，如需更改请重置奖励' },
    requests: { spirit: 'CmdKyLinZhenLingInfoReqMsg', cave: 'CmdKyLinTanBaoInfoReqMsg' },
  },
] as const)('$event', ({ event, illusion, list, at, wishes, requests }) => {
  let main: Component;

  beforeEach(async () => {
    await jumpTarget(eCARD_FUNCTION_TYPE[event])!({ id: 0, parameter: undefined });
    await screensSettled();
    // Kept in a variable because a panel opened later takes its place as `top()`.
    main = top().ui!.com;
    // Emptied so that each case can count its own rewards from zero.
    game.rewards.length = 0;
  });

  // Taps the page's button on the main screen and returns the component of the tab that is then
  // running.
  async function turnTo(page: keyof typeof at): Promise<Component> {
    await tap(rowsOf(main, list)[at[page]]);
    return top().ui!.runingTab!.com;
  }

  it('activating the spirit costs jade and unlocks boxes', async () => {
    const page = await turnTo('spirit');
    // Five paid steps bring the count to 5, by which the first box is unlocked but not yet
    // claimed.
    for (let step = 0; step < 5; step++) await tap(page.tm('btn_active'));
    expect([page.tm('lb_count').text, page.tm('com_box_0').tmc('hasRed').selectedIndex]).toEqual(['5', 1]);
    // The second tap comes before the boxes' new state.
    const answer = holdAnswer(requests.spirit);
    for (const _ of [1, 2]) await tap(page.tm('com_box_0'));
    await answer();
    expect(page.tm('com_box_0').tmc('isOpen').selectedIndex).toBe(1);
    // Six rewards are five steps and one box, so the second tap claimed nothing, and the empty
    // tips show that it caused no complaint either.
    expect([game.rewards.length, game.tips]).toEqual([6, []]);
    await tap(page.tm('btn_add'));
    expect(top().ui!.runingTab!.className).toMatch(/Hunt/);
  });

  it("the preview replays a battle with the beast's illusion", async () => {
    const page = await turnTo('spirit');
    const { name } = DI.Ref.RefMgrmagicCubeIllusionRef.getRef('refId', illusion)!;
    expect(page.tm('img_title.title').text).toBe(name);
    await tap(page.tm('btn_review'));
    const { report, justWatch } = game.battles.at(-1)!;
    expect([report.leftBattleInfo.magicCube?.magicCubeIllusionRefId, justWatch]).toEqual([illusion, true]);
  });

  it('drawn treasures leave the list, including the wished one', async () => {
    const page = await turnTo('hunt');
    await tap(page.tm('btn_refreshReward'));
    const picker = top();
    // Nothing is chosen yet: this must bring a tip and leave the picker open for the taps that
    // follow.
    await tap(picker.ui!.com.tm('btn_sure'));
    expect(game.tips).toEqual([wishes.first]);
    await tap(rowsOf(picker.ui!.com)[0]);
    await tap(picker.ui!.com.tm('btn_sure'));
    expect([picker.isLoad, page.tmc('noLike').selectedIndex, page.tm('lb_last_count').text]).toEqual([
      false,
      0,
      '21',
    ]);
    await tap(page.tm('btn_refreshReward'));
    await tap(picker.ui!.com.tm('btn_sure'));
    // Where `again` is undefined, this checks that there is no second tip, so that event lets the
    // player change the wish.
    expect(game.tips[1]).toBe(wishes.again);

    // One draw for each of the 21 treasures empties the cave, so the wished one must be among them
    // and `noLike` turns to 1.
    for (let draw = 0; draw < 21; draw++) await tap(page.tm('btn_treasure'));
    expect([page.tm('lb_last_count').text, page.tmc('noLike').selectedIndex]).toEqual(['0', 1]);
    expect(page.tm('btn_reset').text).toBe('本次免费');
    await tap(page.tm('btn_reset'));
    await agree();
    // One of four refills is used, which leaves 3/4, and the next one is no longer free.
    expect([page.tm('lb_last_count').text, page.tm('lb_resetCount').text]).toEqual(['20', '3/4']);
    expect(page.tm('btn_reset').text).toBe('200元宝');
  });

  it('a refill that is confirmed before the new price shows is ignored', async () => {
    // The free refill was used up in the case before, so this one has to be paid for.
    game.gain({ refId: Currency.diamonds, number: 1000 });
    const page = await turnTo('hunt');
    // Holds back the cave's new state after the first refill. The button still has the old price
    // when it's tapped again, and the second question remembers that price.
    const answer = holdAnswer(requests.cave);
    await tap(page.tm('btn_reset'));
    await agree();
    await tap(page.tm('btn_reset'));
    await answer();
    // The new price is on the button by now, so this consent must send nothing: 3/4 falls to 2/4
    // and not to 1/4.
    await agree();
    expect([page.tm('lb_resetCount').text, game.tips]).toEqual(['2/4', []]);
  });

  it('completed tasks light stones, and a full line unlocks a box', async () => {
    game.change(player => {
      // Progress is counted on the player directly, which completes the tasks without playing
      // them.
      countAction(player, 'day', 3);
      countAction(player, 'CmdSummonTenTimesReqMsg', 3);
      countAction(player, 'CmdTreasureStartReqMsg', 10);
    });
    const page = await turnTo('array');
    expect([page.tm('lb_count').text, page.tm('com_box_3').tmc('isRed').selectedIndex]).toEqual(['3', 1]);
    await tap(page.tm('com_box_3'));
    expect(page.tm('com_box_3').tmc('isOpen').selectedIndex).toBe(1);
    await tap(rowsOf(page)[0]);
    const dialog = top();
    await tap(dialog.ui!.com.tm('btn_get'));
    expect([dialog.isLoad, rowsOf(page)[0].tmc('isComplete').selectedIndex]).toEqual([false, 1]);
    // One reward is from the box and one from the task.
    expect(game.rewards).toHaveLength(2);
    // This box is still locked, so the tap shows its contents in a panel instead of claiming it.
    await tap(page.tm('com_box_0'));
    expect(top().className).toMatch(/Reward/);
  });

  it('packs sell out at their purchase limit', async () => {
    const page = await turnTo('packs');
    const before = game.player.count(compass);
    // Searches anew on each call, because the rows can change after a purchase or a scroll.
    const cheapest = () => rowsOf(page).find(row => row.tm('btn_buy').text === '6元')!;
    for (let pack = 0; pack < 2; pack++) await tap(cheapest().tm('btn_buy'));
    // Two packs with 5 compasses each.
    expect(game.player.count(compass)).toBe(before + 10);
    page.tm('list', List).scrollToView(5);
    await screensSettled();
    expect(cheapest().tmc('sellOut').selectedIndex).toBe(1);
  });
});

it.each([
  ['godbeast', 'kylin'],
  ['lieyanqilin', 'qilinAppear'],
] as const)('%s closes when the event is over, and opens for the next one', async (event, type) => {
  const open = async () => {
    await jumpTarget(eCARD_FUNCTION_TYPE[event])!({ id: 0, parameter: undefined });
    await screensSettled();
    return top();
  };
  game.change(({ world }) => openActivity(world, type));
  const main = await open();
  // Setting `now` jumps past the end at once; passing 2000 ms then gives the check that runs every
  // second time to close the screen.
  clock.now += 8 * day;
  await clock.pass(2000);
  await screensSettled();
  expect([main.isLoad, game.tips]).toEqual([false, ['活动已结束']]);

  game.change(({ world }) => openActivity(world, type));
  await open();
  await clock.pass(2000);
  await screensSettled();
  // `main` is still the object from the first opening, so the screen is reused. It must go by the
  // end of the new event, or the check would close it again.
  expect(main.isLoad).toBe(true);
});

it('a page can still be opened in the second before the main screen closes', async () => {
  game.change(({ world }) => openActivity(world, 'kylin'));
  await jumpTarget(eCARD_FUNCTION_TYPE.godbeast)!({ id: 0, parameter: undefined });
  await screensSettled();
  const main = top().ui!;
  // Only the time jumps here. The event is over, but the main screen's check hasn't closed it yet
  // when the button is tapped.
  clock.now += 8 * day;
  await tap(rowsOf(main.com, 'page_list')[1]);
  expect(main.runingTab?.className).toMatch(/Hunt/);
});
