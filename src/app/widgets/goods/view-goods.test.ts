/*
 * Checks the goods cell from its public methods down to the texts on display and the reactions to
 * taps. Services, tables and designs are set up once, and each test then gets a new cell under the
 * root. `read` condenses the visible cell into one line that tests can compare, and `tap` goes
 * through the display like a finger would. The spy on the tips records what a tap would open.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { Component } from '#platform/ui/component';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject } from '#platform/ui/factory';
import { setStrict } from '#platform/ui/strict';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';
import { tapAt } from '#test/headless/display';
import { loadFacts } from './goods-facts';
import type { ViewGoods } from './view-goods';
import { ViewItemBase } from './view-item-base';

const { commonVoucher, rareVoucher } = Item;

let goods: ViewGoods;
const showTips = vi.fn();

beforeAll(async () => {
  setStrict(true);
  createServices();
  UIExtendMgr.initUIExtend();
  await DI.Ref.initAsync();
  await DI.ModelMgr.ModelBag.preloadBagRefs();
  await loadDesigns('公用0组件');
  vi.spyOn(DI.CtrlMgr.CtrlBag, 'showItmeTipsByState').mockImplementation(showTips);
});

beforeEach(() => {
  // The mock is shared by all tests, so calls left from an earlier one would spoil the counts.
  showTips.mockClear();
  goods = root.addChild(createObject('ui://公用0组件/公用_道具_all_name') as ViewGoods);
});

afterEach(() => goods.destroy());

/** Returns the texts of the visible cell, which must be the result of `getViewItem`. */
function read(): string {
  const cells = goods.children.filter(child => child instanceof ViewItemBase && child.shown);
  // Also a check of its own: exactly one cell may be visible, and it must be the current one.
  expect(cells).toEqual([goods.getViewItem()]);
  const words = ['text_level', 'lb_num'].map(name => cells[0].find(name)).filter(label => label?.shown);
  const name = goods.tm('text_name').text;
  return [cells[0].name, ...words.map(label => label!.text), name].filter(Boolean).join(' ');
}

/** Taps a second after the last tap. */
function tap(): void {
  clock.now += 1000;
  const { x, y } = goods.localToGlobal(60, 50);
  tapAt(x, y);
}

// Has to run before the facts of this id are loaded elsewhere, because loaded tables would fill in
// the name at once.
it('fills in texts and looks as soon as their tables are loaded', async () => {
  goods.updateByRefId(2700001);
  const picture = goods.getViewItem().tm('icon');
  expect([read(), picture.icon]).toEqual(['com_hero', '']);
  // `updateByRefId` doesn't return the promise of the name, so the test has to poll for it.
  await expect.poll(() => [read(), picture.icon]).toEqual(['com_hero 赵云·银鳞', '武将_头像_银鳞赵云']);
});

// Values after the id go to `updateByRefId` in its order: count, star, level. So 赵云 with
// `undefined, 5, 96` has no count and shows level 96, while 关羽 with 15 shows a count.
it.each<[expected: string, refId: number, count?: number, star?: number, level?: number]>([
  ['com_item 20万 铜钱', Currency.gold, 200_000],
  ['com_item 求贤令', commonVoucher, 0],
  ['com_hero 96 赵云', HeroId.zhaoYun, undefined, 5, 96],
  ['com_hero 15 关羽', 900205, 15],
  ['com_hero 赵云·银鳞', 2700001],
  ['com_equip 1 龙鳞镯', 600504, 1],
  ['com_equip 1 虎贲徽章', 1700001],
  ['com_item 6 4级赤焰宝石', 1800004, 6],
  ['com_fuJiang 3 周仓', 2000001, undefined, undefined, 3],
  ['com_skybook 2', 2200001, 2, 3],
  ['com_item 5', 2400001, 5],
  ['com_item', 2400001, 1],
  ['com_item 8', 2400001, 1, 0, 8],
  ['com_battlehorse 12', 2500001, 0, 0, 12],
  ['com_immortals', 2900001, 0, 4],
  ['com_item 小乔', 1600001],
  ['com_item 鎏金头像框', 320002],
])('shows %s', async (expected, ...update) => {
  // With the facts loaded, the name is set synchronously and `read` needs no waiting.
  await loadFacts(update[0]);
  // Nothing of these goods may remain in the cell.
  goods.updateByRefId(HeroId.luBu, 3, 7, 120);
  // Leaves old values in the item cell too, after the hero cell: the row with count 0 would show
  // 99 if the number weren't replaced.
  goods.updateByRefId(commonVoucher, 99);
  goods.updateByRefId(...update);
  expect(read()).toBe(expected);
});

it('shows an empty slot, and keeps its goods if there is no id', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  goods.updateByRefId(commonVoucher, 5);
  goods.updateByRefId(0);
  expect(console.error).toHaveBeenCalledWith('ViewGoods refId null');
  expect(read()).toBe('com_item 5 求贤令');
  goods.updateByRefId(-100);
  // `read` can't be used here, as it expects one visible cell.
  expect(goods.children.filter(child => child instanceof ViewItemBase && child.shown)).toEqual([]);
});

it('uses the colour of a badge’s grade, or purple without a grade', () => {
  goods.updateByRefId(1700001);
  expect(goods.getViewItem().getQuality()).toBe(3);
  goods.updateByRefId(1700001, 0, 6);
  // The result is an index that starts at 0 whereas grades start at 1, so grade 6 gives 5.
  expect(goods.getViewItem().getQuality()).toBe(5);
});

it('shows a text instead of the number', () => {
  goods.updateByRefId(commonVoucher, 5);
  goods.setCountString('3/5', '#ff4e4e');
  expect(read()).toBe('com_item 3/5 求贤令');
  goods.setCount(0);
  // Zero hides the number, but `count` still holds the 5 from the update.
  expect([read(), goods.getViewItem().count]).toEqual(['com_item 求贤令', 5]);
});

describe('a tap', () => {
  it('opens the details, with the number if it is visible', () => {
    goods.showTips = true;
    goods.updateByRefId(commonVoucher, 5);
    tap();
    goods.hideCount();
    tap();
    expect(showTips.mock.calls).toEqual([
      [{ resId: commonVoucher, num: 5 }, '简略'],
      [{ resId: commonVoucher }, '简略'],
    ]);
  });

  it('goes to the screen while the tips are off, also after a change of goods', () => {
    const onTap = vi.fn();
    goods.setClick(onTap);
    for (const refId of [commonVoucher, 1800001, 2000001]) {
      goods.showTips = true;
      goods.updateByRefId(refId, 5);
      // Turned off between two updates of the same goods: the second update sets the flag of the
      // cell again and must not bring the tips back.
      goods.showTips = false;
      goods.updateByRefId(refId, 5);
      tap();
    }
    expect([onTap.mock.calls.length, showTips.mock.calls.length]).toEqual([3, 0]);
  });
});

it('plays an effect around a cell, and removes it with the goods', async () => {
  goods.updateByRefId(commonVoucher);
  const cell = goods.getViewItem();
  const effect = await cell.addCustomEffCom();
  expect(effect?.parent).toBe(cell.tm('eff', Component));
  // An effect that is still loading isn't shown.
  cell.removeCustomEffCom();
  // Not awaited on purpose, so that the goods change while the effect is loading.
  const late = cell.addCustomEffCom();
  goods.updateByRefId(rareVoucher);
  // Array elements are evaluated in order, so the children are counted only after the late effect
  // has settled.
  expect([await late, cell.tm('eff', Component).numChildren]).toEqual([undefined, 0]);
});
