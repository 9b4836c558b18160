/*
 * Drives the reward popup with taps and checks its order, merging and queue. `shownGoods` reads
 * the rows as name and amount, so one comparison covers both.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { frames } from '#platform/time/time';
import { List } from '#platform/ui/list';
import { setStrict } from '#platform/ui/strict';
import { createServices } from '#test/headless/create-services';
import { screensSettled, tap } from '#test/headless/screens';

setStrict(true);
vi.spyOn(console, 'log').mockImplementation(() => {});
beforeAll(() => {
  createServices();
  UIExtendMgr.initUIExtend();
});

const { gold, diamonds } = Currency;

/** Returns the names and amounts in the popup. */
function shownGoods(): string[] {
  // `ui` is there while a popup is loaded, so call this with one open.
  const list = DI.CtrlMgr.CtrlTip.rewardGet.ui!.com.tm('list_goods', List);
  return list.children.map(row => {
    return `${row.tm('com_goods.text_name').text} ${row.tm('com_goods.com_item.lb_num').text}`;
  });
}

it('shows rewards one after another, the best goods first, each kind once', async () => {
  const { CtrlTip } = DI.CtrlMgr;
  const closed = vi.fn();
  DI.DIEvent.addEvent(DIEventType.RewardGetClose, undefined, closed);
  // An empty list opens no popup and, as the final count shows, sends no close event.
  CtrlTip.showRewardGet([]);
  expect(CtrlTip.rewardGet.isLoad).toBe(false);
  const goods = [
    { refId: gold, number: 5 },
    { refId: diamonds, number: 1 },
    { refId: gold, number: 7 },
  ];
  CtrlTip.showRewardGet(goods);
  // Requested while the first popup is still loading, so it has to wait in the queue.
  CtrlTip.showRewardSpGet([{ refId: diamonds, number: 9 }]);
  await screensSettled();
  // The gold of 5 and 7 is merged into 12, and the diamonds come first because of their higher
  // quality.
  expect(shownGoods()).toEqual(['元宝 1', '铜钱 12']);

  // The first tap happens while the goods are still appearing.
  const { com } = CtrlTip.rewardGet.ui!;
  await tap(com);
  expect(shownGoods()).toEqual(['元宝 1', '铜钱 12']);
  // With all goods shown, this tap closes the popup and the queued one takes its place.
  await tap(com);
  expect(shownGoods()).toEqual(['元宝 9']);
  // These 160 ms let the single row finish arriving, so that one tap is enough to close.
  for (let frame = 0; frame < 10; frame++) frames.turn(16);
  await tap(CtrlTip.rewardGet.ui!.com);
  expect([closed.mock.calls.length, CtrlTip.rewardGet.isLoad]).toEqual([2, false]);
});
