/*
 * Tests the UI toolkit with small designs written in place: finding, ordering and laying out
 * children, controller pages, touches and transitions. `make` registers a design as a package and
 * creates its component by address. Tests with touches also add the component to the root, where
 * taps and pointer events enter. Animations and long presses advance when a test turns the frame
 * clock by some milliseconds.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { clearDisplay, tapAt } from '#test/headless/display';
import { frames, slowFrames } from '../time/time';
import type { ChildData, ComponentData, TransitionStep } from './design-data';
import { addPackage, createObject } from './factory';
import './kinds';
import { Button } from './button';
import type { Component } from './component';
import { makeDraggable } from './drag';
import { onLongPress } from './press-hold';
import { setStrict } from './strict';
import { root } from './ui-root';

/**
 * `empty` is declared further down, which works because it is read when `box` is called.
 */
const box = (name: string, more: Partial<ChildData> = {}): ChildData =>
  ({ kind: 'component', name, box: [0, 0, 100, 50], component: empty, ...more }) as ChildData;
const empty: ComponentData = { width: 100, height: 50, children: [] };

function make(design: Partial<ComponentData>): Component {
  addPackage('测试', { 组件: { width: 400, height: 400, children: [], ...design } });
  return createObject('ui://测试/组件')!;
}

beforeEach(() => {
  // Lets the lookups of missing names throw, which the `toThrow` checks need.
  setStrict(true);
  clearDisplay();
});

describe('children', () => {
  it('are found by dotted paths; an error names a missing child and its screen', () => {
    const inner = { ...empty, children: [box('按钮_领取')] };
    const com = make({ children: [box('com_get', { component: inner } as never)] });
    expect(com.tm('com_get.按钮_领取').name).toBe('按钮_领取');
    expect(com.find('com_get.没有')).toBeUndefined();
    expect(() => com.tm('com_get.没有')).toThrow('ui://测试/组件.com_get.没有');
    expect(() => com.tmc('状态')).toThrow('ui://测试/组件.状态');
  });

  it('are drawn by sorting order, those with the same order as they were added', () => {
    const com = make({ children: [box('a'), box('b'), box('c')] });
    com.tm('a').sortingOrder = 5;
    com.addChildAt(make({}), 0).name = 'd';
    com.tm('c').sortingOrder = -1;
    // `d` and `b` share order 0, and `d` comes first because it was inserted at index 0. `c` at −1
    // precedes them, `a` at 5 follows.
    expect(com.children.map(child => child.name)).toEqual(['c', 'd', 'b', 'a']);
    expect(com.view.children).toEqual(com.children.map(child => child.view));
  });

  it('follow the size of their parent', () => {
    const com = make({
      children: [box('right', { growth: [1, 0, 0, 0] }), box('wide', { growth: [0, 1, 0.5, 0] })],
    });
    // The parent grows by 100 and 200 from its designed 400 × 400. `wide` takes the whole extra
    // width, 100 + 100 = 200, and moves down by half of the extra height, 0.5 × 200 = 100.
    com.setSize(500, 600);
    expect(com.tm('right').x).toBe(100);
    expect([com.tm('wide').width, com.tm('wide').y]).toEqual([200, 100]);
  });

  it('stay in a column that closes the gap of a hidden child', () => {
    const com = make({
      children: [box('words'), box('no', { box: [0, 50, 50, 50] }), box('yes', { box: [50, 50, 50, 50] })],
      flows: [{ direction: 'column', gap: 0, align: 'start', items: [[0], [1, 2]] }],
    });
    com.tm('no').visible = false;
    // The height changes while `no` is hidden. The row of `no` and `yes` must move from 50 to 80
    // as a whole, including the child that returns later.
    com.tm('words').height = 80;
    com.tm('no').visible = true;
    expect([com.tm('no').y, com.tm('yes').y]).toEqual([80, 80]);
  });
});

