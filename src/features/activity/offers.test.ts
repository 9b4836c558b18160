/*
 * Plays through the timed offers as a player would: open the offer, tap its button, then check the
 * goods and the screen. The tests share one game and one clock and run in order; the clock starts
 * at Saturday noon in Beijing, and the last two tests move it on to reach the end of their offers.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openFunction } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { rareVoucher, choiceChest } = Item;

let game: LocalGame;

beforeAll(async () => {
  // Saturday noon in Beijing.
  clock.now = Date.UTC(2027, 0, 9, 4);
  const offers = ['triple-gold', 'weekend', 'starter-gift', 'free-gift'];
  game = await LocalGame.enter({ features: offers.map(name => `activity/${name}`) });
  await import('.');
  game.payAtOnce();
  Object.assign(DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig, { freeGiftOpen: '1' });
});

/** Opens an offer as its button does. */
async function open(name: FunctionName, screen: () => AnyProxy): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE[name]);
  return screen().ui!.com;
}

/**
 * Reads the display record of the offer's own button, `undefined` if there is none.
 */
const isShown = (name: 'Weekend' | 'Enlighten') =>
  DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE[name])?.display;

it('sells the starter gift once, and then removes its button', async () => {
  const com = await open('Enlighten', () => DI.CtrlMgr.CtrlActivity!._enlightenGift);
  const key = com.tm('btn_buy');
  expect([key.text, isShown('Enlighten')]).toEqual(['1元', true]);
  const before = game.player.count(rareVoucher);
  await tap(key);
  expect(game.player.count(rareVoucher)).toBe(before + 3);
  expect([key.visible, com.tmc('已购买').selectedPage, isShown('Enlighten')]).toEqual([false, '是', false]);
});

it('gives one free gift a day', async () => {
  const com = await open('freeGift', () => DI.CtrlMgr.CtrlActivity!._freeGift);
  const before = game.player.role.diamond;
  await tap(com.tm('btn_buy'));
  expect([game.player.role.diamond, com.tmc('已领取').selectedPage]).toEqual([before + 30, '是']);
  // Claims once more without the button, so the balance shows that the limit does not rest on the
  // screen alone.
  await DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(101_002);
  expect(game.player.role.diamond).toBe(before + 30);
});

it('lists the triple diamond packs until the event ends', async () => {
  game.change(({ world }) => openActivity(world, 'tripleTreasure', 1));
  const com = await open('sanBeiyuanbao', () => DI.CtrlMgr.CtrlActivity!.activityTripleTreasure);
  const names = () =>
    com
      .tm('list', List)
      .children.slice(0, 2)
      .map(row => row.tm('lb_name').text);
  // One second after noon, 11:59:59 are left until midnight, when the one-day event ends.
  await clock.pass(1000);
  expect(com.tm('text_time').text).toContain('11时59分');
  expect(names()).toEqual(['见面薄礼', '三倍元宝·初享']);
  // Buying the first pack moves the second one to the top.
  await tap(com.tm('list', List).children[0].tm('btn_buy'));
  expect(names()).toEqual(['三倍元宝·初享', '三倍元宝·小礼']);
  // Half a day from just after noon leads just past midnight; the passing second then lets the
  // countdown notice it.
  clock.now += day / 2;
  await clock.pass(1000);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlActivity!.activityTripleTreasure.isLoad).toBe(false);
});

it('sells the weekend pack twice, and closes after the weekend', async () => {
  const com = await open('Weekend', () => DI.CtrlMgr.CtrlActivity!.weekPreferential);
  expect(com.tm('btn_buy').text).toBe('30元');
  const before = game.player.count(choiceChest);
  // Two purchases of four chests make 8; the third tap only brings the tip.
  for (let time = 0; time < 3; time++) await tap(com.tm('btn_buy'));
  expect([game.player.count(choiceChest), game.tips]).toEqual([before + 8, ['已达购买上限！']]);
  // The test before left the clock early on Sunday, still within the weekend, and two more days
  // make it Tuesday.
  clock.now += 2 * day;
  await clock.pass(1000);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlActivity!.weekPreferential.isLoad).toBe(false);
});
