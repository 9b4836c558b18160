/*
 * Tests the windows that tell about a gem, weapon fragments and an ornament: the texts they show,
 * when their buttons act, and which events close them. The tests share one local game and run in
 * order, so records and tips of an earlier test are still there in a later one. `bag.exit()`
 * closes the windows in between.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlBag } from '../ctrl-bag';

const bag = CtrlBag.instance;
const weaponDebris = 3_000_001;
const gem = { gemRefId: 1_800_004, gemUniqueId: 7, hadPutOn: false };

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});
afterEach(async () => {
  await bag.exit();
  await screensSettled();
});

async function shown(name: string): Promise<Component> {
  await screensSettled();
  return UIMgr.instance.getProxyByName(name)!.ui!.com;
}

const titles = (list: List) => list.children.map(row => (row as Component).tm('lb_value').text);

test('a gem tells what it raises, and stays until it can be worn or is gone', async () => {
  // At level 1 the gem can't be worn yet: the tap on `btn_put_on` gives a tip, and the window
  // stays open.
  game.change(({ role }) => void (role.level = 1));
  bag.BagGemInfo.load(gem);
  const com = await shown('BagGemInfo');
  expect([com.tm('lb_name').text, titles(com.tm('list_prop', List))]).toEqual(['4级赤焰宝石', ['800']]);
  await tap(com.tm('btn_put_on'));
  expect([game.tips.length, bag.BagGemInfo.isLoad]).toEqual([1, true]);
  await tap(com.tm('btn_split'));
  expect(UIMgr.instance.getProxyByName('BagGemSplit')!.initParams).toEqual({ gemUid: gem.gemUniqueId });
  // Sent by hand in place of the server's answer: the event that a gem was taken apart closes the
  // window.
  DI.DIEvent.dispatchEvent(DIEventType.GEM_SPLIT_CB);
  expect(bag.BagGemInfo.isLoad).toBe(false);
});

test('fragments of a weapon tell about the weapon; only what is there can be taken apart', async () => {
  bag.showImmortalsDebrisDetails(weaponDebris);
  const com = await shown('BagImmortalsDebrisDetailsts');
  expect(com.tm('type').text).toBe('专属:关羽');
  expect(com.tm('skillDesc').text).toContain('攻击');
  // The player has no fragments yet, so this tap only gives a tip. After 12 are added, the same
  // button opens the next window.
  await tap(com.tm('按钮_分解'));
  expect(game.tips).toEqual(['没有可分解物品']);
  game.change(({ records }) => records.CmdItemVO.put({ itemRefId: weaponDebris, count: 12 }));
  await tap(com.tm('按钮_分解'));
  const open = UIMgr.instance.getAllRunning().map(({ className }) => className);
  expect(open).toEqual(['BagImmortalsSplit']);
});

test('an ornament tells what four pieces give beyond two, and closes when it is gone', async () => {
  // The ornament is found once and is gone from then on. The window therefore survives the first
  // `DECORATION_LIST` below and closes at the second. A further call before the first event would
  // use up the single find.
  const getDecorationVo = vi.fn().mockReturnValueOnce({}).mockReturnValue(null);
  const getBaseProps = () => ({ 2: { type: 2, incValue: 3000, addValue: 500 } });
  const getRandomProps = () => ({ 3: { type: 3, incValue: 474, addValue: 0 } });
  Object.defineProperty(DI.ModelMgr, 'ModelDecoration', {
    value: { getDecorationVo, getBaseProps, getRandomProps },
  });
  const ornament = { refId: 1_902_022, id: 5 };
  bag.BagDecorationInfo.load({ ...ornament, hideBtn: true });
  const com = await shown('BagDecorationInfo');
  expect(titles(com.tm('list_base_prop', List))).toEqual(['3000', '5.00%']);
  const [two, four, first] = ['com_suit_prop1', 'com_suit_prop2', 'com_random_prop1'];
  // Two pieces show 400, and four show what they add to that, not the sum. There is only one
  // random attribute, so the second row stays hidden.
  expect([two, four, first].map(name => com.tm(`${name}.lb_value`).text)).toEqual(['400', '400', '474']);
  expect([com.tm('com_random_prop2').shown, com.tm('btn_put_on').shown]).toEqual([false, false]);

  // The same as it lies in the bag, and another that gives a skill.
  bag.BagDecorationInfo.load(ornament);
  await screensSettled();
  expect([com.tm('btn_put_on').shown, com.tm('com_skill_icon').shown]).toEqual([true, false]);
  bag.BagDecorationInfo.load({ refId: 1_901_015, id: 5 });
  await screensSettled();
  expect(com.tm('com_skill_desc').shown).toBe(true);

  DI.DIEvent.dispatchEvent(DIEventType.DECORATION_LIST);
  expect(bag.BagDecorationInfo.isLoad).toBe(true);
  DI.DIEvent.dispatchEvent(DIEventType.DECORATION_LIST);
  expect(bag.BagDecorationInfo.isLoad).toBe(false);
});