describe('pages', () => {
  it('show, hide and change children, and restore them', () => {
    const com = make({
      controllers: { 状态: ['无', '有', '已领取'] },
      children: [
        box('红点', { shownOn: { 状态: ['有'] } }),
        box('key', { changes: { 状态: { 已领取: { x: 30, alpha: 0.5 } } } }),
      ],
    });
    expect(com.tm('红点').shown).toBe(false);
    com.setSelectedPage('状态', 1);
    expect(com.tm('红点').shown).toBe(true);
    com.setSelectedPage('状态', '已领取');
    expect([com.tm('key').x, com.tm('key').alpha]).toEqual([30, 0.5]);
    // This page has no changes for `key`, so the designed x of 0 and alpha of 1 must come back.
    com.tmc('状态').selectedPage = '无';
    expect([com.tm('key').x, com.tm('key').alpha]).toEqual([0, 1]);
    expect(() => com.setSelectedPage('状态', '没有')).toThrow('状态=没有');
  });

  it('create children when they become visible or are accessed, at their designed positions', () => {
    const com = make({
      controllers: { 状态: ['无', '有'] },
      children: [
        box('ground', { hidden: true }),
        box('a'),
        box('mark', { shownOn: { 状态: ['有'] }, growth: [1, 0, 0, 0], changes: { 状态: { 有: { y: 7 } } } }),
        box('b'),
        box('mark', { hidden: true }),
      ],
    });
    // Reads `present`, which lists the children created so far. Reading `children` or calling `tm`
    // would create more and spoil the check.
    const made = () => com.present.map(child => child.name);
    expect(made()).toEqual(['a', 'b']);
    // `mark` doesn't exist yet when the width changes. Once its page creates it, it must have
    // caught up: x is 0 + 1 × 30 = 30, and the page sets y to 7.
    com.width += 30;
    com.addChild(make({})).name = 'added';
    com.setSelectedPage('状态', '有');
    expect(made()).toEqual(['a', 'mark', 'b', 'added']);
    const { x, y, shown } = com.present[1];
    expect([x, y, shown]).toEqual([30, 7, true]);
    expect(com.tm('ground').shown).toBe(false);
    // Two children are called `mark`. The name leads to the first, at index 2 of the design.
    expect(com.tm('mark')).toBe(com.children[2]);
    expect(com.children.map(child => child.name)).toEqual(['ground', 'a', 'mark', 'b', 'mark', 'added']);
  });

  it('are selected by tabs, which show the current page', () => {
    const tab = { ...empty, as: 'button' as const, controllers: { button: ['up', 'down'] } };
    const com = make({
      controllers: { 分页: ['甲', '乙'] },
      children: [
        box('甲', { component: tab, picks: ['分页', '甲'] } as never),
        box('乙', { component: tab, picks: ['分页', '乙'], box: [100, 0, 100, 50] } as never),
      ],
    });
    root.addChild(com);
    // x 150 lies in the second tab, which spans 100 to 200.
    tapAt(150, 20);
    expect(com.tmc('分页').selectedPage).toBe('乙');
    expect(com.tm('乙', Button).selected).toBe(true);
    expect(com.tm('甲', Button).selected).toBe(false);
  });
});

