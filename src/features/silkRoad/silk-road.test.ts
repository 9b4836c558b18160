/*
 * Plays the trade road through its real screens against a local game, on a clock that the tests
 * move themselves. Setup enters one game, opens the road through the war controller and keeps the
 * main screen in `main`. Every test works on that same game, so caravans, attempts, diamonds and
 * the time of day carry over from one test to the next, and the order of the tests matters.
 * Caravans of other players are planted directly in the world's data and reach the client with its
 * next request.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { silkRankType } from '#app/enum/silk-rank';
import { ProxyTip } from '#app/game/tip/proxy-tip';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { minute } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { befriend } from '#sandbox/people/friends';
import { secondsAway } from '#sandbox/people/presence';
import { type Caravan, road } from '#sandbox/silk-road/road';
import { silk as week } from '#sandbox/silk-road/season';
import { tradeOf, traderOf } from '#sandbox/silk-road/traders';
import { clock } from '#test/headless/clock';
import { agree, fightWithProposedTeam, isOpen, openScreen, rowsOf, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlsilkRoad } from './index';

const { gold, diamonds } = Currency;
/**
 * The explicit +08:00 offset makes the moment the same on machines in any time zone.
 */
const friday = (time: string) => Date.parse(`2027-01-15T${time}+08:00`);

let game: LocalGame;
let silk: CtrlsilkRoad;
let main: Component;

beforeAll(async () => {
  const features = ['war', 'silk-road', 'people', 'friend', 'rank', 'mail', 'vip'];
  game = await LocalGame.enter({ features });
  await Promise.all([import('./index'), import('#features/war/index'), import('#features/rank/index')]);
  silk = (await DI.CtrlMgr.getCtrlsilkRoad())!;
  game.change(player => {
    Object.assign(player.role, { level: 60, diamond: 5000, vipLevel: 6 });
    strengthen(player, 1e4);
  });
  vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  // Time only moves forward from here. The transport test adds about 46 minutes to 18:30, which
  // still leaves the gold camel closed until its own test jumps to 20:30.
  await goTo(friday('18:30'));
  // `void` discards the array that `fill` returns, so the callback yields nothing.
  game.change(({ world }) => void week.at(world).season.incense.fill(600));
  const war = await DI.CtrlMgr.getCtrlWar();
  expect(await war!.openSilk()).toBe(true);
  await screensSettled();
  // Read only after the screens have settled, since the component belongs to the loaded screen. It
  // stays valid until the last test closes the road.
  main = uiOf(silk.silkRoadMain);
});

/**
 * Looks the list up on each call, because a test below replaces the whole array; a stored
 * reference would then be stale.
 */
const caravans = () => road(game.player.world).caravans;
/**
 * Gathers the children of all eight tracks, numbered 0 to 7, into one flat list.
 */
const walking = () => [0, 1, 2, 3, 4, 5, 6, 7].flatMap(at => track(at).children as Component[]);
const track = (at: number) => main.tm(`list.com_scene.comRoad${at}`, Component);

/**
 * Jumps to a moment, then lets 400 ms pass so that timers due after the jump can run before the
 * test goes on.
 */
async function goTo(moment: number): Promise<void> {
  game.goTo(moment);
  await clock.pass(400, 100);
}

/** Adds another player's caravan to the shown trade road. */
function send(more: Partial<Caravan> = {}): Caravan {
  const { world, id } = game.player;
  // Uses a caravan of another player as the template, so at least one must already be on the road.
  const other = caravans().find(({ owner }) => owner !== id)!;
  const now = world.seconds;
  // The trip lasts 3600 seconds and 1200 are over, so by default the caravan has covered a third
  // of its way.
  const times = { start: now - 1200, end: now + 2400 };
  // `more` is spread last and therefore overrides the template, the fresh id and the default
  // times.
  const caravan = { ...other, id: world.newId(), scene: 1, line: 3, isRobbed: false, ...times, ...more };
  // The very object that is returned goes into the world, so a test can later read changes such as
  // `isRobbed` from it.
  game.change(() => void caravans().push(caravan));
  return caravan;
}

