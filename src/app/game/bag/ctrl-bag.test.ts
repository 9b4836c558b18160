/*
 * Drives the bag's popups by taps on a headless display, and checks the player's records, the
 * rewards and the windows that are left open. One local game is entered for the whole file, so
 * goods and gold carry over from test to test; tests therefore set the counts they need with `own`
 * and compare gains as differences. `tap` and `shown` wait until screens have settled, and after
 * each test the controller closes what it opened.
 */
import { afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { showGoodsDetails } from '#app/widgets/goods/goods-details';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { handlers } from '#sandbox/core/rules';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { agree, rowsOf, screen } from '#test/headless/open';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlBag } from './ctrl-bag';
import { goodsSourcesOf } from './goods-sources';

const bag = CtrlBag.instance;
const { gold, diamonds } = Currency;
const { commonVoucher, goldChest, choiceChest, campaignChest, rareVoucher } = Item;
const oldOrders = 200009;
const heroDebris = 900105;
let game: LocalGame;

/**
 * Answers the request to take a gem apart: the gem's record disappears and the player gains 100
 * gold. The test about taking gear apart expects exactly this reward.
 */
const splitsGems = handlers({
  CmdGemstoneResolveReqMsg(player, { gemstoneUniqueId }) {
    player.records.CmdGemstoneVO.delete(gemstoneUniqueId);
    return { rewards: player.gain({ refId: gold, number: 100 }) };
  },
});

beforeAll(async () => {
  game = await LocalGame.enter({ handlers: splitsGems });
});

afterEach(async () => {
  await bag.exit();
  await screensSettled();
});

/** Waits until all screens have opened or closed, then returns this one. */
async function shown(name: string): Promise<Component> {
  await screensSettled();
  return screen(name);
}

/** Taps on an object after the delay in which a screen that just opened ignores taps. */
async function tap(object: UIObject, times = 1): Promise<void> {
  // The clock moves once per call, not once per tap. With `times = 2` both taps thus happen at the
  // same moment, as in a double tap, and both hit the position measured before the first one.
  clock.now += 1000;
  const { x, y } = middleOf(object);
  for (let time = 0; time < times; time++) {
    tapAt(x, y);
  }
  // The server's answer may close screens.
  await new Promise(setImmediate);
  await screensSettled();
}

/**
 * Sets the stored count and doesn't add to it, so a test can rely on the amount whatever earlier
 * tests have left.
 */
function own(itemRefId: number, count: number): void {
  game.change(({ records }) => records.CmdItemVO.put({ itemRefId, count }));
}

const countOf = (refId: number) => DI.ModelMgr.ModelBag.getBagItemNum(refId);
const openWindows = () => UIMgr.instance.getAllRunning().map(({ className }) => className);

/** Visible buttons of the tips, from left to right. */
function buttonsOf(tips: Component): UIObject[] {
  // Hidden buttons are skipped, because the tips contain the buttons of other states too. The
  // close button isn't an action and would spoil the measured gaps.
  return tips.children.filter(child => child instanceof Button && child.shown && child.name !== 'btn_close');
}

