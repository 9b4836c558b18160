/*
 * Plays the recruitment screens against a local game, with taps and a clock that the tests move
 * forward. All tests share one player, so vouchers, heroes and used free draws carry over from one
 * to the next. Hence the tests compare hero counts with a starting value, set the goods they need,
 * and undo limits that would disturb later ones. The pools are reopened before each test.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { SUMMON_TYPE_NORMAL, SUMMON_TYPE_SUPER, scorePoolId, vipForScorePool } from '#app/enum/summon';
import { SettingType } from '#app/game/player/model-setting';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { TimeUtil } from '#app/utils/time-util';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlSummon } from './index';

const { diamonds, summonPoints } = Currency;
const { commonVoucher, rareVoucher } = Item;
/**
 * Positions of the pools in the list, from left to right.
 */
const [common, friends, best] = [0, 1, 2];

let game: LocalGame;
let ctrl: CtrlSummon;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['summon'] });
  // The controller is read only after this import has finished.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlSummon as CtrlSummon;
});

// Returning the promise makes the runner wait until the pools are open.
beforeEach(() => openPools());

async function openPools(skipsCards = false): Promise<void> {
  // Must be saved before loading, because the screen reads the setting when it is set up.
  DI.ModelMgr.ModelSetting.saveSettingLocal(SettingType.skipCard, skipsCards ? 1 : 0);
  if (ctrl.summon.isLoad) ctrl.summon.unload();
  ctrl.summon.load();
  await screensSettled();
  // The view is refreshed through a delayed call, which needs the clock to move.
  await clock.pass(100);
}

const keyOf = (pool: number, name: 'btn_one' | 'btn_ten') =>
  (ctrl.summon.ui!.com.tm('list', List).getChildAt(pool) as Component).tm(name);

/** Taps and waits for the animation. */
async function tapAndWatch(object: UIObject): Promise<void> {
  await tap(object);
  // Long enough for ten cards: the last one starts to turn after 1650 ms at the latest.
  await clock.pass(3000);
}

const owned = (...goods: number[]) => goods.map(refId => game.player.count(refId));
const heroCount = () => game.player.records.CmdMonsterVO.size;

it('a free draw shows a card; the next ones cost vouchers, and closing returns to the pools', async () => {
  const before = heroCount();
  await tapAndWatch(keyOf(common, 'btn_one'));
  const { com } = ctrl.single.ui!;
  // Page 0 is the back of the card. The hero already belongs to the player before the card is
  // turned.
  expect([com.tmc('状态').selectedPage, heroCount()]).toEqual(['0', before + 1]);
  await tapAndWatch(com.tm('按钮_牌'));
  expect(com.tmc('状态').selectedPage).toBe('1');
  // The newest hero is taken from the end of the records.
  const [newest] = game.player.records.CmdMonsterVO.all().slice(-1);
  const { name } = DI.Ref.RefMgrmonsterRef.getRef('refId', newest.monsterRefId)!;
  expect(com.tm('eff.card.card.lb_name').text).toBe(name);

  // The second draw of the day is free, too.
  for (let draw = 0; draw < 2; draw++) {
    await tapAndWatch(com.tm('btn_again'));
    await tapAndWatch(com.tm('按钮_牌'));
  }
  // Of these two draws only the last one costs a voucher, which leaves 9.
  expect([heroCount(), ...owned(commonVoucher)]).toEqual([before + 3, 9]);
  await tapAndWatch(com.tm('btn_backMyself'));
  expect([ctrl.single.isLoad, ctrl.summon.isLoad]).toEqual([false, true]);
});

it('free draws are renewed at midnight, also while the screen is open', async () => {
  const isFree = () => (keyOf(common, 'btn_one') as Component).tmc('免费').selectedPage;
  // Relies on the previous test, which has used up the free draws of this pool.
  expect(isFree()).toBe('0');
  // The extra two seconds leave time for the new request and the delayed refresh.
  await clock.pass(TimeUtil.getNextDay12(clock.now) - clock.now + 2000);
  expect(isFree()).toBe('1');
});