it("other players' caravans keep moving between two answers, and only visible ones are drawn", async () => {
  await clock.pass(2000, 100);
  const there = caravans().filter(({ scene }) => scene === 1);
  // Without a fair number of caravans the comparison of counts below would prove little.
  expect(there.length).toBeGreaterThan(5);
  expect(walking()).toHaveLength(there.length);
  const caravan = send();
  await DI.ModelMgr.ModelSilk.cmdSilkInfoCSReqMsg();
  await clock.pass(400, 100);
  // The new caravan was pushed last, so its sprite is the last child of its track.
  const sprite = track(2).children.at(-1)!;
  // Expected position: a full trip runs from 0 to -1900. After 1200 of 3600 seconds, x is about
  // -633.
  const placeOf = () => (-1900 * (clock.now / 1000 - caravan.start)) / (caravan.end - caravan.start);
  expect(sprite.x).toBeCloseTo(placeOf(), 0);
  const before = sprite.x;
  await clock.pass(8000, 100);
  // In 8 seconds the sprite should move 1900 * 8 / 3600, about 4.2 units to the left, which clears
  // the margin of 3. No request is made by the test in between, so the second check compares the
  // motion with the exact formula.
  expect([sprite.x < before - 3, Math.abs(sprite.x - placeOf()) < 0.5]).toEqual([true, true]);
  const pane = main.tm('list', Component).scrollPane!;
  // Scrolling alone must hide and show the sprite: no time passes between setting `posX` and
  // reading `visible`.
  pane.posX = 0;
  expect(sprite.visible).toBe(false);
  pane.posX = 1300;
  expect(sprite.visible).toBe(true);
});

it("an error in one caravan doesn't stop the others", async () => {
  const reported = vi.fn();
  vi.stubGlobal('reportError', reported);
  const [first, second] = [send({ line: 99 }), send({ line: 5 })];
  await DI.ModelMgr.ModelSilk.cmdSilkInfoCSReqMsg();
  await clock.pass(2000, 100);
  expect(reported).toHaveBeenCalled();
  expect(track(4).children.length).toBeGreaterThan(0);
  // The world is shared, so both caravans must go, or the broken one would keep raising errors in
  // later tests.
  game.change(({ world }) => {
    road(world).caravans = caravans().filter(each => each !== first && each !== second);
  });
  vi.unstubAllGlobals();
});

it('a caravan is upgraded, sent, and pays its goods on arrival', async () => {
  const com = await openScreen(silk.sRselectCamel);
  // Two quick taps pay once.
  await Promise.all([tap(com.tm('btn_up')), tap(com.tm('btn_up'))]);
  // One upgrade costs 10 diamonds, so 5000 becomes 4990. Two payments would leave 4980.
  expect([game.player.count(diamonds), uiOf(silk.sRCamelUp).tmc('q').selectedIndex]).toEqual([4990, 1]);
  silk.sRCamelUp.unload();
  await screensSettled();
  const before = game.player.count(gold);
  await tap(com.tm('btn_go'));
  await agree();
  expect(game.tips).toEqual(['开始运输']);
  expect([silk.sRselectCamel.isLoad, main.tm('lb_roadNum').text]).toEqual([false, '2/3']);
  expect(main.tm('lb_lessTime').text).toBe('00:45:00');
  expect(rowsOf(main, 'list_reward')).toHaveLength(3);

  // The trip takes 45 minutes, as the label above shows, so 46 minutes put the clock past the
  // arrival.
  await goTo(clock.now + 46 * minute);
  await clock.pass(16_000, 200);
  expect(game.player.count(gold) - before).toBeGreaterThanOrEqual(27_000);
  expect(main.tm('lb_lessTime').text).toBe('无商队');
  await tap(main.tm('btn_myCamel'));
  await tap(rowsOf(main, 'list_scene')[1]);
  await clock.pass(1200, 100);
  await tap(rowsOf(main, 'list_scene')[0]);
  // The tips are compared as a whole and in order: the start, the tap on the missing own caravan,
  // then the two changes of road.
  expect(game.tips).toEqual(['开始运输', '当前无商队,请先开始运输！', '切换商道2', '切换商道1']);
  const log = await openScreen(silk.SilkRecord);
  expect(rowsOf(log).at(0)!.tm('lb_desc').text).toContain('二品商队');
});

