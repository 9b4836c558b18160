/*
 * Drives scroll panes with pointer, wheel and frame calls on the root, then compares positions,
 * events and the number of running timers. Each test builds its pane with `makePane`, while `move`
 * and `turn` let frames pass, so that throws, springs and animations run without real waiting.
 * Where the child `land` lies on the root shows what a player would see. The expected numbers
 * depend on the constants of the pane and its axes.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { clearDisplay, tapAt } from '#test/headless/display';
import { frames } from '../time/time';
import { Component } from './component';
import type { ChildData, ComponentData, Overflow } from './design-data';
import { addPackage, createObject } from './factory';
import './kinds';
import type { ScrollPane } from './scroll-pane';
import { setStrict } from './strict';
import { root } from './ui-root';

const part = (name: string, box: ChildData['box'], component: ComponentData): ChildData => ({
  kind: 'component',
  name,
  box,
  component,
});
const block = (width: number, height: number): ComponentData => ({ width, height, children: [] });

/** Creates a pane of 300 × 400 in the upper left corner, with a larger child. */
function makePane(overflow: Overflow, child: ComponentData): Component & { scrollPane: ScrollPane } {
  const design: ComponentData = { width: 300, height: 400, overflow, children: [] };
  const { width, height } = child;
  addPackage('测试', { 窗: { ...design, children: [part('land', [0, 0, width, height], child)] } });
  return root.addChild(createObject('ui://测试/窗')!) as Component & { scrollPane: ScrollPane };
}

function turn(times: number): void {
  // A frame counts as 16 ms, so `turn(5)` passes 80 ms and `turn(50)` 800 ms, twice the 0.4 s of
  // an animated scroll.
  for (let i = 0; i < times; i++) frames.turn(16);
}

/** Moves a finger that is already down, one step per frame. */
function move(from: [number, number], to: [number, number], steps = 5): void {
  for (let step = 1; step <= steps; step++) {
    const share = step / steps;
    root.pointerMove(0, from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share);
    // The pane measures the finger's speed in its frame callback, so a release has something to
    // throw only if frames pass between the steps.
    turn(1);
  }
}

beforeEach(() => {
  setStrict(true);
  clearDisplay();
});

describe('positions', () => {
  it('stay within the content, follow its size and can be animated', () => {
    const pane = makePane('scroll', block(1000, 1400));
    const { scrollPane } = pane;
    const [scrolled, ended] = [vi.fn(), vi.fn()];
    pane.setOn('scroll', scrolled);
    pane.setOn('scrollEnd', ended);
    scrollPane.posX = 5000;
    scrollPane.posY = -5;
    // Both positions are limited at once: 5000 to 1000 - 300 = 700, and -5 to 0.
    expect([scrollPane.posX, scrollPane.posY, scrollPane.percX]).toEqual([700, 0, 1]);
    scrollPane.setPercY(0.5, true);
    scrollPane.setPosX(100, true);
    turn(5);
    expect([scrollPane.posX > 100, scrollPane.posY > 0, scrollPane.posY < 500]).toEqual([true, true, true]);
    turn(50);
    expect([scrollPane.posX, scrollPane.posY]).toEqual([100, 500]);
    expect(ended).toHaveBeenCalledTimes(2);
    expect(pane.tm('land').localToGlobal()).toEqual({ x: -100, y: -500 });
    expect(pane.tm('land').globalToLocal(10, 10)).toEqual({ x: 110, y: 510 });
    // The lower child reduces the limit to 600 - 400 = 200, which pulls the position along. A pane
    // height of 700 then leaves nothing to scroll, and `percY` gives 0 instead of dividing by 0.
    pane.tm('land').height = 600;
    expect(scrollPane.posY).toBe(200);
    pane.height = 700;
    expect([scrollPane.posY, scrollPane.percY]).toEqual([0, 0]);
    expect(scrolled).toHaveBeenCalled();
  });
});

