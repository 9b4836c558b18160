/*
 * Tests widgets built from their real designs, which are loaded once before all tests. Each test
 * puts its widget on the root, drives it by pointer, event or property, and checks what it shows
 * or reports. Those that take presses are destroyed afterwards, as all presses land on the same
 * spot by default.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import type { ScrollPaneHeader } from '#app/game/chat-new/view-scroll-pane-header';
import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import { loadDesigns } from '#platform/ui/design-packages';
import { DropDown } from '#platform/ui/drop-down';
import { createObject } from '#platform/ui/factory';
import { setStrict } from '#platform/ui/strict';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { BtnLongTabOrClickType, type ViewBtnLongTabOrClick } from './choices/view-btn-long-tab-or-click';
import type { ViewPullDown } from './heroes/view-pull-down';

beforeAll(async () => {
  setStrict(true);
  UIExtendMgr.initUIExtend();
  await Promise.all(['公用0组件', '角色系统'].map(loadDesigns));
});

beforeEach(() => {
  clock.now += 1000;
});

/**
 * The type argument is a mere claim of the caller: the cast doesn't check which class the URL
 * yields.
 */
function show<Widget extends Component>(url: string): Widget {
  return root.addChild(createObject(url) as Widget);
}

function press(milliseconds: number, x = 20, y = 20): void {
  root.pointerDown(0, x, y);
  // Time passes while the pointer is down, so this is the length of the press.
  frames.turn(milliseconds);
  root.pointerUp(0, x, y);
}

it('a button distinguishes a tap from a long press', () => {
  const button = show<ViewBtnLongTabOrClick>('ui://公用0组件/公用_按钮_空_长按点击');
  const pressed = vi.fn();
  button.setEvent(pressed, undefined);
  press(100);
  press(800);
  // The long press must not count as a click too when it is released, so there are exactly two
  // calls.
  expect(pressed.mock.calls).toEqual([[BtnLongTabOrClickType.click], [BtnLongTabOrClickType.longTab]]);
  button.destroy();
});

it('a button with a cooldown ignores quick taps', () => {
  const button = show('ui://公用0组件/公用_按钮_空_时间');
  const tapped = vi.fn();
  button.setClick(tapped);
  // Taps end 200 ms apart and the cooldown is 500 ms. The first counts, the next two come 200 and
  // 400 ms after it, the fourth after 600 ms counts again, and the last two are ignored.
  for (let tap = 0; tap < 6; tap++) press(200);
  expect(tapped).toHaveBeenCalledTimes(2);
  button.destroy();
});

it('a drop-down keeps its choice if the new one is not allowed for the hero', () => {
  const camps = ['魏', '蜀', '吴', '神', '魔', '魂'];
  const pullDown = show<ViewPullDown>('ui://角色系统/组件_下拉');
  const picked = vi.fn();
  pullDown.init(camps, picked, 0, { star: 10 }, 5);
  const list = pullDown.tm('list', DropDown);
  const choose = (index: number): string => {
    list.selectedIndex = index;
    // Setting the index here stands for the player's choice, and the event is emitted by hand to
    // go with it.
    list.emit('changed');
    return list.text;
  };
  // Choosing 神 puts the text back to 魏, yet the callback below hears of that choice too.
  expect([choose(3), choose(4), choose(1)]).toEqual(['魏', '魔', '蜀']);
  expect(picked.mock.calls).toEqual([
    ['神', 3],
    ['魔', 4],
    ['蜀', 1],
  ]);
  pullDown.destroy();
});

it("a list's header tells what releasing it will do", () => {
  const header = show<ScrollPaneHeader>('ui://公用0组件/公用_组件_下拉刷新');
  const says = (height: number): string => {
    header.height = height;
    return header.tm('title').text;
  };
  expect([says(30), header.readyToRefresh]).toEqual(['下拉加载更多', false]);
  // The header becomes ready somewhere between the heights 30 and 80, and its text changes along
  // with that.
  expect([says(80), header.readyToRefresh]).toEqual(['松开立即加载', true]);
  // From here on the status decides: the header shows that it is loading and is not ready.
  header.setRefreshStatus(2);
  expect([says(60), header.readyToRefresh]).toEqual(['正在加载……', false]);
});
