/*
 * Plays the event in which a player draws ten heroes at a time for a queue, keeps a result and
 * finally takes one queue's heroes. The tests share one game and move its clock forward by days,
 * so each starts from the state and the period that the previous ones left. They check the screens
 * as well as `crazyThousandInfo`, the model's copy of the server's state.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { crazyThousandPoolId } from '#app/enum/summon';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { agree, isOpen, refuse } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { bestFirst } from './crazy-thousand';
import type { CtrlSummon } from './index';

let game: LocalGame;
let ctrl: CtrlSummon;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['summon'] });
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlSummon as CtrlSummon;
});

const heroCount = () => game.player.records.CmdMonsterVO.size;
/**
 * Looks up the interface on each call, so the event's screen must be loaded first.
 */
const event = () => ctrl.summonCrazyThousand.ui!.com;
const queue = (number: number) => event().tm(`com_${number}`);

it('ten heroes are drawn until the player keeps them, then taken from the queue', async () => {
  ctrl.summonCrazyThousand.load();
  await screensSettled();
  await tap(queue(2).tm('btn_lucky_raw'));
  await clock.pass(3000);
  // A double tap draws once, so that no draw is replaced before the player has seen it.
  const { x, y } = middleOf(ctrl.ten.ui!.com.tm('btn_again'));
  tapAt(x, y);
  await clock.pass(300);
  tapAt(x, y);
  await clock.pass(3000);
  const { item } = DI.ModelMgr.ModelSummon.crazyThousandInfo!;

  // After leaving without a decision, the player sees the same heroes again.
  await tap(ctrl.ten.ui!.com.tm('btn_close'));
  // Two draws of ten are used, 1000 - 20 = 980. If the double tap had counted twice, 970 would be
  // left.
  expect(event().tm('lb_left_time').text).toBe('剩余抽取次数:980/1000');
  await tap(queue(2).tm('btn_lucky_raw'));
  // The same pool and the same heroes are passed to the screen, so opening it again has drawn
  // nothing.
  expect(ctrl.ten.initParams).toEqual([crazyThousandPoolId, item]);

  // Drawing for another queue discards these heroes, so it needs a confirmation.
  await tap(ctrl.ten.ui!.com.tm('btn_close'));
  await tap(queue(1).tm('btn_lucky_raw'));
  // While the question is open, the old result and the count must stay untouched.
  expect(DI.ModelMgr.ModelSummon.crazyThousandInfo).toMatchObject({ index: 2, times: 980 });
  await refuse();
  await tap(queue(2).tm('btn_lucky_raw'));

  await tap(ctrl.ten.ui!.com.tm('btn_sure'));
  await agree();
  expect([ctrl.ten.isLoad, queue(2).tmc('状态').selectedPage]).toEqual([false, '已抽取']);

  const before = heroCount();
  await tap(event().tm('btn_get'));
  const { com } = ctrl.summonCrazyThousandTake.ui!;
  await tap(com.tm('btn_get'));
  expect(game.tips).toEqual(['请选择1组奖励']);
  await tap(com.tm('com_hero_2'));
  await tap(com.tm('btn_get'));
  await agree();
  // Only heroes with more than three stars become records of their own, so entries without
  // `itemRefId` and heroes of up to three stars are left out of the expected growth.
  const joined = item.filter(({ itemRefId }) => itemRefId && starsOf(itemRefId) > 3).length;
  expect([ctrl.summonCrazyThousandTake.isLoad, heroCount() - before]).toEqual([false, joined]);
  expect(event().tmc('状态').selectedPage).toBe('已领取');
});

it('keeps only the heroes that the player was asked about', async () => {
  clock.now += day;
  ctrl.summonCrazyThousand.load();
  await screensSettled();
  await tap(queue(2).tm('btn_lucky_raw'));
  await clock.pass(3000);
  const { ModelSummon } = DI.ModelMgr;
  await tap(ctrl.ten.ui!.com.tm('btn_sure'));
  // Replaces the ten heroes while the question about the former ones is still open. Agreeing then
  // must not keep the new ones, so they are still undecided below.
  await ModelSummon.CmdSummonTenTimesReqMsg(crazyThousandPoolId, 2);
  await agree();
  const { index, item } = (await ModelSummon.CmdSummonCrazyThousandInfoReqMsg())!;
  expect([index, item.length]).toEqual([2, 10]);
});

it("an open question closes at the event's reset, and draws nothing for the next period", async () => {
  clock.now += day;
  ctrl.summonCrazyThousand.load();
  await screensSettled();
  await tap(queue(2).tm('btn_lucky_raw'));
  await clock.pass(3000);
  await tap(ctrl.ten.ui!.com.tm('btn_close'));
  await tap(queue(1).tm('btn_lucky_raw'));
  // Skips past the reset while the question for queue 1 is open.
  clock.now += 2 * day;
  await clock.pass(2000);
  await screensSettled();
  const { ModelSummon } = DI.ModelMgr;
  await ModelSummon.CmdSummonCrazyThousandInfoReqMsg();
  expect(['SummonCrazyThousand', 'SummonTen', 'ProxyTip'].filter(isOpen)).toEqual([]);
  // A full 1000 shows that the old question took no draw from the new period.
  expect(ModelSummon.crazyThousandInfo).toMatchObject({ round: 3, times: 1000 });
});

it("the heroes can't be taken until the event's data has loaded", async () => {
  DI.ModelMgr.ModelSummon.crazyThousandInfo = undefined;
  // Only the next request stays without an answer; later ones reach the server again.
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(undefined);
  ctrl.summonCrazyThousandTake.load();
  await screensSettled();
  expect(ctrl.summonCrazyThousandTake.ui!.com.tm('btn_get').visible).toBe(false);
});

/**
 * The first test uses this constant although it is declared further down, which works because
 * tests run after the whole module has been evaluated.
 */
const starsOf = (refId: number) => DI.Ref.RefMgrmonsterRef.getRef('refId', refId)!.initialStar;

it('heroes of a queue are sorted by stars, with other goods last', () => {
  const [three, five, otherFive, none] = [HeroId.liaoHua, HeroId.guanYu, HeroId.zhugeLiang, 1];
  const goods = [none, three, five, otherFive].map(refId => ({ refId, number: 1 }));
  // Both five-star heroes lead, and their order comes from `bestFirst`: the sort is stable, so a
  // tie would have kept `five` first. The goods with id 1 aren't a hero and go last.
  expect(goods.sort(bestFirst).map(({ refId }) => refId)).toEqual([otherFive, five, three, none]);
});
