/*
 * Runs the bag screen headlessly against a local game and checks what a player would see and what
 * the server would be told. Most tests set the player's goods with `own` or a mocked model, open a
 * page, tap, and then compare the cells, the parameters of opened screens or the server records.
 * `game` and `com` are shared by the helpers: the first is renewed before each test, the second by
 * each call of `open`. Changes reach the screen asynchronously, so tests wait for it to settle
 * before they look again.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { BAG_CLASSIFY_TYPE, Item, ServerGoodsType } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { horseGoods } from '#ref/shared/battle-horse-goods';
import { agree, openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlBag } from '../ctrl-bag';
import type { BagEntry } from './bag-entry';
import type { BagPageName } from './bag-page-name';
import { ImmortalsDebris } from './immortals-debris';

const { BagMain } = CtrlBag.instance;
const { commonVoucher, rareVoucher, campaignChest, shardsOf4Stars, shardsOf5Stars } = Item;
/** Fragments of heroes with three and five stars. */
const [threeStars, fiveStars] = [900105, 900202];

let game: LocalGame;
let com: Component;

beforeEach(async () => {
  game = await LocalGame.enter();
  await DI.ModelMgr.ModelRedDot.afterEnterGame();
  // Forgets which new goods were tapped earlier, since that memory would otherwise hide marks that
  // a later test expects.
  DI.ModelMgr.ModelBag.bagViewItemHadClickedNew.clear();
});

afterEach(async () => {
  // The bag is closed and settles while the mocks are still in place, so nothing that runs on
  // closing reaches the real models halfway through.
  await CtrlBag.instance.exit();
  await screensSettled();
  vi.restoreAllMocks();
});

async function open(tab?: BagPageName): Promise<void> {
  com = await openScreen(BagMain, tab && { tab });
}

/**
 * A function rather than a constant, because `open` replaces `com` and a stored list would belong
 * to a closed screen.
 */
const grid = () => com.tm('list', List);
const entries = () => grid().getItemDatas<BagEntry>();
/** Pairs of id and count of the cells on the open page. */
const contents = () => entries().map(({ refId, count }) => [refId, count]);

/** Taps on a tab of the bottom bar, or of another list of tabs. */
async function turnTo(name: BagPageName, list = 'list_tab'): Promise<void> {
  // Finds the tab by its visible label, so the names in these tests must match the texts on the
  // screen exactly.
  const tab = com.tm(list, List).children.find(cell => (cell as Component).tm('lb_type').text === name);
  await tap(tab!);
}

/** Replaces all items of the player with these. */
function own(items: Readonly<Record<number, number>>, areNew = false): void {
  game.change(({ records: { CmdItemVO } }) => {
    for (const { itemRefId } of CmdItemVO.all()) CmdItemVO.delete(itemRefId);
    for (const [id, count] of Object.entries(items)) {
      CmdItemVO.put({ itemRefId: Number(id), count, new: areNew });
    }
  });
}

/** Replaces a model or controller with a mock. */
function replace(manager: object, name: string, value: object): void {
  // `configurable` lets the next test or table row define the same property again.
  // `vi.restoreAllMocks` does not undo this, as it knows only spies.
  Object.defineProperty(manager, name, { configurable: true, value });
}