it('a transport recovers over time, faster with the privilege', async () => {
  const { ModelSilk } = DI.ModelMgr;
  const com = await openScreen(silk.sRselectCamel);
  // One transport is spent and its recovery begins now, so the countdown starts at its full
  // length.
  game.change(player => Object.assign(traderOf(player), { spent: 1, recovered: player.world.seconds }));
  await ModelSilk.cmdSilkInfoReqMsg();
  expect(com.tm('lb_lessTime').text).toBe('02:00:02');
  game.payAtOnce();
  await DI.ModelMgr.ModelAct.getHasPrivilegeBuy(0, true);
  // The privilege cuts the recovery by a fifth: 7200 seconds become 5760, which is 01:36:00. The
  // pattern below leaves the last digit open because a second or more passes.
  await tap(com.tm('com_teQuan.btn_buy') as UIObject);
  await clock.pass(1000, 100);
  expect(com.tm('lb_lessTime').text).toMatch(/^01:36:0/);
  expect(com.tm('btn_up.lb_desc').text).toBe('丝绸特权免费');
  const before = game.player.count(diamonds);
  await tap(com.tm('btn_up'));
  expect(game.player.count(diamonds)).toBe(before);
});

it("a recovery time in the past doesn't cause repeated requests", async () => {
  const { ModelSilk } = DI.ModelMgr;
  await openScreen(silk.sRselectCamel);
  // A recovery time of 1 is one second after the epoch, so it is long past whatever the clock
  // says.
  const late = { ...ModelSilk.myInfo!, walkTimes: 1, walkTimeRecover: 1 };
  const answer = () => DI.DIEvent.dispatchEvent(DIEventType.SILK_INFO_RETURN, (ModelSilk.myInfo = late));
  // The replaced request answers with the same outdated time. If every answer led to another
  // request, ten seconds would produce many calls instead of one.
  const ask = vi.spyOn(ModelSilk, 'cmdSilkInfoReqMsg').mockImplementation(async () => answer());
  answer();
  await clock.pass(10_000, 500);
  expect(ask).toHaveBeenCalledOnce();
  // The real request has to be back before the last line calls it; that call replaces the false
  // info in the shared model.
  ask.mockRestore();
  silk.sRselectCamel.unload();
  await ModelSilk.cmdSilkInfoReqMsg();
});

it('a robbery yields the promised goods and uses an attempt; more can be bought', async () => {
  const caravan = send();
  const list = await openScreen(silk.silkRoadAtkList);
  expect(rowsOf(list).length).toBeGreaterThan(0);
  const { ModelSilk } = DI.ModelMgr;
  // The detail screen takes its camel from `silkInfo`, which contains the planted caravan only
  // after this request.
  await ModelSilk.cmdSilkInfoCSReqMsg();
  const info = await openScreen(
    silk.silkRoadCamelInfo,
    ModelSilk.silkInfo!.camel.find(({ id }) => id === caravan.id),
  );
  expect(info.tm('btn_atk').text).toBe('拦截(5/5)');
  // Closing the team selection without a fight starts no robbery.
  DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_CLOSE, false);
  expect(game.battles).toEqual([]);
  // The amount is read from the screen before the fight, so the test ties what the player is shown
  // to what he receives.
  const promised = Number(rowsOf(info)[0].tm('com_icon.com_item.lb_num').text);
  const before = game.player.count(gold);
  await tap(info.tm('btn_atk'));
  await fightWithProposedTeam();
  expect(game.player.count(gold) - before).toBe(promised);
  expect(game.battles.at(-1)!.fightType).toBe(enumBattleType.silkAtk);
  expect([caravan.isRobbed, main.tm('lb_atkNum').text]).toEqual([true, '4/5']);

  // All five attempts count as used. Agreeing to the purchase raises the limit to six, and 6 - 5
  // leaves the "1/6" checked below.
  game.change(player => void (tradeOf(player).robberies = 5));
  await ModelSilk.cmdSilkInfoReqMsg();
  await tap(rowsOf(await openScreen(silk.silkRoadAtkList))[0].tm('btn_atk'));
  await agree();
  expect(main.tm('lb_atkNum').text).toBe('1/6');
});

