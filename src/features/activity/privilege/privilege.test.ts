/*
 * Runs the privilege screen headlessly against a local game and compares what the pages show with
 * the player's state. One game serves all tests, so purchases carry over from one test to the
 * next. The helpers read the screen anew at each call, which lets a test look again after a
 * purchase without reopening the page.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { listedLines } from '#app/utils/listed-lines';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { hasBought } from '#sandbox/economy/offers';
import { systemEffect } from '#sandbox/economy/privileges';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['vip'] });
  await import('..');
  game.payAtOnce();
});

const hall = () => DI.CtrlMgr.CtrlActivity!.activityGloryPrivilege;
const tablets = () => rowsOf(hall().ui!.com, 'list_pageBtn');
const names = () => tablets().map(tablet => tablet.tmc('类型').selectedPage);

/**
 * Returns the page that runs once the screens have settled. For a card that isn't listed, this is
 * another card's page, since the layer falls back to the first one.
 */
async function openCard(card: PrivilegeType): Promise<Component> {
  DI.CtrlMgr.CtrlActivity!.showLayerActivityGloryPrivilege(card);
  await screensSettled();
  return hall().getRunningTab()!.ui!.com;
}

const linesOn = (page: Component) => rowsOf(page, 'list_teQuan').map(row => row.tm('title').text);

it.each([
  ['引言<ul/>一<li/>二<li/><ul/>三', ['一', '二', '三']],
  ['只有引言', []],
  [undefined, []],
])('extracts the list items of a description: %s', (text, lines) => {
  expect(listedLines(text)).toEqual(lines);
});

it('a card with several tiers shows what the next tier adds, and only the best tier counts', async () => {
  const page = await openCard(PrivilegeType.SaoDangTeQuan);
  expect(names()).not.toContain('冲级特权');
  const free = () => systemEffect(game.player, 'fastOnHookFreeCount');
  const shown = () => [linesOn(page)[0], page.tm('btn_buy').text, page.tmc('已购买').selectedPage];
  // Read before the first purchase, so it holds the VIP share alone.
  const vip = free();
  expect(shown()).toEqual([`免费快速作战:${vip}[color=#00FF00]+1[/color]`, '30元', '否']);
  await tap(page.tm('btn_buy'));
  const bought = free();
  expect(bought).toBeGreaterThan(vip);
  expect(shown().slice(1)).toEqual(['68元', '否']);
  await tap(page.tm('btn_buy'));
  // Buys the third tier. No further one follows, so the page stays on it and turns to bought.
  await tap(page.tm('btn_buy'));
  expect(shown().slice(1)).toEqual(['128元', '是']);
  const ofVip = DI.Ref.RefMgrvipLevelRef.getRef('id', game.player.role.vipLevel)!.effect;
  // The last tier's 3 replaces the smaller amounts. Adding up the tiers would give at least 1 + 3
  // = 4 before the VIP share.
  expect(free()).toBe(3 + ofVip.find(({ type }) => type === 2)!.number);
  expect(names()).toContain('冲级特权');
});

it('a card for thirty days mails its goods daily, and can be bought again afterwards', async () => {
  const page = await openCard(PrivilegeType.TianXuanTeQuan);
  const letters = () => mailsOf(game.player).filter(({ title }) => title.startsWith('天选特权')).length;
  const look = () => DI.ModelMgr.ModelRecharge.cmdVipInfoReqMsg();
  await tap(page.tm('btn_buy'));
  expect([letters(), page.tmc('已购买').selectedPage]).toEqual([1, '是']);
  clock.now += day;
  await look();
  // A second request on the same day must not send another mail.
  await look();
  expect(letters()).toBe(2);
  // After an absence, one mail holds the goods of all missed days.
  clock.now += 29 * day;
  // Now 30 days after the purchase. The first two mails covered days 0 and 1, so days 2 to 29
  // remain: 28 days at 60 each, 1680 in one mail.
  await look();
  const late = mailsOf(game.player).at(-1);
  expect([late?.title, late?.goods[0].number]).toEqual(['天选特权：28日供奉', 28 * 60]);
  expect(hasBought(game.player, RechargeType.Privilege, PrivilegeType.TianXuanTeQuan)).toBe(false);
});

it('hides cards that the player has no use for yet', async () => {
  await openCard(PrivilegeType.ZhiZunZhongShenKa);
  expect(names()).not.toContain('精炼特权');
  game.change(player => void (player.role.level = 50));
  await openCard(PrivilegeType.ZhiZunZhongShenKa);
  // The answer fires the event on which the layer filters its cards again, now for level 50.
  await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(801);
  expect(names()).toContain('精炼特权');
});