describe('pages', () => {
  test('split items into stacks, sort them by quality, and remember the last sub-page', async () => {
    // 25,000 splits into 9999 + 9999 + 5002. The chest is missing from the first page because it
    // counts as a box.
    own({ [commonVoucher]: 5, [rareVoucher]: 25_000, [campaignChest]: 3 });
    await open();
    expect(contents()).toEqual([
      [rareVoucher, 9999],
      [rareVoucher, 9999],
      [rareVoucher, 5002],
      [commonVoucher, 5],
    ]);
    // Only four cells hold goods; the rest of the 30 are empty ones that fill up the grid.
    expect(grid().numItems).toBe(30);
    await turnTo('宝箱', 'list_tab_sub');
    expect(contents()).toEqual([[campaignChest, 3]]);
    await turnTo('碎片');
    expect(contents()).toEqual([]);
    await turnTo('道具');
    // The tab opens on the boxes again, not on its first sub-page, because that is where the
    // player left it.
    expect(contents()).toEqual([[campaignChest, 3]]);
  });

  test('show the camp below few goods, and fill the list with empty cells when there are many', async () => {
    // Counts the cells that can be seen, as unused ones stay in the list with an alpha of 0.
    const places = () => grid().children.filter(({ alpha }) => alpha).length;
    // A full pile is 9999, so this yields exactly the given number of occupied cells.
    const vouchers = (piles: number) => own({ [commonVoucher]: piles * 9999 });
    vouchers(7);
    await open();
    expect([places(), com.tmc('营地').selectedPage]).toEqual([15, '是']);
    vouchers(22);
    await screensSettled(30);
    expect([places(), com.tmc('营地').selectedPage]).toEqual([grid().children.length, '否']);
  });

  test('list composable fragments first, and show how many are needed', async () => {
    own({ [threeStars]: 41, [fiveStars]: 49, [shardsOf4Stars]: 30 });
    await open('碎片');
    expect(contents()).toEqual([
      [shardsOf4Stars, 30],
      [threeStars, 41],
      [fiveStars, 49],
    ]);
    const cells = grid().children as Component[];
    // The first two reach their required number, 30 of 30 and 41 of 20, while 49 of 50 falls one
    // short and comes last despite its five stars. The fourth cell is empty, so its text is hidden
    // and the expression gives `false`.
    expect(cells.slice(0, 4).map(cell => cell.tm('text').shown && cell.tm('text').text)).toEqual([
      '30/30',
      '41/20',
      '49/50',
      false,
    ]);
  });

  test('refresh once after many changes', async () => {
    await open();
    // The spy is set after opening, so that the reading done by `open` itself is not counted.
    const look = vi.spyOn(DI.ModelMgr.ModelBag, 'getBagDataByBagType');
    for (let count = 1; count <= 10; count++) own({ [commonVoucher]: count });
    await screensSettled(30);
    expect(contents()).toEqual([[commonVoucher, 10]]);
    // Other pages may be read as well, so only calls for the item page count. Ten changes must
    // lead to one such call, and the cells must show the last count.
    expect(look.mock.calls.filter(([page]) => page === BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM)).toHaveLength(1);
  });

  test('show horses once they are unlocked, with a back button only for players who came from there', async () => {
    own({ [commonVoucher]: 1, [horseGoods.fragments]: 60 });
    const hasNews = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDBagNewAll]);
    expect(hasNews(), 'there is no page yet on which they lie').toBe(false);
    await open('战马');
    expect(contents()).not.toEqual([]);
    expect(com.tm('list_tab', List).numItems).toBe(7);
    BagMain.unload();
    // From here on every unlock check succeeds, which adds the page for horses and lets the same
    // fragments raise the red dot.
    vi.spyOn(DI.ModelMgr.ModelTask, 'checkOpen').mockReturnValue(true as never);
    expect(hasNews()).toBe(true);
    await open('战马');
    expect(contents()).toEqual([[horseGoods.fragments, 60]]);
    await tap(com.tm('按钮_战马_返回'));
    expect(BagMain.isLoad).toBe(false);
    await open();
    // Reaching the page through its tab must not show the back button; opening the bag directly on
    // that page, as below, must.
    await turnTo('战马');
    expect(com.tm('按钮_战马_返回').shown).toBe(false);
    await open('战马');
    expect(com.tm('按钮_战马_返回').shown).toBe(true);
  });

  test('show the materials of divine weapons', async () => {
    own({ 3000001: 12 });
    await open('神兵');
    expect(contents()).toEqual([[3000001, 12]]);
    await turnTo('神兵碎片', 'list_tab_sub');
    const tab = BagMain.getTab(ImmortalsDebris)!;
    const [first, second] = rowsOf(tab.ui!.com);
    const material = (row: Component) => (row.tm('list', List).children[0] as Component).tm('text_name').text;
    // This sub-page has a screen of its own, so the common grid is emptied. The 12 materials
    // belong to the first weapon, and the second has none.
    expect([grid().numItems, first.tm('com_item.text_name').text]).toEqual([0, '青龙偃月刀']);
    expect([material(first), material(second)]).toEqual(['12', '0']);
    await turnTo('通用神兵', 'list_tab_sub');
    // Back on a page with ordinary cells, the separate screen is hidden and the grid is padded to
    // 30 again.
    expect([tab.ui!.isVisible, grid().numItems]).toEqual([false, 30]);
  });

  test('return the cell of given goods to the guide', async () => {
    await open();
    const cell = BagMain.ui!.getGuideCom({ refId: commonVoucher });
    expect(grid().getChildIndex(cell!)).toBe(entries().findIndex(({ refId }) => refId === commonVoucher));
    // No cell holds goods with this id, so the guide gets nothing instead of a wrong cell.
    expect(BagMain.ui!.getGuideCom({ refId: 5 })).toBeUndefined();
  });
});