describe('item tips', () => {
  test('use the chosen amount, and close afterwards', async () => {
    own(goldChest, 5);
    const before = countOf(gold);
    bag.showItmeTipsByState({ resId: goldChest, num: 5 }, '普通道具');
    const tips = await shown('ItemInfo');
    expect([tips.tm('lb_name').text, tips.tm('item.com_item.lb_num').text]).toEqual(['铜钱箱', '5']);
    await tap(tips.tm('btn_use'));
    const panel = await shown('ItemUse');
    // The popup starts at the maximum of 5, so one tap on less gives 4. Each chest yields 50,000
    // gold: 4 × 50,000 = 200,000, shown as 20万, and 1 chest remains.
    await tap(panel.tm('btn_less'));
    expect([panel.tm('lb_num').text, panel.tm('lb_yield').text]).toEqual(['4', '20万']);
    await tap(panel.tm('btn_ok'));
    expect([countOf(goldChest), countOf(gold) - before]).toEqual([1, 200_000]);
    expect(openWindows()).toEqual([]);
    expect(game.rewards.at(-1)).toMatchObject([{ refId: gold, number: 200_000 }]);
  });

  test('sell once on a double tap', async () => {
    own(oldOrders, 5);
    const before = countOf(gold);
    bag.showItmeTipsByState({ resId: oldOrders, num: 5 }, '普通道具');
    await tap((await shown('ItemInfo')).tm('btn_sell'));
    // The first tap disables the button until the sale is done, so the second has no effect. One
    // piece is sold for 500 gold, and 5 − 1 = 4 remain. Without that lock the second tap could
    // sell another piece.
    await tap((await shown('ItemSell')).tm('btn_ok'), 2);
    expect([countOf(oldOrders), countOf(gold) - before]).toEqual([4, 500]);
    expect(openWindows()).toEqual([]);
  });

  // A hero takes 20 fragments. 19 give none and leave the button disabled; 20 give one hero
  // without asking for an amount; 70 give 70 / 20 = 3 heroes, rounded down, and leave 10
  // fragments.
  test.each([
    ['nothing', 19, false, undefined],
    ['one hero at once', 20, true, undefined],
    ['as many as the player chooses', 70, true, '3'],
  ])('compose %s from %i fragments', async (_case, count, isPossible, choice) => {
    own(heroDebris, count);
    const heroes = game.player.records.CmdMonsterVO.size;
    bag.showItmeTipsByState({ resId: heroDebris }, '武将碎片');
    const tips = await shown('ItemInfo');
    expect(tips.tm('btn_compose').enabled).toBe(isPossible);
    // The double tap checks that a single hero isn't composed twice, and that a disabled button
    // leaves the tips open.
    await tap(tips.tm('btn_compose'), 2);
    if (choice) {
      const panel = await shown('ItemCompose');
      expect(panel.tm('lb_num').text).toBe(choice);
      // The popup starts at the maximum of 3 heroes, which cost 3 × 20 = 60 fragments.
      expect(panel.tm('lb_cost').text).toMatch(/^消耗60.*碎片$/);
      await tap(panel.tm('btn_ok'));
    }
    expect(game.player.records.CmdMonsterVO.size - heroes).toBe(Math.floor(count / 20));
    expect(countOf(heroDebris)).toBe(count % 20);
    expect(openWindows()).toEqual(isPossible ? [] : ['ItemInfo']);
  });

  test('are replaced when other goods are tapped', async () => {
    bag.showItmeTipsByState({ resId: goldChest }, '简略');
    await screensSettled();
    // Loads the tips again while they are open. The given `desc` takes the place of the goods' own
    // description, and without a `num` the cell shows no number.
    bag.showItmeTipsByState({ resId: commonVoucher, desc: '另有说明' }, '简略');
    const tips = await shown('ItemInfo');
    expect([tips.tm('lb_name').text, tips.tm('lb_desc').text]).toEqual(['求贤令', '另有说明']);
    expect(tips.tm('item.com_item.lb_num').shown).toBe(false);
  });

  test('place three buttons close together, and two further apart', async () => {
    const gaps = async (resId: number) => {
      bag.showItmeTipsByState({ resId }, '普通道具');
      const tips = await shown('ItemInfo');
      const buttons = buttonsOf(tips);
      const [first, last] = [buttons[0], buttons.at(-1)!];
      // The left margin, `first.x`, must equal the right one, `tips.width - last.x - last.width`:
      // the row of buttons is centred whatever their number.
      expect(first.x + last.x + last.width).toBe(tips.width);
      return buttons.slice(1).map((button, at) => button.x - buttons[at].x - buttons[at].width);
    };
    // Negative gaps mean that neighbours overlap: three buttons by 10 each, whereas two stand 40
    // apart.
    expect(await gaps(oldOrders)).toEqual([-10, -10]);
    expect(await gaps(goldChest)).toEqual([40]);
  });

  test('hide sources from app reviewers, and uses of all goods but packs', async () => {
    // Replaces the getter on the shared model, so it has to be restored before later tests ask for
    // sources or buttons.
    const review = vi.spyOn(DI.ModelMgr.ModelPublicData, 'isTiShenServer', 'get').mockReturnValue(true);
    const names = async (resId: number, state: string) => {
      bag.showItmeTipsByState({ resId }, state);
      return buttonsOf(await shown('ItemInfo')).map(({ name }) => name);
    };
    expect(await names(goldChest, '普通道具')).toEqual([]);
    expect(await names(campaignChest, '礼包随机道具')).toEqual(['btn_use']);
    review.mockRestore();
  });
});

test('a pack gives the reward that the player has chosen', async () => {
  own(choiceChest, 3);
  const before = countOf(rareVoucher);
  bag.showPanelItemsGiftBag1({ refId: choiceChest, number: 3 });
  const panel = await shown('ItemsGiftBag1');
  // Confirming without a choice only shows a tip and leaves the popup open, so the same `panel`
  // can be used below. After the choice all 3 packs are spent at once, for one voucher each.
  await tap(panel.tm('btn_ok'));
  expect(game.tips).toEqual(['请选择奖励']);
  await tap(panel.tm('list', List).children[0]);
  await tap(panel.tm('btn_ok'));
  expect([countOf(choiceChest), countOf(rareVoucher) - before]).toEqual([0, 3]);
});

