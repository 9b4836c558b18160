/*
 * Tests compileDesign on small designs built with the form helpers, and compares the boxes,
 * growth, flows and error messages that come out. Most cases go through inBox, whose fixed size
 * lets every expected number be worked out by hand. The last table holds designs that must be
 * refused.
 */
import { describe, expect, it } from 'vitest';
import type { ChildData, ComponentData } from '#platform/ui/design-data';
import type { Design, Element } from '../element';
import { button, column, component, either, part, row, shape, stack, text } from '../form';
import { compileDesign } from './compile-design';
import { measureText } from './measure-text';

/**
 * The path given here is the one the error messages below start with. Only texts are measured; for
 * other elements the callback returns undefined.
 */
const compile = (design: Design): ComponentData =>
  compileDesign(design, 'ui://测试/组件', ({ child }) =>
    child.kind === 'text' ? available => measureText(child, available) : undefined,
  );

/** Compiles elements in a component of 400 × 200. */
const inBox = (...elements: Element[]): ChildData[] =>
  compile(component({ width: 400, height: 200 }, elements)).children;

const square = { width: 40, height: 40 };

describe('places', () => {
  // Boxes are x, y, width, height. Growth tells how much of the component's extra size goes to x,
  // width, y and height, in that order. At an edge, x is 400 - 10 - 40 = 350, and a growth of 1
  // keeps the shape at the right side.
  it.each([
    ['at an edge', shape('panel', { ...square, right: 10, top: 10 }), [350, 10, 40, 40], [1, 0, 0, 0]],
    [
      'between two edges',
      shape('panel', { left: 10, right: 10, bottom: 0, height: 40 }),
      [10, 160, 380, 40],
      [0, 1, 1, 0],
    ],
    [
      'above and left of the component, where only a larger display shows it',
      shape('panel', { ...square, right: 410, bottom: 210 }),
      [-50, -50, 40, 40],
      [1, 0, 1, 0],
    ],
    ['in the middle', shape('panel', { ...square, centre: 'both' }), [180, 80, 40, 40], [0.5, 0, 0.5, 0]],
    ['as a layer', shape('panel'), [0, 0, 400, 200], [0, 1, 0, 1]],
    [
      'in a row that leaves it the rest',
      row({ padding: [0, 20], gap: 10 }, [shape('panel', { height: 40, grow: 1 })]),
      [20, 80, 360, 40],
      [0, 1, 0.5, 0],
    ],
    [
      'one of an either',
      either({ ...square, left: 0, top: 0 }, [shape('panel', { width: 20, height: 20 })]),
      [10, 10, 20, 20],
      undefined,
    ],
  ] satisfies [string, Element, number[], number[] | undefined][])('%s', (_where, element, box, growth) => {
    expect(inBox(element)[0]).toMatchObject({ box, ...(growth && { growth }) });
    // toMatchObject ignores extra keys, so a growth that should be absent needs a check of its
    // own.
    expect('growth' in inBox(element)[0]).toBe(!!growth);
  });

  it('sizes a component by its children, and lays out nested children in their own component', () => {
    const { width, height, children } = compile(
      component({ direction: 'column', padding: 10, gap: 5 }, [
        part('inner', { height: 30, width: 100 }, [shape('line', { name: 'line', right: 0, width: 10 })]),
        shape('line', { height: 1 }),
      ]),
    );
    // Width is 100 + 2 × 10; height is 10 + 30 + 5 + 1 + 10.
    expect([width, height]).toEqual([120, 56]);
    // The line's box counts from the inner component, not the outer one: 100 - 10 = 90.
    expect(children[0]).toMatchObject({
      component: { children: [{ box: [90, 0, 10, 30], growth: [1, 0, 0, 1] }] },
    });
  });
});

describe('texts', () => {
  it('are as wide as their content, or keep to their box and shrink', () => {
    const [own, boxed] = inBox(
      column([text('领取奖励', { align: 'right' }), text('text_name', '拔山客', { width: 60 })]),
    );
    // The text is 104 wide, so aligning it right moves the whole box to 400 - 104 = 296.
    expect(own).toMatchObject({ box: [296, 0, 104, 38], align: 'right' });
    expect(own).not.toHaveProperty('fit');
    expect(boxed).toMatchObject({ box: [0, 38, 60, 38], fit: 'shrink' });
    const [pinned] = inBox(text('一个很长很长很长很长的标题', { left: 100, right: 100, centre: 'y' }));
    // Two edges fix the width at 200, so the long title must shrink; y is (200 - 38) / 2.
    expect(pinned).toMatchObject({ box: [100, 81, 200, 38], fit: 'shrink' });
  });

  it('push their neighbours at run time only if code can change them', () => {
    const line = (...children: Element[]) =>
      compile(component({ direction: 'row', width: 400 }, children)).flows;
    // A text without a name stays as it is, so no flow is needed.
    expect(line(text('花费'), shape('panel', square))).toBeUndefined();
    // The named text may change; grows is the index of the child that takes the rest.
    expect(
      line(text('text_price', '680'), shape('panel', square), text('grows', '', { grow: 1 })),
    ).toMatchObject([{ direction: 'row', grows: 2, span: [0, 400, 0, 1] }]);
  });

  it('push a row below them as one item', () => {
    const buttons = row([shape('panel', square), shape('panel', square)]);
    const design = component({ direction: 'column', width: 400, live: true }, [
      text('text', '问题'),
      buttons,
    ]);
    // The row's shapes become children 1 and 2 of the component, grouped so that they move
    // together.
    expect(compile(design).flows).toMatchObject([{ direction: 'column', items: [[0], [1, 2]] }]);
  });
});

// Each message is both the test's name and the text expected in the error. A nested component adds
// its name to the path, as in .com.
it.each([
  ['ui://测试/组件: btn_get names 状态=没有 (无, 有)', button('btn_get', '领取', { on: { 状态: '没有' } })],
  [
    'ui://测试/组件: btn_get names 没有=无 (no such controller)',
    button('btn_get', '领取', { picks: ['没有', '无'] }),
  ],
  ['ui://测试/组件.com: two children are named a', part('com', square, [text('a', '1'), text('a', '2')])],
  [
    'ui://测试/组件.com: there is no child named b',
    part('com', { ...square, transitions: { t0: { steps: [{ child: 'b', at: 0, to: {} }] } } }, [
      text('a', '1'),
    ]),
  ],
  ['ui://测试/组件: a shape has no height', row([shape('panel', { width: 40 })])],
  ['ui://测试/组件: com has no width', stack([part('com', { height: 5, left: 0 }, [])])],
])('%s', (message, element) => {
  const design = component({ width: 400, height: 200, pages: { 状态: ['无', '有'] } }, [element]);
  // The call is wrapped in a function so that expect can catch the error.
  expect(() => compile(design)).toThrow(message);
});