describe('new goods', () => {
  const isNew = (cell: UIObject) => cell.tmc('新的').selectedPage === '是';

  test('are marked until the player taps on them, and reported to the server when he leaves the page', async () => {
    own({ [commonVoucher]: 5, [rareVoucher]: 1, [campaignChest]: 1 }, true);
    await open();
    const badge = () => DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDBagItemNew)!.getNumber();
    expect(badge()).toBe(3);
    // The rare voucher is sorted first, so this tap clears its mark alone and the badge drops from
    // 3 to 2.
    await tap(grid().children[0]);
    expect(UIMgr.instance.getProxyByName('ItemInfo')!.initParams).toEqual({
      cmdItem: { resId: rareVoucher, num: 1 },
      state: '普通道具',
    });
    CtrlBag.instance.hideTiemTips();
    await screensSettled();
    expect([badge(), grid().children.slice(0, 2).map(isNew)]).toEqual([2, [false, true]]);
    // Reads the server's record, not the mark on the screen. The two differ until the bag reports
    // what was tapped.
    const isNewThere = () => game.player.records.CmdItemVO.get(rareVoucher).new;
    await turnTo('宝箱', 'list_tab_sub');
    // Changing the sub-page is not leaving the page, so nothing has been reported yet.
    expect(isNewThere()).toBe(true);
    await turnTo('碎片');
    // Turning to another main tab sends the report. The common voucher was never tapped and stays
    // new.
    expect([isNewThere(), game.player.records.CmdItemVO.get(commonVoucher).new]).toEqual([false, true]);
  });

  test('mark the cell that they share with others of their kind', async () => {
    const sword = 600101;
    const equips = Array.from({ length: 25 }, (_, index) => {
      const data = { equipmentUniqueId: index + 1 };
      // Only the piece at index 22 is new. With ten in a cell it falls into the third one, which
      // holds the indices 20 to 24.
      return { itemRefId: sword, equipId: index + 1, uniqueId: index + 1, data, new: index === 22 };
    });
    const load = vi.fn();
    replace(DI.ModelMgr, 'ModelEquip', { equips, getEquipVo: (id: number) => equips[id - 1] });
    replace(DI.CtrlMgr, 'CtrlEquip', { EquipInfo: { load } });
    // The limit of 10 applies to whatever id is looked up, so 25 swords fill cells of 10, 10 and
    // 5.
    vi.spyOn(DI.ModelMgr.ModelBag, 'getRefByRefId').mockReturnValue({
      refId: sword,
      name: '剑',
      maxPile: 10,
    });
    await open('宝物');
    expect(entries().map(({ count }) => count)).toEqual([10, 10, 5]);
    expect(grid().children.slice(0, 3).map(isNew)).toEqual([false, false, true]);
    await tap(grid().children[2]);
    // The tap opens the first piece of the stack, index 20, although the new one is at index 22.
    expect(load.mock.calls).toEqual([[{ equip: equips[20], state: 2, num: 5 }]]);
    const tell = vi.spyOn(DI.ModelMgr.ModelBag, 'CmdItemReadNewReqMsg');
    BagMain.unload();
    await screensSettled();
    // All five pieces of the tapped cell are reported, by unique id, which is the index plus one.
    expect(tell.mock.calls).toEqual([[ServerGoodsType.equipment, [], [21, 22, 23, 24, 25]]]);
  });
});

/** A piece of gear as its model returns it. */
const piece = (itemRefId: number, more = {}) => ({
  itemRefId,
  refId: itemRefId,
  uniqueId: 7,
  new: true,
  ...more,
});
/**
 * Has no `monsterId` in its data, so it passes as unworn; with one it would not be listed at all.
 */
const tally = piece(2400001, { data: { id: 7, intensify: 3 } });
const weapon = piece(2900001, { star: 4, quality: 5 });
/**
 * Shared by all rows of the table below, which is why they compare only its last call.
 */
const told = vi.fn();

// biome-ignore format: a table is read in lines
test.each<[tab: BagPageName, part: BagPageName, model: string, data: object, screen: string, given: unknown]>([
  ['宝物', '灵饰', 'ModelDecoration', { Decorations: [piece(1902022)] }, 'BagDecorationInfo', { refId: 1902022, id: 7 }],
  ['宝物', '天书', 'ModelSkyBook', { tlSkyBookPloy: [piece(2200001)] }, 'skyBootkSkillInfo', 7],
  ['宝物', '副将', 'ModelAssistantMonster', { tlAssistantMonster: [piece(2000001)] }, 'AssistantMonsterInfo', { refId: 2000001, uid: 7 }],
  ['宝物', '虎符', 'ModelCatilla', { catillaList: [tally] }, 'CatillaInfo', { uid: 7, showBtn: true }],
  ['神兵', '全部', 'ModelHeroImmortals', { getTlCmdImmortalsVO: () => [weapon] }, 'BagImmortalsDetails', { refId: 2900001, star: 4, vo: weapon, showBtn: true }],
])('%s has a sub-page %s, where a tap opens the piece\'s details', async (tab, part, model, data, screen, given) => {
  replace(DI.ModelMgr, model, data);
  // Not every name in the table needs to exist on `CtrlBag`. For a missing one the spy goes to a
  // throwaway object, so that `vi.spyOn` does not fail.
  vi.spyOn(Reflect.get(DI.CtrlMgr.CtrlBag, screen) ?? { load() {} }, 'load').mockImplementation(told);
  const tallies = { showCatillaInfo: told };
  // Tallies open through a callback that receives their controller, so this passes one whose only
  // method is the shared mock.
  replace(DI.CtrlMgr, 'getCtrlCatilla', (then: (controller: object) => void) => then(tallies));
  await open(tab);
  await turnTo(part, 'list_tab_sub');
  expect(entries()).toHaveLength(1);
  await tap(grid().children[0]);
  expect(told.mock.lastCall).toEqual([given]);
});

