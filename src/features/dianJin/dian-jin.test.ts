/*
 * Plays the gold screen against a local game: the tests tap components, then compare texts, pages,
 * the player's goods and the purchases made. They share one game and build on each other, since
 * used-up purchases and the moved clock carry over from one test to the next. Running one alone or
 * changing their order can therefore change the expected numbers.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { actionsSince } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlDianJin } from './index';

const { gold, diamonds } = Currency;

let game: LocalGame;
let ctrl: CtrlDianJin;
/**
 * Texts that the screen passed to `showTip`, in order. It is not cleared between tests.
 */
const gained: string[] = [];

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['dian-jin'] });
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlDianJin!;
  // Replaces the floating text, so that its wording can be compared without showing it.
  vi.spyOn(ctrl, 'showTip').mockImplementation(text => void gained.push(text));
});

/**
 * Waits until the screens have settled, because the remaining counts appear only after the
 * server's answer.
 */
async function open(): Promise<Component> {
  ctrl.showLayerDianJinMain();
  await screensSettled();
  return ctrl.DianJinMain.ui!.com;
}

/**
 * Remaining purchases as texts, in the order free, lower, advanced.
 */
const timesLeft = (com: Component) => [1, 2, 3].map(at => com.tm(`text_remain${at}`).text);

it('gives free gold twice a day, and more gold as long as the player has diamonds', async () => {
  const com = await open();
  const before = game.player.count(gold);
  expect([timesLeft(com), com.tm('btn_get2.title').text]).toEqual([['2', '5', '5'], '20领取']);
  for (let time = 0; time < 2; time++) await tap(com.tm('btn_get1'));
  expect(game.player.count(gold)).toBe(before + 2 * 4200);
  expect([timesLeft(com), com.tmc('完成1').selectedPage]).toEqual([['0', '5', '5'], '是']);
  expect(gained).toEqual(Array(2).fill('4200(VIP0加成)'));

  // 25 diamonds pay for one purchase at 20. The 5 that are left do not cover another.
  game.change(player => {
    player.role.diamond = 25;
  });
  // Two taps at the same moment buy once and cause no tip. The separate tap after them is the one
  // that fails and shows a tip.
  await Promise.all([tap(com.tm('btn_get2')), tap(com.tm('btn_get2'))]);
  expect(game.tips).toEqual([]);
  await tap(com.tm('btn_get2'));
  expect([game.player.count(diamonds), timesLeft(com)]).toEqual([5, ['0', '4', '5']]);
  expect(game.tips).toHaveLength(1);
});

it('a VIP player gets more gold and can buy everything at once, until the next day', async () => {
  const com = await open();
  expect(com.tmc('一键点金').selectedPage).toBe('无');
  game.change(player => {
    Object.assign(player.role, { vipLevel: 2, diamond: 1000 });
  });
  // No tap is needed: the changed VIP level makes the open screen fetch again. The free amount
  // rises by a tenth, from 4200 to 4620.
  await screensSettled();
  expect([com.tmc('一键点金').selectedPage, com.tm('text_getNum1').text]).toEqual(['有', '4620']);

  const made = () => actionsSince(game.player, 'CmdPlayerPurchaseGoldReqMsg', 0);
  const before = made();
  await tap(com.tm('btn_quick'));
  const panel = UIMgr.instance.getAllRunning().at(-1)!.ui!.com;
  // The first test used one lower purchase, so 4 × 20 + 5 × 50 = 330 diamonds remain to be spent.
  expect(panel.tm('text_total').text).toBe('330');
  await tap(panel.tm('btn_sure'));
  // 1000 - 330 leaves 670. The free purchases were used up before, so the single confirmation
  // counts as 4 + 5 = 9 purchases.
  expect([game.player.count(diamonds), timesLeft(com), made() - before]).toEqual([670, ['0', '0', '0'], 9]);
  await tap(com.tm('btn_quick'));
  expect(game.tips).toEqual(['次数不足']);

  clock.now += day;
  // Lets the refresh timer of the open screen run, which fetches the counts of the new day.
  await clock.pass(1000);
  await screensSettled();
  expect(timesLeft(com)).toEqual(['2', '5', '5']);
});

it('asks again with the new total when the day has changed during the question', async () => {
  game.change(player => {
    Object.assign(player.role, { vipLevel: 2, diamond: 1000 });
  });
  const com = await open();
  await tap(com.tm('btn_get2'));
  await tap(com.tm('btn_quick'));
  const panel = () => UIMgr.instance.getAllRunning().at(-1)!.ui!.com;
  expect(panel().tm('text_total').text).toBe('330');
  clock.now += day;
  await tap(panel().tm('btn_sure'));
  // Confirming on the new day buys nothing: only the single purchase has been paid, 1000 - 20 =
  // 980. The new question covers the full counts, 5 × 20 + 5 × 50 = 350.
  expect([game.player.count(diamonds), panel().tm('text_total').text]).toEqual([980, '350']);
});

it('a second quick tap on the last free gold sends nothing', async () => {
  clock.now += day;
  const com = await open();
  // Uses the first of the two free purchases of the new day, so that one is left.
  await tap(com.tm('btn_get1'));
  const effect = vi.spyOn(DI.ModelMgr.ModelPlayer, 'CmdPlayerSystemEffectInfoReqMsgByKey');
  // A promise that never resolves holds `updateView` at its first wait. Only the redraw in
  // `easySendPurchaseGold` can then replace the button before the second tap.
  effect.mockReturnValue(new Promise(() => {}));
  for (let taps = 0; taps < 2; taps++) await tap(com.tm('btn_get1'));
  effect.mockRestore();
  expect([com.tmc('完成1').selectedPage, game.tips]).toEqual(['是', []]);
});