it('the best of ten heroes are shown one by one, unless the player skips the cards', async () => {
  await tapAndWatch(keyOf(best, 'btn_ten'));
  const { com } = ctrl.single.ui!;
  // All heroes of this pool have four stars or more.
  for (let hero = 0; hero < 10; hero++) {
    // The screen with all ten must not open before the last single card is closed.
    expect(ctrl.ten.isLoad).toBe(false);
    await tapAndWatch(com.tm('按钮_牌'));
    await tapAndWatch(com.tm('btn_backMyself'));
  }
  expect([ctrl.single.isLoad, ctrl.ten.isLoad, ...owned(rareVoucher)]).toEqual([false, true, 0]);
  // Other goods are shown last.
  await tapAndWatch(ctrl.ten.ui!.com.tm('btn_close'));
  const { rewardGet } = DI.CtrlMgr.CtrlTip;
  expect(rewardGet.initParams.tlCmdGoods).toMatchObject([{ refId: summonPoints, number: 100 }]);
  rewardGet.unload();

  await openPools(true);
  game.setOwned(rareVoucher, 10);
  await tapAndWatch(keyOf(best, 'btn_ten'));
  expect([ctrl.single.isLoad, ctrl.ten.isLoad]).toEqual([false, true]);
  // With skipping on, the ten cards open directly and have all turned within the wait.
  const faces = Array.from({ length: 10 }, (_, at) => ctrl.ten.ui!.com.tm(`card${at}.card`));
  expect(faces.every(face => face.tmc('状态').selectedPage === '2')).toBe(true);
});

it('diamonds replace missing vouchers only after a confirmation', async () => {
  await openPools(true);
  game.setOwned(rareVoucher, 3);
  game.setOwned(diamonds, 5000);
  await tapAndWatch(keyOf(best, 'btn_ten'));
  const { com } = ctrl.tips.ui!;
  // Seven of ten vouchers are missing, at 270 diamonds each after the discount: 7 × 270 = 1890.
  expect(com.tm('lb_cost').text).toContain('1890');
  await tap(com.tm('tg'));
  await tap(com.tm('btn_cancel'));
  await tapAndWatch(keyOf(best, 'btn_ten'));
  // The ticked toggle was lost by cancelling, so the question comes again and nothing has been
  // paid.
  expect([ctrl.tips.isLoad, ...owned(rareVoucher, diamonds)]).toEqual([true, 3, 5000]);

  await tap(ctrl.tips.ui!.com.tm('tg'));
  await tapAndWatch(ctrl.tips.ui!.com.tm('btn_ok'));
  // The three vouchers are used up first, and the rest costs 5000 − 1890 = 3110.
  expect([ctrl.ten.isLoad, ...owned(rareVoucher, diamonds)]).toEqual([true, 0, 3110]);
  // The player has chosen not to be asked again.
  await tapAndWatch(ctrl.ten.ui!.com.tm('btn_again'));
  // Without any voucher all ten are paid in diamonds: 3110 − 10 × 270 = 410.
  expect([ctrl.tips.isLoad, ...owned(diamonds)]).toEqual([false, 410]);
});

it("a draw that the player can't pay for shows what is missing", async () => {
  const before = heroCount();
  await tap(keyOf(friends, 'btn_one'));
  expect(game.tips).toEqual(['资源不足']);

  // Replaced by a mock, so that only the call is checked and no further screen opens.
  const showItemFrom = vi.spyOn(DI.CtrlMgr.CtrlBag, 'showItemFrom').mockReturnValue();
  // The first test left nine common vouchers, one too few for ten draws.
  await tap(keyOf(common, 'btn_ten'));
  expect(showItemFrom).toHaveBeenCalledWith(commonVoucher);

  // Leaves room for nine more heroes, so that ten don't fit although the vouchers suffice.
  game.change(({ role }) => (role.maxMonsterCount = before + 9));
  game.setOwned(commonVoucher, 10);
  await tap(keyOf(common, 'btn_ten'));
  expect([heroCount(), ...owned(commonVoucher)]).toEqual([before, 10]);
  // Later tests draw with the same player and need the room.
  game.change(({ role }) => (role.maxMonsterCount = 500));
});

it('a player with too many heroes can go on to recycle some', async () => {
  // The setup loads only the recruitment, so the screen that the button leads to has to be
  // imported here.
  await import('../heroRecycle/index');
  const { heroAddBox } = DI.CtrlMgr.CtrlHero;
  await openPools(true);
  game.setOwned(rareVoucher, 10);
  await tapAndWatch(keyOf(best, 'btn_ten'));
  // The ten heroes just drawn already exceed a limit of 1, so the next draw is refused.
  game.change(({ role }) => Object.assign(role, { maxMonsterCount: 1, level: 60 }));
  await tapAndWatch(ctrl.ten.ui!.com.tm('btn_again'));
  await tapAndWatch(heroAddBox.ui!.com.tm('按钮_回收'));
  await screensSettled();
  // Going on to recycle must also close the pools and the ten cards, not just the question.
  expect(UIMgr.instance.getAllRunning().map(({ className }) => className)).toEqual(['HeroRecycleMain']);
  DI.CtrlMgr.CtrlHeroRecycle!.HeroRecycleMain.unload();
  game.change(({ role }) => (role.maxMonsterCount = 500));
});