describe('a finger', () => {
  it('drags and throws the content, which slows down and stops', () => {
    const pane = makePane('scroll-y', block(300, 5000));
    const before = frames.size;
    const [ended, tapped] = [vi.fn(), vi.fn()];
    pane.setOn('scrollEnd', ended);
    pane.tm('land').setClick(tapped);
    root.pointerDown(0, 150, 350);
    move([150, 350], [150, 150]);
    // The first of the five steps of 40 only makes the pane capture the finger. The other four
    // scroll: 4 × 40 = 160.
    expect(pane.scrollPane.posY).toBe(160);
    root.pointerUp(0, 150, 150);
    turn(10);
    expect(pane.scrollPane.posY).toBeGreaterThan(300);
    turn(200);
    expect([ended.mock.calls.length, frames.size, tapped.mock.calls.length]).toEqual([1, before, 0]);

    // A finger that rested before it was lifted doesn't throw the content.
    const { posY } = pane.scrollPane;
    root.pointerDown(0, 150, 350);
    move([150, 350], [150, 250]);
    // While the finger rests, each frame keeps 0.3 of the measured speed, so about 1.25 pixels per
    // millisecond drop below the 0.02 that ends a throw within four frames.
    turn(10);
    root.pointerUp(0, 150, 250);
    turn(100);
    expect(pane.scrollPane.posY).toBe(posY + 80);
  });

  it('stops moving content without a tap, and taps resting content', () => {
    const pane = makePane('scroll-y', block(300, 5000));
    const tapped = vi.fn();
    pane.tm('land').setClick(tapped);
    root.pointerDown(0, 150, 350);
    move([150, 350], [150, 150]);
    root.pointerUp(0, 150, 150);
    turn(5);
    // The content still moves at about 1.9 pixels per millisecond, above the 0.2 from which a
    // touch is captured at once, so this one can't become a tap.
    root.pointerDown(0, 150, 200);
    const { posY } = pane.scrollPane;
    turn(5);
    root.pointerUp(0, 150, 200);
    turn(5);
    expect([pane.scrollPane.posY, tapped.mock.calls.length]).toEqual([Math.round(posY), 0]);
    root.pointerDown(0, 150, 200);
    root.pointerUp(0, 155, 204);
    expect(tapped).toHaveBeenCalledOnce();
  });

  it('pulls beyond the edges, which raises events, and the content springs back', () => {
    const pane = makePane('scroll-y', block(300, 900));
    const [down, up] = [vi.fn(), vi.fn()];
    pane.setOn('pullDown', down);
    pane.setOn('pullUp', up);
    root.pointerDown(0, 150, 50);
    move([150, 50], [150, 350]);
    // After the capture the finger travels 240, but the content follows by only about 96: the
    // first 60 yield 30, and each further step yields less.
    expect(pane.tm('land').localToGlobal().y).toBeGreaterThan(50);
    expect(pane.tm('land').localToGlobal().y).toBeLessThan(200);
    root.pointerUp(0, 150, 350);
    turn(100);
    expect([down.mock.calls.length, pane.tm('land').localToGlobal().y]).toEqual([1, 0]);
    pane.scrollPane.scrollBottom();
    root.pointerDown(0, 150, 350);
    move([150, 350], [150, 50]);
    root.pointerUp(0, 150, 50);
    turn(100);
    expect([up.mock.calls.length, down.mock.calls.length, pane.scrollPane.isBottomMost]).toEqual([
      1,
      1,
      true,
    ]);
  });

  it("of two nested panes, moves the one that scrolls in the finger's direction", () => {
    const across: ComponentData = {
      ...block(300, 200),
      overflow: 'scroll-x',
      children: [part('wide', [0, 0, 900, 200], block(900, 200))],
    };
    const pane = makePane('scroll-y', {
      ...block(300, 2000),
      children: [part('row', [0, 0, 300, 200], across)],
    });
    const inner = pane.tm('land.row', Component).scrollPane!;
    const places = () => [inner.posX > 0, pane.scrollPane.posY > 0];
    root.pointerDown(0, 250, 100);
    move([250, 100], [100, 90]);
    root.pointerCancel(0);
    turn(100);
    expect(places()).toEqual([true, false]);
    inner.posX = 0;
    root.pointerDown(0, 250, 150);
    // This finger moves mostly downwards, where the inner pane has no axis to scroll, so the outer
    // pane captures it.
    move([250, 150], [240, 20]);
    root.pointerUp(0, 240, 20);
    expect(places()).toEqual([false, true]);
    // Setting the position also ends the throw that the last release has left behind.
    pane.scrollPane.posY = 0;
    // The pointer is over the row, but a horizontal pane leaves the wheel to an outer pane that
    // can scroll vertically.
    root.wheel(100, 100, 120);
    expect([inner.posX, pane.scrollPane.posY]).toEqual([0, 120]);
  });

  it('does not reach clipped parts', () => {
    const pane = makePane('hidden', block(1000, 1400));
    const tapped = vi.fn();
    pane.tm('land').setClick(tapped);
    for (const x of [200, 400]) tapAt(x, 100);
    expect(tapped).toHaveBeenCalledOnce();
  });
});

it('shows a header as high as the content is pulled, and keeps it open until it is unlocked', () => {
  const pane = makePane('scroll-y', block(300, 900));
  addPackage('头', { 头: block(300, 60) });
  const header = createObject('ui://头/头')!;
  pane.scrollPane.header = header;
  pane.setOn('pullDown', () => {
    // The pull of about 96 exceeds 60. The lock lowers the axis limit to -60, so the content
    // springs back to there instead of 0.
    if (header.height > 60) pane.scrollPane.lockHeader(60);
  });
  expect(header.visible).toBe(false);
  root.pointerDown(0, 150, 50);
  move([150, 50], [150, 350]);
  const land = pane.tm('land');
  expect(land.localToGlobal().y).toBe(header.height);
  root.pointerUp(0, 150, 350);
  turn(100);
  expect([header.height, land.localToGlobal().y]).toEqual([60, 60]);
  pane.scrollPane.lockHeader(0);
  turn(100);
  expect([header.visible, land.localToGlobal().y]).toEqual([false, 0]);
});

it('removes its timers when it is destroyed while moving', () => {
  const before = frames.size;
  const pane = makePane('scroll-y', block(300, 5000));
  root.pointerDown(0, 150, 350);
  move([150, 350], [150, 150]);
  root.pointerUp(0, 150, 150);
  // The pane's frame callback and the tween are both active now, and `destroy` has to end both.
  pane.scrollPane.scrollBottom(true);
  pane.destroy();
  turn(1);
  expect(frames.size).toBe(before);
});
