/*
 * Compiles small designs, puts them on the headless display and checks them after taps, hiding and
 * resizing. Expected positions follow from the 720 pixel width and the fixed text size in `show`,
 * so changing either shifts the numbers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DropDown } from '#platform/ui/drop-down';
import { createComponent } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Slider } from '#platform/ui/slider';
import { root } from '#platform/ui/ui-root';
import { clearDisplay, tapAt } from '#test/headless/display';
import { compileDesign } from '../compile/compile-design';
import type { Element } from '../element';
import { bar, button, check, component, dropDown, row, slider, text, toggle } from '../form';

const pages = { 阵营: ['魏', '蜀', '吴'] };

function show(...elements: Element[]) {
  const design = component({ width: 720, height: 1280, pages }, elements);
  // Every text measures 100 × 30, whatever it says, which keeps layouts independent of fonts.
  const label = ({ child }: { child: object }) =>
    'text' in child ? () => ({ width: 100, height: 30 }) : undefined;
  return root.addChild(createComponent(compileDesign(design, 'ui://测试/组件', label), ''));
}

// The drop-down test counts the children of the shared `root`, so leftovers of an earlier test
// would break it.
beforeEach(clearDisplay);

it('a drop-down closes when a choice or anything else is tapped', () => {
  const com = show(dropDown('filter', ['全部', '红色技能', '橙色技能'], { left: 100, top: 100 }));
  const filter = com.tm('filter', DropDown);
  const changed = vi.fn();
  filter.setOn('changed', changed);
  tapAt(150, 120);
  // A tap far below closes the list without choosing: the index stays 0.
  tapAt(150, 600);
  expect([root.numChildren, filter.selectedIndex]).toEqual([1, 0]);

  filter.items = ['一', '二', '三', '四'];
  tapAt(150, 120);
  // Three and a half rows of 50 below 158 is y 333, the middle of the fourth choice, index 3,
  // which only the new items have.
  tapAt(150, 158 + 3.5 * 50);
  expect([root.numChildren, filter.selectedIndex, filter.text]).toEqual([1, 3, '四']);
  // Neither the outside tap nor the new items count as a change.
  expect(changed).toHaveBeenCalledOnce();
});

it('ticks one of several boxes, and toggles switches', () => {
  const com = show(
    row({ left: 0, top: 0, height: 40, gap: 10 }, [
      check('wei', '', { picks: ['阵营', '魏'] }),
      check('shu', '', { picks: ['阵营', '蜀'] }),
      toggle('sound'),
    ]),
  );
  const ticked = () => ['wei', 'shu', 'sound'].map(name => com.tm(name).tmc('button').selectedIndex);
  tapAt(60, 20);
  expect([com.tmc('阵营').selectedPage, ticked()]).toEqual(['蜀', [0, 1, 0]]);
  // A second tap on the ticked box leaves it ticked, unlike a toggle.
  tapAt(60, 20);
  tapAt(110, 20);
  expect(ticked()).toEqual([0, 1, 1]);
});

it('bars and sliders start as designed', () => {
  const com = show(
    bar('merit', '', { width: 200, left: 0, top: 0, value: 5, max: 20, numbers: true }),
    slider('count', { width: 236, left: 0, top: 100, value: 2, max: 10 }),
  );
  // 5 of 20 fills a quarter of 200 pixels, hence 50.
  expect([com.tm('merit', ProgressBar).text, com.tm('merit.bar').width]).toEqual(['5/20', 50]);
  // The tap hits the middle of the 236 pixel slider: value 5 of 10, and the 36 pixel grip starts
  // at (236 − 36) / 2 = 100.
  tapAt(118, 118);
  expect([com.tm('count', Slider).value, com.tm('count.grip').x]).toEqual([5, 100]);
});

it('rows close the gap of a hidden child', () => {
  const com = show(
    row({ left: 0, right: 0, top: 0, main: 'centre', gap: 20, live: true }, [
      button('one', '一', { width: 100 }),
      button('two', '二', { width: 100 }),
      text('three', '三'),
    ]),
  );
  com.tm('one').visible = false;
  // The visible pair takes 100 + 20 + 100 = 220, so it starts at (720 − 220) / 2 = 250 and the
  // text follows at 370.
  expect([com.tm('two').x, com.tm('three').x]).toEqual([250, 370]);
  com.setSize(800, 1280);
  expect(com.tm('two').x).toBe(290);
});

it("a row's background is as long as its visible children", () => {
  const plate = row({ skin: 'plate', centre: 'both', height: 40, padding: [0, 20], gap: 10, live: true }, [
    button('one', '一', { width: 100 }),
    button('two', '二', { width: 100 }),
  ]);
  const com = show(plate);
  com.tm('one').visible = false;
  const [background] = com.children;
  // One button and its padding make 20 + 100 + 20 = 140, centred at (720 − 140) / 2 = 290; the
  // button begins 20 further in.
  expect([background.x, background.width, com.tm('two').x]).toEqual([290, 140, 310]);
});
