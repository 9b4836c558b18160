/*
 * Builds small lists from designs registered on the spot, adds them to the shared root and checks
 * which rows exist, what they were filled with and where they lie. Tests reach the lists through
 * their public methods, through the scroll pane and through simulated pointer events, and turn
 * frames by hand to let animations and drags advance. Expected numbers follow from the designs: a
 * list of 400 × 500 and rows 50 high unless a test picks others, so a change to those sizes
 * changes most results below.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { clearDisplay, tapAt } from '#test/headless/display';
import { frames } from '../time/time';
import { Button } from './button';
import type { Component } from './component';
import type { ChildData, ComponentData, ListChild } from './design-data';
import { addPackage, createObject } from './factory';
import './kinds';
import { List } from './list';
import { setStrict } from './strict';
import { root } from './ui-root';

const row = (width: number, height: number, children: ChildData[] = []): ComponentData => ({
  width,
  height,
  children,
});
/**
 * Covers the right quarter of a row, so a tap at x = 350 hits it, while one at x = 10 hits just
 * the row.
 */
const key: ChildData = {
  kind: 'component',
  name: 'btn_get',
  box: [300, 0, 100, 50],
  component: row(100, 50),
};

/** Creates a list of 400 × 500 in the upper left corner. */
function makeList(design: Partial<ListChild> = {}): List {
  // The package is added again with each call because the design of 表 carries the overrides of the
  // calling test. Adding 表 to the root is what lets pointer events reach the list.
  addPackage('测试', {
    行: row(400, 50, [key]),
    高行: row(400, 150),
    格: { ...row(90, 90), as: 'button', controllers: { button: ['up', 'down'] } },
    表: {
      ...row(400, 500),
      children: [{ kind: 'list', name: 'list', box: [0, 0, 400, 500], item: 'ui://测试/行', ...design }],
    },
  });
  return root.addChild(createObject('ui://测试/表')!).tm('list', List);
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
/**
 * Reads back what `show` stored in the rows, in child order, which reveals the item that each row
 * currently stands for.
 */
const shown = (list: List) => list.children.map(child => child.getUserData<number>('data'));
const show = (_index: number, component: Component, data: number) => component.setUserData({ data });

/**
 * Moves in equal steps with a frame after each. The pointer stays down at the end, so the caller
 * can move it further or has to release it.
 */
function drag(from: [number, number], to: [number, number], steps = 4): void {
  root.pointerDown(0, ...from);
  for (let step = 1; step <= steps; step++) {
    const share = step / steps;
    root.pointerMove(0, from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share);
    frames.turn(16);
  }
}

/**
 * Turns 200 frames of 16, which gives scroll animations and the movement after a drag time to end.
 */
function settle(): void {
  for (let i = 0; i < 200; i++) frames.turn(16);
}

// Each list goes to the same corner of the one root, so a list left from an earlier test could
// take the taps meant for the next.
beforeEach(() => {
  setStrict(true);
  clearDisplay();
});

it('a list with a row class throws if the design uses another class', () => {
  const list = makeList({ item: 'ui://测试/格' }).of(Button);
  list.init(undefined, (index, cell) => {
    cell.selected = index === 1;
  });
  expect(() => list.update(numbers(2))).not.toThrow();
  // The rows of the default design are plain components. The class is checked outside the guarded
  // call of the fill function, so the error gets through to the caller of `update`.
  expect(() => makeList().of(Button).update(numbers(1))).toThrow('not a Button');
});

describe('a virtual list', () => {
  it('only has the visible rows, in order, and reuses them for other items', () => {
    const list = makeList({ gap: 10 });
    const fill = vi.fn(show);
    list.initVirtualList(undefined, fill);
    list.update(numbers(1000));
    // With the gap, rows start every 60: row 8 at 480 is still visible, row 9 at 540 is not.
    expect(shown(list)).toEqual(numbers(9));
    const made = new Set(list.children);

    // Row 500 starts exactly here. The jump leaves no old row in range, so the new ones have to
    // come from the pool, except for one or two.
    list.scrollPane.posY = 60 * 500;
    expect(shown(list).slice(0, 9)).toEqual(numbers(9).map(index => index + 500));
    expect(list.children.filter(child => !made.has(child)).length).toBeLessThan(3);
    expect(list.childIndexToItemIndex(list.itemIndexToChildIndex(503))).toBe(503);
    expect(list.itemIndexToChildIndex(0)).toBe(-1);

    fill.mockClear();
    // One unit further, the same rows are wanted and all are up to date, so none is filled.
    // Refreshing marks them as outdated and fills each once.
    list.scrollPane.posY += 1;
    expect(fill).not.toHaveBeenCalled();
    list.refreshVirtualList();
    expect(fill).toHaveBeenCalledTimes(list.numChildren);
  });

  it('keeps its scroll position when the data change, and scrolls back if they end earlier', () => {
    const list = makeList();
    list.initVirtualList(undefined, show);
    list.update(numbers(100));
    list.scrollPane.posY = 1000;
    list.update(numbers(50));
    // 50 rows are 2500 long, so 1000 is still within the limit of 2000. With 12 rows of 600 in
    // total, the limit drops to 100.
    expect(list.scrollPane.posY).toBe(1000);
    list.update(numbers(12));
    expect([list.scrollPane.posY, shown(list).at(-1)]).toEqual([100, 11]);
    list.update(undefined);
    expect([list.scrollPane.posY, list.numChildren]).toEqual([0, 0]);
    // There is data for one row only. The other two are still created and filled with `undefined`.
    list.update2(3, [7]);
    expect(shown(list)).toEqual([7, undefined, undefined]);
  });

  it("doesn't jump while it measures rows of different kinds and heights", () => {
    const list = makeList();
    const fill = (index: number, component: Component) => {
      component.setUserData({ data: index });
      component.height = 50 + (index % 5) * 20;
    };
    // Sums the real heights 50, 70, 90, 110, 130, which repeat every five rows: 450 per group,
    // 18000 for all 200. The list starts from the designed height and learns these as rows get
    // shown.
    const heightsUpTo = (index: number) => numbers(index).reduce((sum, at) => sum + 50 + (at % 5) * 20, 0);
    list.initVirtualList(undefined, fill, undefined, index =>
      index % 2 ? 'ui://测试/高行' : 'ui://测试/行',
    );
    list.update(numbers(200));
    list.scrollToView(199);
    expect(shown(list).at(-1)).toBe(199);
    expect(list.scrollPane.isBottomMost).toBe(true);

    // When scrolling up, visible rows stay in place although rows above them are measured for the first time.
    while (list.scrollPane.posY > 0) {
      // Remembers a visible row before each step. It must move down by exactly 40, even if rows
      // above turn out taller than estimated. The check is skipped if the row was retired, or at
      // the top, where the last step may be shorter.
      const [first] = list.children;
      const before = first.localToGlobal().y;
      list.scrollPane.posY -= 40;
      if (first.parent && list.scrollPane.posY > 0) expect(first.localToGlobal().y).toBe(before + 40);
    }
    expect(list.scrollPane.overlapHeight).toBe(heightsUpTo(200) - 500);

    list.getChildAt(0).height += 100;
    // Row 0 grew from 50 to 150 by itself, so the list must measure it again and move the next row
    // down.
    expect(list.getChildAt(1).y).toBe(150);
  });

  it('scrolls to a row immediately, animated, or to the top of the list', () => {
    const list = makeList();
    list.initVirtualList(undefined, show);
    list.update(numbers(100));
    const at = () => list.scrollPane.posY;
    // Row 5 spans 250 to 300 and is visible already. Row 20 ends at 1050, so the list scrolls by
    // just enough: 1050 − 500 = 550.
    list.scrollToView(5);
    expect(at()).toBe(0);
    list.scrollToView(20);
    expect(at()).toBe(550);
    list.scrollToView(40, false, true);
    expect(at()).toBe(2000);
    // The index is limited to the last row, 99, which ends at 5000.
    list.scrollToView(1000);
    expect(at()).toBe(4500);
    list.scrollToView(0, true);
    frames.turn(100);
    expect(at()).toBeGreaterThan(0);
    expect(at()).toBeLessThan(4500);
    settle();
    expect(at()).toBe(0);

    list.scrollToView(90, true);
    frames.turn(100);
    // The target is worked out from the current rows, so the animation ends at row 29 instead of
    // 90: 1500 − 500 = 1000. With no rows left, the target is the current position.
    list.update(numbers(30));
    settle();
    expect(at()).toBe(1000);
    list.scrollToView(0, true);
    list.update([]);
    settle();
    expect(at()).toBe(0);
  });

  it('fills rows that contain lists', () => {
    addPackage('内', {
      日: {
        ...row(400, 60),
        hug: 10,
        children: [
          { kind: 'list', name: 'list_log', box: [0, 40, 400, 0], item: 'ui://测试/行', hug: true, gap: 5 },
        ],
      },
    });
    const list = makeList({ item: 'ui://内/日' });
    const logs = [1, 4, 0, 2, 8, 3, 1, 1, 2, 5];
    const fill = (_index: number, day: Component, log: number) => {
      const inner = day.tm('list_log', List);
      inner.init(undefined, show);
      inner.update(numbers(log));
    };
    list.initVirtualList(undefined, fill);
    list.update(logs);
    // The inner list starts at 40 and 10 are left below it. One log gives 40 + 50 + 10 = 100, four
    // give 265, and none gives 50, less than the designed 60.
    const heights = logs.map(log => 50 + Math.max(log * 55 - 5, 0));
    expect(list.children.map(day => day.height)).toEqual(heights.slice(0, list.numChildren));
    list.scrollPane.scrollBottom();
    expect(list.children.map(day => day.height)).toEqual(heights.slice(-list.numChildren));
    expect(list.scrollPane.overlapHeight).toBe(heights.reduce((sum, height) => sum + height) - 500);
  });
});

describe('layouts', () => {
  it('wrap rows into lines, centre them and fit the list to its content', () => {
    const list = makeList({ item: 'ui://测试/格', layout: 'wrap', gap: 10, crossGap: 20, align: 'centre' });
    list.numItems = 6;
    const places = list.children.map(({ x, y }) => [x, y]);
    // Four cells take 4 × 90 + 3 × 10 = 390, which leaves 5 on either side. The two in the second
    // line take 190 and start at 105.
    expect(places).toEqual([
      [5, 0],
      [105, 0],
      [205, 0],
      [305, 0],
      [105, 110],
      [205, 110],
    ]);
    list.fitContent();
    expect(list.height).toBe(200);
  });

  it('are shorter than designed while there are few rows', () => {
    const list = makeList({ shrinks: true });
    expect(list.height).toBe(500);
    list.initVirtualList(undefined, show);
    const heights = [3, 30, 0, 2].map(count => {
      list.update(numbers(count));
      return list.height;
    });
    // 30 rows would need 1500 but stop at the designed 500. Growing back from 0 to 100 shows that
    // an empty list still finds its rows.
    expect(heights).toEqual([150, 500, 0, 100]);
    expect(shown(list)).toHaveLength(2);
  });

  it('place rows side by side and fit the width to a number of them', () => {
    const list = makeList({ item: 'ui://测试/格', layout: 'row', gap: 10 });
    list.numItems = 0;
    list.fitContent(5);
    expect(list.width).toBe(0);
    list.initVirtualList(undefined, show);
    list.update(numbers(8));
    list.fitContent(5);
    // Five cells and four gaps: 5 × 90 + 4 × 10. All eight take 790, so the last scroll position
    // is 790 − 490 = 300.
    expect([list.width, list.numChildren]).toEqual([490, 5]);
    list.scrollPane.percX = 1;
    expect([list.scrollPane.posX, shown(list).at(-1)]).toEqual([300, 7]);
  });
});

describe('taps', () => {
  it("call the row's handler, unless a child of the row handles the tap or it was a scroll", () => {
    const list = makeList();
    const [onRow, onKey] = [vi.fn(), vi.fn()];
    list.initVirtualList(undefined, (_, component) => component.tm('btn_get').setClick(onKey), onRow);
    list.update(numbers(100).map(index => `第${index}`));
    list.scrollPane.posY = 500;
    // At a scroll position of 500, y = 60 lies at 560 in the content, which is row 11. The shift
    // by 2 before release still counts as a tap.
    root.pointerDown(0, 10, 60);
    root.pointerUp(0, 12, 62);
    expect(onRow.mock.calls[0].slice(0, 3)).toEqual([
      11,
      list.getChildAt(list.itemIndexToChildIndex(11)),
      '第11',
    ]);
    tapAt(350, 60);
    drag([10, 60], [10, 30]);
    root.pointerUp(0, 10, 30);
    expect([onRow.mock.calls.length, onKey.mock.calls.length]).toEqual([1, 1]);
  });

  it('continue scrolling when the touched row is reused for another item', () => {
    const list = makeList();
    list.initVirtualList(undefined, show);
    list.update(numbers(100));
    // Starts on row 9 and scrolls so far that this row leaves the list while the pointer is down.
    drag([10, 480], [10, -500]);
    expect(list.itemIndexToChildIndex(9)).toBe(-1);
    const { posY } = list.scrollPane;
    root.pointerMove(0, 10, -600);
    expect(list.scrollPane.posY).toBe(posY + 100);
    root.pointerUp(0, 10, -600);
    settle();
    // The last move accounts for 100; the rest must come from movement that goes on after the
    // release.
    expect(list.scrollPane.posY).toBeGreaterThan(posY + 200);
  });

  it.each([
    ['single', [10, 190], [2]],
    ['multiple', [10, 100, 190, 100], [0, 2]],
    ['none', [10], []],
  ] as const)('select rows: %s', (selection, taps, selected) => {
    const list = makeList({ item: 'ui://测试/格', selection });
    list.numItems = 3;
    // Cells are 90 high without a gap, so 10, 100 and 190 hit items 0, 1 and 2. The second tap at
    // 100 deselects item 1 again.
    for (const y of taps) tapAt(10, y);
    expect(list.selectedIndexes).toEqual(selected);
    const down = list.children.filter(child => child.tmc('button').selectedPage === 'down');
    expect(down.map(child => list.getChildIndex(child))).toEqual(selected);
  });
});