describe('sources of goods', () => {
  test('show their unlock level, and close other screens before they open their own', async () => {
    const steps: string[] = [];
    const note = (step: string) => () => void steps.push(step);
    // A screen of another controller that claims to be open. Its `unload` merely notes the step,
    // which lets the test check the order. The controller is removed again at the end, so that
    // later tests don't find this screen.
    const festival = { DuanWuMain: { isLoad: true, unload: note('festival closed') } };
    Object.assign(DI.CtrlMgr, { CtrlDuanWu: festival });
    DI.DIEvent.addEvent(DIEventType.GOT_GET_WAY_CALL, steps, note('told'));
    vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockImplementation(async way => {
      steps.push(`went to ${way}`);
      return true;
    });
    bag.showItmeTipsByState({ resId: commonVoucher }, '简略');
    await tap((await shown('ItemInfo')).tm('btn_from1'));
    const [way] = rowsOf(await shown('ItemFrom'));
    expect([way.tm('lb_lock').text, way.tm('btn_goto').shown]).toEqual(['6级解锁', false]);
    // The source unlocks at level 6. Showing the sources again refreshes the open window, and
    // `way` is still the row on display, so its button can be tapped now.
    game.change(({ role }) => void (role.level = 6));
    bag.showItemFrom(commonVoucher);
    await screensSettled();
    await tap(way.tm('btn_goto'));
    // The order matters: if the old screens were closed after the jump, the screen just opened
    // could be closed with them.
    expect(steps).toEqual(['festival closed', 'told', 'went to 2101']);
    expect(openWindows()).toEqual([]);
    Reflect.deleteProperty(DI.CtrlMgr, 'CtrlDuanWu');
  });

  test('are hidden from app reviewers, unless the build accepts payments', async () => {
    const { serverBackstageData } = DI.ModelMgr.ModelPublicData;
    const { serverGameConfig } = serverBackstageData;
    serverBackstageData.serverGameConfig = { ...serverGameConfig, tishenActId: [1002] };
    // The first question whether payment is possible is answered with no and later ones with yes.
    // Source 1002, which the changed configuration lists, is thus missing from the first result
    // and present in the second.
    const isCanPay = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
    vi.spyOn(DI.SDKMgr, 'getSDK').mockReturnValue({ isCanPay } as never);
    expect(goodsSourcesOf(commonVoucher).ways).toEqual([2101]);
    expect(goodsSourcesOf(commonVoucher).ways).toEqual([2101, 1002]);
    serverBackstageData.serverGameConfig = serverGameConfig;
  });

  test('count a tenth of the stored diamonds', () => {
    game.change(({ role }) => {
      role.diamond = 125;
    });
    // 125 / 10 = 12.5 is rounded down to 12.
    expect(goodsSourcesOf(diamonds).owned).toBe(12);
  });
});

test('Gear is taken apart after the player has selected it and confirmed.', async () => {
  const gem = { gemstoneRefId: 1_800_001, gemstoneUniqueId: 11, monsterUniqueId: 0, location: 0 };
  game.change(({ records }) => {
    records.CmdGemstoneVO.put(gem);
    // Gem 12 is worn by hero 5, so it isn't offered. The list holds only gems 11 and 13, both
    // selected from the start.
    records.CmdGemstoneVO.put({ ...gem, gemstoneUniqueId: 12, monsterUniqueId: 5 });
    records.CmdGemstoneVO.put({ ...gem, gemstoneUniqueId: 13 });
  });
  bag.BagGemOneSplit.load();
  const list = (await shown('BagGemOneSplit')).tm('list', List);
  expect(list.selectedIndexes).toEqual([0, 1]);
  // Tapping a selected row deselects it: gem 11 is kept and only 13 is taken apart. Hence the
  // question mentions one piece, and 11 and 12 remain.
  await tap(list.children[0]);
  await tap((await shown('BagGemOneSplit')).tm('btn_ok'));
  expect(await agree()).toBe('确定分解选中的1件宝石？');
  expect(game.player.records.CmdGemstoneVO.all().map(({ gemstoneUniqueId }) => gemstoneUniqueId)).toEqual([
    11, 12,
  ]);
  expect(game.rewards.at(-1)).toEqual([expect.objectContaining({ refId: gold, number: 100 })]);
});

test('A tap on a weapon or a hero opens its details.', async () => {
  // Hides the `tap` of this module within the test: it takes a `refId` and calls the handler for
  // tapped goods directly, without touching the display.
  const tap = (refId: number) => showGoodsDetails({ refId, star: 1, count: 1, isCounted: false });
  await tap(2_900_001);
  expect((await shown('BagImmortalsDetails')).tm('lb_name').text).toBe('青龙偃月刀');
  await tap(HeroId.dianWei);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlHero.bookInfo.ui!.com.tm('lb_name').text).toBe('典韦');
});