it('goods of robbed caravans can be picked up once; new caravans are protected', async () => {
  const { ModelSilk } = DI.ModelMgr;
  send({ isRobbed: true });
  // Started only 60 seconds ago, unlike the default of 1200, so it is still under protection.
  const young = send({ start: game.player.world.seconds - 60 });
  await ModelSilk.cmdSilkInfoCSReqMsg();
  await tap(main.tm('btn_autoGet'));
  expect(game.rewards.at(-1)![0].refId).toBe(gold);
  await tap(main.tm('btn_autoGet'));
  // The player can't pick up goods of his own caravan.
  send({ isRobbed: true, owner: game.player.id });
  await ModelSilk.cmdSilkInfoCSReqMsg();
  await tap(main.tm('btn_autoGet'));
  expect(game.tips).toEqual(['没有可拾取商队', '没有可拾取商队']);
  const info = await openScreen(
    silk.silkRoadCamelInfo,
    ModelSilk.silkInfo!.camel.find(({ id }) => id === young.id),
  );
  await tap(info.tm('btn_atk'));
  // Sends the challenge without the button, so the refusal is also checked for the request itself.
  // Together with the tap this gives two equal tips.
  await ModelSilk.cmdSilkCamelChallengeCSReqMsg(young.owner, young.id);
  expect(game.tips.slice(2)).toEqual(['骆驼处于保护时间', '骆驼处于保护时间']);
});

it('a friend can escort a camel of the highest grade', async () => {
  game.change(player => {
    const { world, serverId } = player;
    const friend = world.allPlayers().find(other => {
      // Only a player of the same server who is present qualifies as the escort.
      return other !== player && other.serverId === serverId && !secondsAway(other);
    })!;
    // At level 6 there is nothing left to upgrade, so the screen offers help from a friend in
    // place of the upgrade.
    Object.assign(traderOf(player), { level: 6, spent: 0 });
    player.role.power = friend.role.power;
    befriend(player, friend);
  });
  const camel = await openScreen(silk.sRselectCamel);
  expect([camel.tm('btn_up').visible, camel.tm('btn_help').visible]).toEqual([false, true]);
  const friends = await openScreen(silk.silkRoadFriends);
  await tap(rowsOf(friends)[0].tm('btn_select'));
  await tap(rowsOf(friends)[0].tm('btn_select'));
  expect(rowsOf(friends)[0].tmc('type').selectedIndex).toBe(1);
  silk.silkRoadFriends.unload();
  await screensSettled();
  // Asks whether to start without a friend.
  UIProxyMgr.instance.getUIProxy(ProxyTip)!.clearAutoConfirmed();
  await tap(camel.tm('btn_go'));
  // Gives the invited friend time to answer. The transport then starts by itself, so the selection
  // closes and no question stays open.
  await clock.pass(20_000, 200);
  await screensSettled();
  expect(game.tips.at(-1)).toMatch(/同意护卫,开始运输$/);
  expect([silk.sRselectCamel.isLoad, isOpen('ProxyTip')]).toEqual([false, false]);
  // Takes the newest caravan of the player, because an earlier test planted one with his id that
  // has no part in this check.
  expect(caravans().findLast(({ owner }) => owner === game.player.id)?.guard).toBeDefined();
});

