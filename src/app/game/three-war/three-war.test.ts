/*
 * Opens the hall in a local game and checks its locks, badges and taps through the rendered cells.
 * Both tests share one game, and the second builds on the level that the first one leaves behind.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdRedPointType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { setBadge } from '#sandbox/red-dot/badges';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['element-plane'] });
  // Level 49 is below the 51 that the fourth campaign needs, so exactly one of the four starts
  // locked.
  game.change(player => void (player.role.level = 49));
});

async function openHall(): Promise<Component[]> {
  const { ThreeWarMain } = DI.CtrlMgr.CtrlThreeWar;
  ThreeWarMain.load();
  await screensSettled();
  return rowsOf(ThreeWarMain.ui!.com, 'list_mid');
}

const pagesOf = (fields: readonly Component[], name: string) =>
  fields.map(field => field.tmc(name).selectedPage);

it('each campaign shows what unlocks it, and opens as soon as the player has reached that', async () => {
  const fields = await openHall();
  expect(fields.map(field => field.tm('lb_name').text)).toEqual([
    '神魔遗址',
    '徐州之战',
    '夷陵之战',
    '七擒七纵',
  ]);
  expect([pagesOf(fields, '锁'), fields[3].tm('lb_unlock').text]).toEqual([
    ['否', '否', '否', '是'],
    '51级开启',
  ]);
  // A tap on a locked campaign only shows a tip and must leave the hall loaded.
  await tap(fields[3].tm('ld_bg'));
  expect([game.tips, DI.CtrlMgr.CtrlThreeWar.ThreeWarMain.isLoad]).toEqual([['51级解锁'], true]);

  game.change(player => void (player.role.level = 51));
  await screensSettled();
  // These are the cells from before the level change, so this passes only if the open hall redraws
  // them itself.
  expect(pagesOf(fields, '锁')).toEqual(['否', '否', '否', '否']);
  game.change(player => setBadge(player, CmdRedPointType.yi_ling, 2));
  // `showBadges` takes no argument and rereads each row in view, whichever badge the event names.
  DI.CtrlMgr.CtrlRedDot.eventProxy.execute(RedDotType.RDXuZhouAll, RedDotType.RDXuZhouAll);
  expect(pagesOf(fields, '红点')).toEqual(['有', '无', '有', '无']);
});

it('the hall stays open only below the seven captures', async () => {
  const { CtrlThreeWar } = DI.CtrlMgr;
  // The mocks replace the access to both campaigns, so a tap is counted without opening a real
  // one.
  const [captures, war] = [
    vi.spyOn(DI.CtrlMgr, 'getCtrlQQQZ').mockResolvedValue(undefined),
    vi.spyOn(DI.CtrlMgr, 'getYiLingWar').mockResolvedValue(undefined),
  ];
  const fields = await openHall();
  // The fourth campaign is open only because the previous test raised the level to 51. It has to
  // be tapped first, since the other tap unloads the hall.
  await tap(fields[3].tm('ld_bg'));
  expect([captures.mock.calls.length, CtrlThreeWar.ThreeWarMain.isLoad]).toEqual([1, true]);
  await tap(fields[2].tm('ld_bg'));
  expect([war.mock.calls.length, CtrlThreeWar.ThreeWarMain.isLoad]).toEqual([1, false]);
});
