/*
 * Plays the treasure wheels by tapping their screens in a local game, and checks what the player
 * sees against what the server sent and what the player then owns. One game is entered for all
 * tests, and time passes only as they move the clock, so spins and waits of hours take no real
 * time. Before each test the role gets its level, VIP level and diamonds back and gains more
 * tickets. The last two tests check the cycle countdown and the prize tables without opening a
 * wheel.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { CmdRankType, TreasureStartType } from '#app/generated/enums';
import type { CmdTreasureInfoVO } from '#app/generated/messages';
import { RequestTreasureStart } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { ToolSet } from '#framework/tool-set';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { runeId } from '#ref/rune';
import { hour } from '#sandbox/core/durations';
import { rows } from '#sandbox/core/tables';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { agree, isOpen, openScreen, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlLoot } from './index';
import { poolOfGroup, TreasureCType } from './pools';
import { showCycle } from './show-cycle';
import { SuperTreasureRank } from './super-treasure-rank';

const { LuckyTreasure, SuperTreasure } = TreasureCType;
const [ticket, superTicket] = [200031, 200033];

let game: LocalGame;
let ctrl: CtrlLoot;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['loot', 'rank', 'mail', 'rune'] });
  // Loading the module registers CtrlLoot with DI.CtrlMgr, so it is imported only after the game
  // has been entered. The import at the top is for the type alone.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlLoot as CtrlLoot;
});

beforeEach(() => {
  game.change(player => {
    Object.assign(player.role, { level: 40, vipLevel: 2, diamond: 10_000 });
    // Tickets are added to those left over, not set to 1000. Tests after the first therefore
    // compare with a count that they take themselves.
    player.gain([ticket, superTicket].map(refId => ({ refId, number: 1000 })));
  });
});

async function openWheel(pool = LuckyTreasure): Promise<Component> {
  ctrl.openLayer(pool);
  await screensSettled();
  // The screen has its ui only after it has loaded, hence the wait before this line.
  return ctrl.loot.ui!.com;
}

const pointerOf = (wheel: Component) => wheel.tm('com_wheel.com_pointer').rotation;
const prizesIn = (popup: Component) => popup.tm('list', List).numItems;

it('stops on the prize that the server has sent, in each of a hundred spins', async () => {
  const wheel = await openWheel();
  const send = vi.spyOn(DI.Net, 'send');
  for (let spin = 0; spin < 100; spin++) {
    // Forgets the requests of earlier spins, so that the search below finds the one of this spin.
    send.mockClear();
    await tap(wheel.tm('btn_one'));
    // Other requests may be sent too. The position among the calls is also the position among the
    // results.
    const asked = send.mock.calls.findIndex(([request]) => request instanceof RequestTreasureStart);
    const { index, info, reward } = (await send.mock.results[asked].value) as never as {
      index: number;
      info: CmdTreasureInfoVO;
      reward: { tlCmdGoods: { refId: number }[] };
    };
    // A spin takes about three seconds: the popup must still be closed after 2.9 s and be open
    // after 3.1 s.
    await clock.pass(2900, 100);
    expect(ctrl._showRewardGet.isLoad).toBe(false);
    await clock.pass(200, 100);
    await screensSettled();
    // Eight slots share the circle, 45 degrees each, so index 3 means 135. The remainder drops the
    // full turns of the spin.
    expect([Math.round(pointerOf(wheel)) % 360, ctrl._showRewardGet.isLoad]).toEqual([index * 45, true]);
    const prize = rows('treasureRewardGroupRef').where('refId', info.box[index].refId)!.rows[0];
    expect(reward.tlCmdGoods[0].refId).toBe(prize.itemId);
    const isGone = info.box.map((_slot, at) => wheel.tm(`com_wheel.item_${at}`).grayed);
    // A slot is grey exactly when nothing is left of its prize.
    expect(isGone).toEqual(info.box.map(({ surplusCount }) => !surplusCount));
    ctrl._showRewardGet.unload();
    await screensSettled();
  }
  // 1000 tickets less one for each of a hundred spins. This holds only if the player had none
  // before.
  expect(game.player.count(ticket)).toBe(900);
});

it('blocks all other buttons while it spins', async () => {
  const wheel = await openWheel();
  const tickets = game.player.count(ticket);
  await tap(wheel.tm('btn_one'));
  // Each tap is turned away with one tip, which makes five. The tab button counts once as well,
  // although the tab is set back.
  for (const key of ['btn_one', 'btn_ten', 'btn_reset', 'btn_pool2', 'btn_back']) await tap(wheel.tm(key));
  expect(game.tips).toEqual(Array(5).fill('抽奖中'));
  expect([wheel.tmc('类型').selectedIndex, ctrl.loot.isLoad]).toEqual([LuckyTreasure, true]);
  expect(game.player.count(ticket)).toBe(tickets - 1);
  // Lets the spin end, since the screen refuses to close before that.
  await clock.pass(3100, 100);
  await tap(wheel.tm('btn_back'));
});

it('allows fifteen draws at once from VIP level 2, and repeats them on demand', async () => {
  const wheel = await openWheel();
  // One level below the limit, so the tap must bring up the tip and no draw.
  game.change(({ role }) => void (role.vipLevel = 1));
  await tap(wheel.tm('btn_ten'));
  expect(game.tips).toEqual(['VIP2解锁']);
  game.change(({ role }) => void (role.vipLevel = 2));
  const tickets = game.player.count(ticket);
  await tap(wheel.tm('btn_ten'));
  const popup = ctrl._showRewardGet.ui!.com;
  expect([prizesIn(popup), popup.tm('btn_again.title').text]).toEqual([15, '再来15次']);
  await tap(popup.tm('btn_again'));
  // Two rounds at 12 tickets each, although each round gives fifteen prizes.
  expect(game.player.count(ticket)).toBe(tickets - 24);
  expect(ctrl._showRewardGet.isLoad).toBe(true);
});

it('shows the details of a rune that was won, as long as the player owns it', async () => {
  let won: readonly Goods[] = [];
  game.change(player => {
    won = player.gain({ refId: runeId(5), number: 1 }).tlCmdGoods as Goods[];
  });
  // Opens the popup without a draw, because a draw couldn't be relied on to win this rune.
  const popup = await openScreen(ctrl._showRewardGet, {
    tlCmdGoods: won,
    prams: { type: 3, startType: TreasureStartType.Once },
  });
  const [rune] = rowsOf(popup);
  await tap(rune);
  expect(screen('RuneInfo').tm('lb_name').text).toBe('破军天命');
  UIMgr.instance.getProxyByName('RuneInfo')!.unload();
  await screensSettled();
  // Takes the rune away while the popup still lists it. A tap must then give a tip instead of
  // opening the details.
  game.change(({ records }) => records.CmdRuneVO.delete(records.CmdRuneVO.all()[0].runeUniqueId));
  await tap(rune);
  expect([game.tips, isOpen('RuneInfo')]).toEqual([['该道具已经分解!'], false]);
  ctrl._showRewardGet.unload();
});

it('a refill is free every eight hours, and asks the player before it costs diamonds', async () => {
  const wheel = await openWheel(SuperTreasure);
  const key = wheel.tm('btn_reset');
  expect(key.tm('title').text).toBe('免费刷新');
  await tap(key);
  // The first refill was free, so the diamonds are untouched and the button now names the price of
  // 50.
  expect([key.tm('title').text, game.player.role.diamond]).toEqual(['50刷新', 10_000]);
  await tap(key);
  expect(await agree()).toBe('是否消耗50元宝刷新？');
  expect(game.player.role.diamond).toBe(9950);
  // Eight hours make the next refill free again. The second after that gives the screen's timers
  // time to run.
  clock.now += 8 * hour;
  await clock.pass(1000);
  await tap(key);
  expect([isOpen('ProxyTip'), game.player.role.diamond]).toEqual([false, 9950]);
});

it('luck unlocks boxes, each of which can be claimed once', async () => {
  const wheel = await openWheel(SuperTreasure);
  for (let times = 0; times < 2; times++) {
    await tap(wheel.tm('btn_ten'));
    ctrl._showRewardGet.unload();
    await screensSettled();
  }
  const states = () => [0, 1, 2].map(at => wheel.tm(`box_${at}`).tmc('状态').selectedIndex);
  // Two rounds of draws unlock the first box only. State 1 can be claimed, and 2 has been claimed.
  expect(states()).toEqual([1, 0, 0]);
  await tap(wheel.tm('box_0'));
  await tap(wheel.tm('box_0'));
  expect(states()).toEqual([2, 0, 0]);
  // The second tap on the claimed box must not bring another reward.
  expect(game.rewards).toHaveLength(1);
});

it('ranks the players of the best wheel, and rewards them at the end of the cycle', async () => {
  ctrl.openLayerSuperTreasureRank();
  await screensSettled();
  const { com } = ctrl.createUI(SuperTreasureRank).ui!;
  const own = com.tm('com_own');
  // No draw is made in this test, so the score has to be there already.
  expect([own.tm('lb_rank').text, own.tm('lb_score').text]).toEqual(['1', '200']);
  expect(com.tm('list', List).numItems).toBe(1);

  // Seven days later the cycle is over. The ranking is loaded twice, and only the second answer is
  // checked: it must be empty, with -1 as the player's rank.
  clock.now += 7 * 24 * hour;
  const load = () => DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.superTreasure);
  await load();
  expect(await load()).toMatchObject({ rankInfos: [], myRank: -1 });
  const letters = mailsOf(game.player).filter(({ title }) => title === '超级夺宝榜单奖励');
  expect(letters.map(({ goods }) => goods[0])).toEqual([{ refId: Currency.diamonds, number: 3000 }]);
});

// A cycle lasts seven days. Day 14 ends one, day 15 starts the next with 6 days to follow, and day
// 20 leaves only day 21.
it.each([
  [14, 0],
  [15, 6],
  [20, 1],
])('on day %i of the server the cycle has %i more days after this one', (day, days) => {
  vi.spyOn(DI.ModelMgr.ModelTime, 'openServerDay', 'get').mockReturnValueOnce(day);
  const label = { text: '' };
  const toolSet = new ToolSet();
  showCycle({ com: { tm: () => label } as never, toolSet });
  toolSet.removeAll();
  // Seconds left of today, rounded up. Whole days of 86,400 seconds are added to them below.
  const today = Math.ceil((TimeUtil.getNextDay12(clock.now) - clock.now) / 1000);
  expect(label.text).toBe(TimeUtil.timeSec2HMSStr2(today + days * 86_400));
});

it('every wheel has eight slots, whose probabilities add up to 100 %', () => {
  const prizes = rows('treasureRewardGroupRef').rows;
  for (const pool of [0, 1, 2]) {
    const own = prizes.filter(({ rewardGroupId }) => poolOfGroup(rewardGroupId) === pool);
    // A group is one slot and may hold several prizes, so the groups are counted and not the rows.
    expect(new Set(own.map(({ rewardGroupId }) => rewardGroupId)).size).toBe(8);
    // Weights are in thousandths of a percent: 100,000 is 100 %, and 1,000 is 1 %.
    expect(own.reduce((sum, { weight }) => sum + weight, 0)).toBe(100_000);
  }
});