it("incense raises an altar's total, up to a daily limit", async () => {
  const com = await openScreen(silk.slikRoadTower);
  const before = DI.ModelMgr.ModelSilk.towerInfo![1]!.cmdSilkWorship!.exp;
  await tap(com.tm('btn_altar1'));
  const offer = () => tap(rowsOf(com)[1].tm('btn_donate'));
  // Two offerings at the same moment must count once, taking the rest from 3 to 2. The loop below
  // uses up the other two.
  await Promise.all([offer(), offer()]);
  expect(com.tm('lb_times').text).toBe('2/3');
  for (let times = 0; times < 2; times++) await offer();
  // Remembers the number of requests so far. The next offering exceeds the limit and must be
  // turned down by the client without sending anything.
  const { length } = vi.mocked(DI.Net.send).mock.calls;
  await offer();
  expect([com.tm('lb_times').text, game.tips]).toEqual(['0/3', ['今日供奉次数已用完']]);
  expect(vi.mocked(DI.Net.send), 'a request that the server would refuse').toHaveBeenCalledTimes(length);
  // Three offerings were accepted, so the total grows by at least 90, or 30 each. Comparing with
  // "at least" tolerates other contributions.
  expect(DI.ModelMgr.ModelSilk.towerInfo![1]!.cmdSilkWorship!.exp).toBeGreaterThanOrEqual(before + 90);
});

it('the gold camel appears in the evening, and its attackers are rewarded when it has gone', async () => {
  await tap(main.tm('btn_gold'));
  expect(game.tips).toEqual(['黄金骆驼未开启']);
  await goTo(friday('20:30'));
  await clock.pass(16_000, 200);
  expect(main.tm('btn_gold.lb_tips').text).toBe('已开启');
  expect(DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.Silk_Boss)?.display).toBe(true);
  await tap(main.tm('btn_gold'));
  const com = uiOf(silk.sCgoldCamel);
  expect([com.tm('lb_fightNum').text, com.tm('lb_name0').text !== '']).toEqual(['3', true]);
  await tap(com.tm('tg'));
  // Of these two taps one takes effect: the attempts drop from 3 to 2 and a single reward arrives.
  await tap(com.tm('btn_go'));
  await tap(com.tm('btn_go'));
  expect([com.tm('lb_fightNum').text, game.rewards.length]).toEqual(['2', 1]);
  const ranking = await openScreen(silk.silkRoadRankMain, { type: silkRankType.goldCamel, index: 0 });
  const tab = silk.silkRoadRankMain.getRunningTab()!.ui!.com;
  expect([rowsOf(tab).length > 3, tab.tm('com_own.lb_rank').text !== '未上榜']).toEqual([true, true]);
  await tap(ranking.tm('btn_reward'));
  // One minute past nine the camel has gone, and the request that follows comes before the mails
  // are read.
  await goTo(friday('21:01'));
  await DI.ModelMgr.ModelSilk.cmdSilkInfoReqMsg();
  const titles = mailsOf(game.player).map(({ title }) => title);
  // Ignores the order of the mails and any others in the box.
  expect(titles).toEqual(expect.arrayContaining(['黄金骆驼排名奖励', '黄金骆驼伤害奖励']));
});

it("the silk road closes if the server doesn't answer; its back button opens the hub", async () => {
  await tap(main.tm('btn_close'));
  const war = (await DI.CtrlMgr.getCtrlWar())!;
  expect([silk.silkRoadMain.isLoad, war.warMain.isLoad, DI.ModelMgr.ModelSilk.silkInfo]).toEqual([
    false,
    true,
    null,
  ]);
  // From here on every request goes unanswered, and nothing restores the connection, so this test
  // has to stay the last one.
  vi.mocked(DI.Net.send).mockResolvedValue(undefined);
  silk.openMainPanel();
  await screensSettled();
  expect(silk.silkRoadMain.isLoad).toBe(false);
});
