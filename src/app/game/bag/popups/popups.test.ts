/*
 * Drives the bag's popups in a running game and compares their texts, buttons and lifetime. One
 * `LocalGame` is entered for all tests, so levels, goods and records that one test changes carry
 * over to the next. After each test the bag is closed and the screens settle, because leftovers
 * would spoil a check of what is running. The tests change records, wait for taps or time to take
 * effect, and then read the component that they hold.
 */
import { afterEach, beforeAll, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { clock } from '#test/headless/clock';
import { openScreen, screen } from '#test/headless/open';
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

/**
 * Reads `lb_value` of the rows, so the expected strings are amounts such as 800.
 */
const titles = (list: List) => list.children.map(row => (row as Component).tm('lb_value').text);

test("gem tips show the gem's bonus, and close when the gem is gone", async () => {
  game.change(({ role }) => void (role.level = 1));
  const com = await openScreen(bag.BagGemInfo, gem);
  expect([com.tm('lb_name').text, titles(com.tm('list_prop', List))]).toEqual(['4级赤焰宝石', ['800']]);
  await tap(com.tm('btn_put_on'));
  // The tap must give one tip and leave the popup open, as the split button is tapped next.
  expect([game.tips.length, bag.BagGemInfo.isLoad]).toEqual([1, true]);
  await tap(com.tm('btn_split'));
  expect(UIMgr.instance.getProxyByName('BagGemSplit')!.initParams).toEqual({ gemUid: gem.gemUniqueId });
  // The event that splitting gems ends with, sent here without a request. The check follows at
  // once, so the popup has to close while the event is handled.
  DI.DIEvent.dispatchEvent(DIEventType.GEM_SPLIT_CB);
  expect(bag.BagGemInfo.isLoad).toBe(false);
});

test('fragments of a weapon show the weapon; only pieces that the player owns can be taken apart', async () => {
  bag.showImmortalsDebrisDetails(weaponDebris);
  await screensSettled();
  const com = screen('BagImmortalsDebrisDetailsts');
  expect(com.tm('type').text).toBe('专属:关羽');
  expect(com.tm('skillDesc').text).toContain('攻击');
  // The player owns none of these pieces yet, so the tap ends in a tip. With 12 in the records,
  // the same button opens the split popup.
  await tap(com.tm('按钮_分解'));
  expect(game.tips).toEqual(['没有可分解物品']);
  game.change(({ records }) => records.CmdItemVO.put({ itemRefId: weaponDebris, count: 12 }));
  await tap(com.tm('按钮_分解'));
  const open = UIMgr.instance.getAllRunning().map(({ className }) => className);
  // Compares the whole list, so the details popup must be gone by then.
  expect(open).toEqual(['BagImmortalsSplit']);
});

test('ornament tips show the bonuses of two and four pieces, and close when the ornament is gone', async () => {
  const [ofDefence, ofAttack] = [1_902_022, 1_901_015];
  game.gain([ofDefence, ofAttack].map(refId => ({ refId, number: 1 })));
  // Relies on the cache keeping the order in which the ornaments were gained.
  const [defence, attack] = DI.CacheMgr.getTlCmdDecorationVO();
  const com = await openScreen(bag.BagDecorationInfo, { refId: ofDefence, id: defence.id, hideBtn: true });
  expect(titles(com.tm('list_base_prop', List))).toEqual(['3000']);
  const [two, four] = ['com_suit_prop1', 'com_suit_prop2'].map(name => com.tm(`${name}.lb_value`).text);
  expect([two, four]).toEqual(['400', '400']);
  expect([com.tm('com_random_prop2').shown, com.tm('btn_put_on').shown]).toEqual([true, false]);

  // First an ornament from the bag that raises an attribute, then one that gives a skill.
  bag.BagDecorationInfo.load({ refId: ofDefence, id: defence.id });
  await screensSettled();
  expect([com.tm('btn_put_on').shown, com.tm('com_skill_icon').shown]).toEqual([true, false]);
  bag.BagDecorationInfo.load({ refId: ofAttack, id: attack.id });
  await screensSettled();
  expect(com.tm('com_skill_desc').shown).toBe(true);

  // The popup shows `attack` by now. Losing `defence`, which it showed before, must not close it.
  game.change(({ records }) => records.CmdDecorationVO.delete(defence.id));
  await clock.pass(60);
  expect(bag.BagDecorationInfo.isLoad).toBe(true);
  game.change(({ records }) => records.CmdDecorationVO.delete(attack.id));
  await clock.pass(60);
  expect(bag.BagDecorationInfo.isLoad).toBe(false);
});