describe('touches', () => {
  it('a tap reaches the innermost object with a listener, despite scale, rotation and pivot', () => {
    const com = make({ children: [box('key')] });
    root.addChild(com);
    const [onCom, onKey] = [vi.fn(), vi.fn()];
    com.setClick(onCom);
    com.tm('key').setClick(onKey);
    com.tm('key').setPivot(0.5, 0.5);
    // The pivot isn't the anchor, so this still places the upper left corner. The centre is at 100
    // + 50 and 100 + 25.
    com.tm('key').setPosition(100, 100);
    com.tm('key').rotation = 90;
    com.tm('key').setScale(2, 2);
    // Rotated about its centre (150, 125) and scaled by 2, the button covers x 100 to 200 and y 25 to 225.
    tapAt(110, 30);
    expect([onKey.mock.calls.length, onCom.mock.calls.length]).toEqual([1, 0]);
    // This point is left of the button but inside the component, whose click listener makes its
    // whole box receive taps.
    tapAt(90, 110);
    expect([onKey.mock.calls.length, onCom.mock.calls.length]).toEqual([1, 1]);
  });

  it('hidden and disabled objects get no taps, greyed ones do', () => {
    const com = root.addChild(make({ children: [box('key')] }));
    const onTap = vi.fn();
    com.tm('key').setClick(onTap);
    com.tm('key').grayed = true;
    tapAt(10, 10);
    com.tm('key').enabled = false;
    tapAt(10, 10);
    com.tm('key').enabled = true;
    com.tm('key').visible = false;
    tapAt(10, 10);
    // Of the three taps, the one on the grey button counts. Disabling also clears `touchable`, and
    // enabling it again leaves hiding as the sole reason for the last miss.
    expect(onTap).toHaveBeenCalledOnce();
  });

  it('holding repeats and prevents the tap; dragging stays within bounds', () => {
    const com = root.addChild(make({ children: [box('key'), box('ball', { box: [0, 100, 50, 50] })] }));
    const [held, tapped, dropped] = [vi.fn(), vi.fn(), vi.fn()];
    com.tm('key').setClick(tapped);
    com.setOn('drop', dropped);
    // By default a click or `touchBegin` listener makes the whole box receive touches; a `drop`
    // listener doesn't.
    com.opaque = true;
    onLongPress(com.tm('key'), held, { repeat: 100 });
    root.pointerDown(0, 10, 10);
    for (let i = 0; i < 80; i++) frames.turn(10);
    root.pointerUp(0, 10, 10);
    // 800 ms pass while the finger is down: the first call, then three repeats 100 ms apart.
    expect(held).toHaveBeenCalledTimes(4);
    expect(tapped).not.toHaveBeenCalled();

    makeDraggable(com.tm('ball'), { bounds: { x: 0, y: 0, width: 400, height: 400 } });
    root.pointerDown(0, 25, 125);
    root.pointerMove(0, 395, 135);
    root.pointerUp(0, 395, 135);
    // The finger moves by 370 and 10. x would be 370 but stops at 400 − 50 = 350, where the ball
    // touches the right bound; y becomes 100 + 10.
    expect([com.tm('ball').x, com.tm('ball').y]).toEqual([350, 110]);
    expect(dropped.mock.calls[0][0].data).toBe(com.tm('ball'));
  });

  it('a pressed button shrinks and springs back to where it was moved meanwhile', () => {
    const com = root.addChild(
      make({ children: [box('key', { component: { ...empty, as: 'button' } } as never)] }),
    );
    const key = com.tm('key');
    const tapped = vi.fn();
    key.setClick(tapped);
    root.pointerDown(0, 1, 1);
    expect(key.scaleX).toBeLessThan(1);
    // A scale set during the press must become the scale at rest, so the last check expects 0.5
    // rather than 1.
    key.setScale(0.5, 0.5);
    frames.turn(20);
    root.pointerUp(0, 1, 1);
    expect(tapped, 'at its very edge').toHaveBeenCalledOnce();
    for (let frame = 0; frame < 20; frame++) frames.turn(20);
    // The pivot must be back at 0 too, or later positions and scaling would be off.
    expect([key.scaleX, key.scaleY, key.view.pivot.x, key.view.pivot.y]).toEqual([0.5, 0.5, 0, 0]);
  });
});

describe('transitions', () => {
  // The second step has no duration and takes effect at 1 s, so a run lasts 1 s.
  const steps: TransitionStep[] = [
    { child: 'a', at: 0, duration: 1, ease: 'linear', to: { x: 100 } },
    { child: 'a', at: 1, to: { alpha: 0 } },
  ];

  it('move children and end after the given number of runs', () => {
    const com = make({ children: [box('a')], transitions: { t0: { steps } } });
    const onEnd = vi.fn();
    com.tmt('t0').timeScale = 2;
    com.tmt('t0').play({ times: 2, onEnd });
    frames.turn(250);
    // At double speed 250 ms count as 0.5 s, half of the way to 100.
    expect(com.tm('a').x).toBe(50);
    // Two runs of 1 s take 1000 ms at double speed, so three more turns finish them exactly.
    for (let i = 0; i < 3; i++) frames.turn(250);
    expect([onEnd.mock.calls.length, com.tm('a').alpha]).toEqual([1, 0]);
    expect(com.tmt('t0').playing).toBe(false);
  });

  it('stop when their component is destroyed', () => {
    const before = slowFrames.size;
    const com = make({ children: [box('a')], transitions: { t0: { auto: -1, steps } } });
    // `auto: -1` starts the transition on creation and repeats it endlessly. Endless playback runs
    // on `slowFrames`, hence the one extra entry there.
    expect(slowFrames.size).toBe(before + 1);
    com.destroy();
    expect(slowFrames.size).toBe(before);
  });
});
