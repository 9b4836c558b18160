/*
 * Taps buttons around the main city screen in one shared client and checks that each tap has
 * exactly one visible outcome, either a screen or a tip. The client starts once in the city, so
 * the cases run on the same state, and each one has to close what it opened before the next
 * begins.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Client } from './headless/client';

let client: Client;
const showTip = vi.fn();

beforeAll(async () => {
  client = await Client.startInCity('activity', 'activity-center', 'welfare-center', 'system-task');
  // The replacement swallows the tip and records it, so a button that refuses to open its screen
  // still counts as having answered.
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showTip').mockImplementation(showTip);
});

/**
 * `MainCity` is left out because it stays open beneath the others; the list is therefore empty
 * when the player is back in the city.
 */
const openScreens = () =>
  UIMgr.instance.getAllRunningByNotRedsident().filter(({ className }) => className !== 'MainCity');

it.each([
  ...['btn_role', 'btn_vip', 'btn_addCoin', 'btn_addGold'].map(name => `MainUITop.角色资源栏.${name}`),
  ...['排行', '邮件', '好友', '任务', '系统手册'].map(name => `MainUIRight.com.按钮_功能_${name}`),
  ...['英雄', '背包', '神兵', '副本', '联盟'].map(name => `MainUIBottom.按钮_功能_${name}`),
  ...['YUEQIANDAO', 'HUODONGZHONGXIN', 'FIRST_CHARGE', 'SUPER_GIFT', '5501'].map(
    name => `MainUITopRight.${name}`,
  ),
  'MainUIChat.按钮_功能_聊天',
])('%s opens a screen or explains why not', async key => {
  // The bottom bar has a tap cooldown.
  await client.pass(300);
  // Cleared after the wait, so that a tip shown during those frames isn't counted for this button.
  showTip.mockClear();
  await client.tap(key);
  // One screen without a tip gives 1 + 0, and a tip alone gives 0 + 1. A screen together with a
  // tip gives 2 and fails the case.
  const ways = () => openScreens().length + showTip.mock.calls.length;
  expect(await client.until(ways, `what ${key} leads to`)).toBe(1);
  // `openScreens` builds a new array by filtering, so unloading screens doesn't disturb this loop.
  for (const screen of openScreens()) screen.unload();
  await client.until(() => !openScreens().length, 'the city');
});
