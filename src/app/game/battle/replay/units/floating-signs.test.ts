/*
 * Checks when and where floating numbers and texts appear above a fighter. Two tests replace
 * drawing methods of `CtrlTip` and record their arguments, while the last one lets them draw and
 * measures the result on the display. Time is advanced by hand in frames of 10 milliseconds, which
 * also runs the delayed signs.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { ToolSet } from '#framework/tool-set';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { createServices } from '#test/headless/create-services';
import { FloatingSigns, NumberKind } from './floating-signs';

beforeAll(async () => {
  createServices();
  const packages = FW.UIPackageMgr;
  packages.deleteObject(await packages.createComAsync('ui://公用_资源飘动动画/组件_资源收集_1'));
});
afterEach(() => void vi.restoreAllMocks());

it('stacks numbers instead of covering them', () => {
  const heights: number[] = [];
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showResNumAni2').mockImplementation((_air, _x, y) => void heights.push(y));
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showResNumAniIcon').mockReturnValue();
  const signs = new FloatingSigns(new Component(), ToolSet.createToolSet());
  signs.showNum(1, NumberKind.critical, ['a mark']);
  signs.showNum(2, NumberKind.healed);
  // After 1000 milliseconds both numbers have faded out, the second at 910, so the lowest line is
  // free again.
  for (let frame = 0; frame < 100; frame++) frames.turn(10);
  signs.showNum(3, NumberKind.hurt);
  const [first, above, later] = heights;
  expect([first - above > 60, later]).toEqual([true, first]);
});

it('shows texts one at a time after the numbers, and skips those that would come too late', () => {
  const seen: [sign: string, at: number][] = [];
  const start = frames.now;
  const note = (sign: string): void => void seen.push([sign, frames.now - start]);
  const { CtrlTip } = DI.CtrlMgr;
  vi.spyOn(CtrlTip, 'showResNumAni2').mockImplementation((_air, _x, _y, value) => note(String(value)));
  vi.spyOn(CtrlTip, 'showResNumAniIcon2').mockImplementation((_air, _x, _y, icon) => note(icon));

  const signs = new FloatingSigns(new Component(), ToolSet.createToolSet());
  signs.showNum(1234, NumberKind.hurt);
  // The first text waits 760 milliseconds for the number to fade. The second would have to wait
  // 760 + 480 = 1240, more than the maximum of 1000, and is dropped.
  for (const words of ['stunned', 'late']) signs.showWords(words);
  for (let frame = 0; frame < 300; frame++) frames.turn(10);
  expect(seen).toEqual([
    ['1,234', 0],
    ['stunned', expect.closeTo(760, -2)],
  ]);
});

it.each([94, 626])('keeps what pops up above a fighter at %i on the display', async x => {
  const air = new Component().addChild(new Component());
  air.setPosition(x, 0);
  const signs = new FloatingSigns(air, ToolSet.createToolSet());
  // Ten characters with the sign reach 247.5 pixels to each side, so the middle moves from 94 to
  // 267.5, or from 626 to 452.5.
  signs.showNum(1_234_567, NumberKind.critical);
  signs.showNum(1, NumberKind.hurt, ['critical', 'absorbed', 12_345]);
  const edges: number[] = [];
  for (let frame = 0; frame < 40; frame++) {
    // Lets pending asynchronous work go on between frames.
    await new Promise(setImmediate);
    frames.turn(10);
    for (const part of shownIn(air)) {
      edges.push(part.localToGlobal(0, 0).x, part.localToGlobal(part.width, 0).x);
    }
  }
  // Without any edges the two limits below would hold trivially, so this makes sure that something
  // was drawn and moved.
  expect(new Set(edges).size).toBeGreaterThan(20);
  expect(Math.min(...edges)).toBeGreaterThan(0);
  expect(Math.max(...edges)).toBeLessThan(720);
});

/** All visible numbers and pictures in a component. */
function shownIn(component: Component): UIObject[] {
  return component.children
    .filter(({ shown }) => shown)
    .flatMap(child => (child instanceof Component ? shownIn(child) : [child]));
}