test('Beads are marked as new until the player has tapped on them.', async () => {
  const bead = { beadRefId: 2300001, beadUniqueId: 7, slot: 0, newInfo: true };
  game.change(({ records }) => {
    records.CmdPreciousBeadVO.put(bead);
    // Same kind, but in slot 1. The bag lists only the bead in slot 0, hence the single cell, and
    // the mark of this one must survive.
    records.CmdPreciousBeadVO.put({ ...bead, beadUniqueId: 8, slot: 1 });
  });
  await open('宝珠');
  expect(contents()).toEqual([[2300001, 1]]);
  await tap(grid().children[0]);
  expect(DI.CtrlMgr.CtrlBag.BagJewelDetails.initParams).toEqual({ uid: 7, showBtn: true });
  BagMain.unload();
  await screensSettled();
  const marks = game.player.records.CmdPreciousBeadVO.all().map(({ newInfo }) => newInfo);
  expect(marks).toEqual([false, true]);
});

describe('batch actions', () => {
  test.each([
    ['as many heroes as there is room for', 8, [3, 4, 1]],
    ['not more than a hundred', 500, [3, 4, 93]],
  ])('compose %s', async (_case, room, counts) => {
    // At 50, 30 and 20 fragments a hero, this is enough for 3, 4 and 200. The first two are made
    // in full and the last takes what remains: 8 - 7 = 1, or 100 - 7 = 93.
    own({ [shardsOf5Stars]: 150, [shardsOf4Stars]: 120, [threeStars]: 4000 });
    // Sets the limit relative to the heroes already owned, so that exactly `room` places are free
    // whatever the player starts with.
    game.change(({ role, records }) => void (role.maxMonsterCount = records.CmdMonsterVO.size + room));
    const compose = vi.spyOn(DI.ModelMgr.ModelBag, 'requestComposeItem').mockResolvedValue(true);
    await open('碎片');
    await tap(com.tm('btn_one_compose'));
    await agree();
    expect(compose.mock.lastCall![0].map(({ count }) => count)).toEqual(counts);
  });

  test.each([
    ['there is no room for heroes', 0, '武将格子数量不足'],
    ['there is nothing to make', 5, '碎片不足'],
  ])('show a tip when %s', async (_case, room, tip) => {
    // Three fragments are too few for a hero in both cases. With no room the tip is still about
    // room, so that check must come first.
    own({ [threeStars]: 3 });
    game.change(({ role, records }) => void (role.maxMonsterCount = records.CmdMonsterVO.size + room));
    await open('碎片');
    await tap(com.tm('btn_one_compose'));
    expect(game.tips).toEqual([tip]);
  });

  test('sell the ornaments that match the filter, except for equipped ones', async () => {
    const ornament = (uniqueId: number, star: number, quality: number, hadPutOn = false) => {
      return { uniqueId, hadPutOn, decorationRef: { star, quality } };
    };
    // For stars 1 and 2 with quality 3, number 2 drops out because it is worn and number 4 because
    // it has three stars, which leaves 1 and 3.
    const Decorations = [ornament(1, 1, 3), ornament(2, 2, 3, true), ornament(3, 2, 3), ornament(4, 3, 3)];
    replace(DI.ModelMgr, 'ModelDecoration', { Decorations });
    const sell = vi.spyOn(CtrlBag.instance.BagDecorationSplit, 'load').mockReturnValue();
    await open();
    const choose = (...choice: [stars: number[], qualities: number[], purpose: 0 | 1]) =>
      DI.DIEvent.dispatchEvent(DIEventType.DECORATION_SELECT_LIST, ...choice);
    // Of these three choices only the last may open the sale: the first has another purpose than
    // selling, and the second names no stars.
    choose([1, 2], [3], 1);
    choose([], [3], 0);
    choose([1, 2], [3], 0);
    expect(sell.mock.calls).toEqual([[[1, 3]]]);
    choose([1], [1], 0);
    // Nothing has quality 1, so a tip appears. It is the only one, so the choice without stars
    // above must have passed silently.
    expect(game.tips).toEqual(['没有可出售的灵饰']);
  });
});
