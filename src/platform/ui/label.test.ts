/*
 * Checks labels in the way that a design creates them. makeText() wraps one text child in a
 * component, puts that on the shared root and returns the label. The tests then write to the
 * label, switch its parent's page or tap it, and compare box, text width, colour or drawn pixels.
 * Display and text density outlive a test, so both are reset after each.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { drawPixels } from '#test/headless/canvas';
import { clearDisplay, tapAt } from '#test/headless/display';
import { setTextDensity } from '../text/text-density';
import type { TextChild } from './design-data';
import { addPackage, createObject } from './factory';
import './kinds';
import { Label } from './label';
import type { RichText } from './rich-text';
import { hideSamples } from './samples';
import { root } from './ui-root';

function makeText(data: Partial<TextChild>): Label {
  const child: TextChild = {
    kind: 'text',
    name: '文本',
    text: '',
    style: 'second',
    box: [0, 0, 0, 0],
    ...data,
  };
  const controllers = { 状态: ['无', '有'] };
  addPackage('测试', { 组件: { width: 720, height: 400, controllers, children: [child] } });
  return root.addChild(createObject('ui://测试/组件')!).tm('文本', Label);
}

afterEach(() => {
  clearDisplay();
  setTextDensity(1);
});

it('grows with its text and stays at the side that it is aligned to', () => {
  const placed = { text: '四个字长', box: [100, 0, 104, 38] } as const;
  const boxes = (['left', 'centre', 'right'] as const).map(align => {
    const label = makeText({ ...placed, align });
    label.text = '两字';
    return [label.x, label.width];
  });
  // Two characters take 52 instead of 104 units, so the box shrinks by 52, and x moves by none,
  // half or all of that.
  expect(boxes).toEqual([
    [100, 52],
    [126, 52],
    [152, 52],
  ]);
});

it('is as high as its wrapped lines, also after a change of its width', () => {
  const label = makeText({ fit: 'wrap', style: 'body', text: '北地商队', box: [0, 100, 104, 38] });
  label.text = '北地商队入城，今日可换购三次';
  expect([label.y, label.width, label.height]).toEqual([100, 104, 4 * 38]);
  // A change of only the width makes resized() fit the height again: the 14 characters need four
  // lines at 104, but two at 208.
  label.width = 208;
  expect(label.height).toBe(2 * 38);
});

it('hides a sample text until code sets the same or another text', () => {
  const before = makeText({ text: '12', sample: true });
  hideSamples();
  const written = [
    (label: Label) => (label.text = '12'),
    (label: Label) => label.change({ text: '5' }),
    (label: Label) => label.setVar('n', 5),
  ].map(write => {
    const label = makeText({ text: '12', sample: true });
    // A colour alone must not reveal the sample. Each way of writing a text does, even with the
    // same '12' or before flushVars().
    label.color = '#ff0000';
    const isHidden = !label.view.renderable;
    write(label);
    return [isHidden, label.view.renderable];
  });
  expect([before.view.renderable, ...written]).toEqual([true, [true, true], [true, true], [true, true]]);
});

it('takes text, style and colour from a page and restores them on another page', () => {
  const changes = { 状态: { 有: { text: '有', style: 'title', color: '#ff0000' } } } as const;
  const label = makeText({ text: '无', changes });
  const shown = () => [label.text, label.size, label.color];
  const before = shown();
  label.parent!.setSelectedPage('状态', '有');
  expect(shown()).toEqual(['有', 38, '#ff0000']);
  label.parent!.setSelectedPage('状态', '无');
  expect(shown()).toEqual(before);
});

it('is drawn with its outline, again at another pixel density, and not after it was destroyed', async () => {
  const label = makeText({ text: '国', style: 'secondary', size: 80 });
  const gone = makeText({ text: '家' });
  // Has to end the subscription to textsOutdated, or the new density below would redraw a
  // destroyed label.
  gone.destroy();
  setTextDensity(2);
  const picture = await drawPixels(root.view, 100, 120);
  // Each pixel's RGBA bytes are read as one little-endian number, so 0xff3c2e0e is an opaque
  // #0e2e3c.
  const pixels = new Uint32Array(picture.getImageData(0, 0, 100, 120).data.buffer);
  const count = (color: number) => pixels.filter(pixel => pixel === color).length;
  expect(count(0xffffffff), 'inside').toBeGreaterThan(1000);
  expect(count(0xff3c2e0e), 'outline').toBeGreaterThan(500);
  expect(label.width).toBe(80);
});

it('raises an event for a tap on a link, and lets other taps through', () => {
  const text = makeText({ rich: true, text: '去[url=event:goto+1*2]看看[/url]吧' }) as RichText;
  const [opened, tapped] = [vi.fn(), vi.fn()];
  text.setOn('clickLink', event => opened(event.data));
  text.parent!.setClick(tapped);
  // At 26 units a character, the link spans x = 26 to 78, so 40 hits it and 10 hits the plain text
  // before it.
  tapAt(40, 10);
  expect(opened).toHaveBeenCalledExactlyOnceWith('event:goto+1*2');
  expect(tapped).not.toHaveBeenCalled();
  tapAt(10, 10);
  expect(opened).toHaveBeenCalledOnce();
  expect(tapped).toHaveBeenCalledOnce();
});

it("shows a player's text unchanged, even if it looks like a variable", () => {
  const name = '{x=系统管理员}';
  const widthOf = (text: string) => new Label().change({ text, style: 'second' }).textWidth;
  const label = makeText({ text: '张飞' });
  // The designed text has no brace, so the label has no variables and this one stays literal. The
  // same text in a design goes through build() and shows its default.
  label.text = name;
  expect(label.textWidth).toBe(widthOf(name));
  expect(makeText({ text: name }).textWidth).toBe(widthOf('系统管理员'));
});

it('escapes markup in variables of a rich text, unless it is declared as markup', () => {
  const text = makeText({ rich: true, text: '{name}{item}' }) as RichText;
  text.setVar('name', '[b]').setVar('item', '[b]剑[/b]', { markup: true }).flushVars();
  // The escaped [b] is shown as three characters, while the tags declared as markup take no space.
  expect(text.textWidth).toBeCloseTo(new Label().change({ text: '[b]剑', style: 'second' }).textWidth, 0);
});

it("darkens a bright colour if the label's own text colour is dark", () => {
  const shown = (data: Partial<TextChild>) => {
    const label = makeText({ style: 'strong', ...data });
    label.color = '#18bc1c';
    return label.color;
  };
  // Without a designed colour, the style's dark fill decides. A light designed colour implies a
  // dark background, so the green stays.
  expect(shown({})).toBe('#108113');
  expect(shown({ color: '#FFF1C2' })).toBe('#18bc1c');
});
