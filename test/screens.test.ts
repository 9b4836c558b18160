/*
 * Loads screens through their proxies in a headless display, waits until they settle, operates
 * them by taps or calls, and checks what is shown or still loaded. The first and last tests share
 * the `legion` proxy, so each leaves it unloaded. `ui` is read only after `screensSettled` or a
 * tap has been awaited.
 */
import { expect, it, vi } from 'vitest';
import { TimeUtil } from '#app/utils/time-util';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { setStrict } from '#platform/ui/strict';
import { clock } from './headless/clock';
import { countLeftovers } from './headless/leftovers';
import { screensSettled, tap } from './headless/screens';
import { Caravan } from './screens/caravan';
import { DrawTask } from './screens/draw-task';
import { Legion } from './screens/legion';
import { LegionReward } from './screens/legion-reward';

setStrict(true);
vi.spyOn(console, 'log').mockImplementation(() => {});

const legion = UIProxyMgr.instance.addUIProxy(Legion);
const merits = [{ name: '拔山客', power: '312.8万', merit: 10_000, state: '已领取' as const }];
const tasks = [{ goods: '兵书', count: 5, done: 10, times: 10 }];

it('opens a screen and its tabs, opens a panel and closes all again', async () => {
  legion.load({ merits, tasks, endTime: TimeUtil.nowSec() + 60 });
  await screensSettled();
  const { com } = legion.ui!;
  expect(com.tm('tabPage').width).toBe(720);

  await tap(com.tm('犒赏'));
  const reward = legion.ui!.runingTab!.com;
  // 100 turns of 100 ms use up 10 of the 60 seconds, so at most 50 are left. The pattern admits 40
  // to 50, as loading and taps can take time, too.
  for (let i = 0; i < 100; i++) clock.turn(100);
  expect(reward.tm('text_left').text).toMatch(/00:00:(4\d|50)$/);

  await tap(reward.tm('btn_draw'));
  const panel = UIProxyMgr.instance.getUIProxy(DrawTask)!;
  expect(panel.parent).toBe(legion);
  await tap(com.tm('btn_back'));
  expect([panel.isLoad, legion.isLoad]).toEqual([false, true]);
  await tap(com.tm('btn_back'));
  expect(UIMgr.instance.getUILen()).toBe(0);
});

it('a dialog closes after the server has accepted', async () => {
  const caravan = UIProxyMgr.instance.addUIProxy(Caravan);
  const buy = vi.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  caravan.load({ goods: [], price: 680, owned: 1400, buy });
  await screensSettled();
  const { com } = caravan.ui!;
  // Three taps end at 2, because 1400 owned pays for two at 680 (1360) but not for three (2040).
  for (let i = 0; i < 3; i++) await tap(com.tm('btn_more'));
  expect([com.tm('text_count').text, com.tm('text_price').text]).toEqual(['2', '1360']);
  await tap(com.tm('btn_buy'));
  expect(caravan.isLoad).toBe(true);
  await tap(com.tm('btn_buy'));
  // The refused purchase keeps the dialog open with its count, so both calls ask for 2.
  expect([caravan.isLoad, buy.mock.calls]).toEqual([false, [[2], [2]]]);
});

it('opening and closing screens 200 times leaves nothing behind', async () => {
  const round = async () => {
    legion.load({ merits, tasks, endTime: TimeUtil.nowSec() + 60 });
    await screensSettled();
    legion.switchTab(LegionReward);
    legion.addPanel(DrawTask, tasks);
    await screensSettled();
    legion.unload();
    await screensSettled();
  };
  // Anything that is created once and then kept belongs in the baseline, so one round runs before
  // the count. A single object left per round would then add up to 200.
  await round();
  const before = countLeftovers();
  for (let i = 0; i < 200; i++) await round();
  expect(countLeftovers()).toEqual(before);
});