it('drawing with points needs a VIP level, below which the badge stays off', async () => {
  const before = heroCount();
  const calls = () => ctrl.summon.ui!.com.tm('btn_score').tmc('红点').selectedPage;
  // Calls the model directly, so the refusal is tested without the button of the screen.
  const draw = () => DI.ModelMgr.ModelSummon.CmdSummonOnceReqMsg(scorePoolId);
  game.setOwned(summonPoints, 1000);
  await openPools();
  expect(calls()).toBe('无');
  await draw();
  expect([game.tips, heroCount()]).toEqual([['VIP等级不足'], before]);
  game.change(({ role }) => (role.vipLevel = vipForScorePool));
  // The changed player reaches the badge only through the delayed refresh.
  await clock.pass(100);
  expect(calls()).toBe('有');
  await draw();
  // The 1000 points pay for exactly one draw.
  expect([heroCount(), ...owned(summonPoints)]).toEqual([before + 1, 0]);
});

it('the badge needs vouchers for ten draws', async () => {
  const calls = async (vouchers: number) => {
    game.setOwned(rareVoucher, vouchers);
    await openPools();
    await DI.ModelMgr.ModelSummon.CmdSummonFreeTimeReqMsg();
    await screensSettled();
    const isCalled = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDSummerSuper]);
    // Returns the state in the red dot model and the badge on the button, which have to agree.
    return [isCalled, (keyOf(best, 'btn_ten') as Component).tmc('红点').selectedPage];
  };
  await DI.ModelMgr.ModelSummon.CmdSummonOnceReqMsg(SUMMON_TYPE_SUPER);
  // Nine and ten vouchers are the two sides of the limit.
  expect([await calls(9), await calls(10)]).toEqual([
    [false, '无'],
    [true, '有'],
  ]);
});

it('a double tap draws once', async () => {
  const before = heroCount();
  const { ModelSummon } = DI.ModelMgr;
  // Both requests start before either has been answered, and only one of them may add a hero.
  await Promise.all([
    ModelSummon.CmdSummonOnceReqMsg(SUMMON_TYPE_NORMAL),
    ModelSummon.CmdSummonOnceReqMsg(SUMMON_TYPE_NORMAL),
  ]);
  expect(heroCount()).toBe(before + 1);
});

it('a second tap draws nothing while the cards of the first draw are downloaded', async () => {
  const { ModelSummon } = DI.ModelMgr;
  // A promise runs its executor at once, so the real function has replaced this empty one before
  // it is called below.
  let endDownload = () => {};
  const download = new Promise<CtrlSummon>(resolve => {
    endDownload = () => resolve(ctrl);
  });
  // Holds back only the first request for the controller; later ones get the real one.
  vi.spyOn(DI.CtrlMgr, 'getCtrlSummon').mockReturnValueOnce(download);
  const shown = ModelSummon.showDrawn([{ refId: HeroId.guanYu, number: 1 }]);
  const before = heroCount();
  await ModelSummon.CmdSummonOnceReqMsg(SUMMON_TYPE_NORMAL);
  // The call returns normally but draws nothing, as the first result is still waiting to be shown.
  expect(heroCount()).toBe(before);
  endDownload();
  await shown;
  // Once the first result is shown, drawing works again.
  await ModelSummon.CmdSummonOnceReqMsg(SUMMON_TYPE_NORMAL);
  expect(heroCount()).toBe(before + 1);
});

it('draws of other features are shown the same way: the best heroes one by one, then a list', async () => {
  const { guanYu, liaoHua } = HeroId;
  const goods = [liaoHua, guanYu, commonVoucher].map(refId => ({ refId, number: 1 }));
  await DI.ModelMgr.ModelSummon.showDrawn(goods);
  await screensSettled();
  const { com } = ctrl.single.ui!;
  await tapAndWatch(com.tm('按钮_牌'));
  // The first hero of the goods gets no card of its own, so the search goes straight to the
  // second.
  expect(com.tm('eff.card.card.lb_name').text).toBe('关羽');
  await tapAndWatch(com.tm('btn_backMyself'));
  const { rewardGet } = DI.CtrlMgr.CtrlTip;
  expect([ctrl.single.isLoad, rewardGet.isLoad]).toEqual([false, true]);
  // The closing list holds all three goods, including the hero already shown on a card.
  expect(rewardGet.ui!.com.tm('list_goods', List).numItems).toBe(3);
});
