import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clearDisplay, tapAt } from '#test/headless/display';
import { setDeviceTime } from '../time/time';
import { Component } from './component';
import { root } from './ui-root';

let now = 0;
let heard: string[] = [];

beforeEach(() => {
  now += 1000;
  heard = [];
  setDeviceTime(() => now);
});
afterEach(clearDisplay);

/** A key that covers the one before it. */
function addKey(name: string, onTap?: (key: Component) => void): Component {
  const key = root.addChild(new Component());
  key.name = name;
  key.setSize(100, 100);
  key.setClick(() => {
    heard.push(`${name}${key.text}`);
    onTap?.(key);
  });
  return key;
}

function tapAfter(...pauses: readonly number[]): void {
  for (const pause of pauses) {
    now += pause;
    tapAt(50, 50);
  }
}

it('who taps twice to close a dialog doesn’t tap on what lay below it', () => {
  addKey('扫荡');
  addKey('btn_close', key => key.destroy());
  tapAfter(0, 200, 200);
  expect(heard).toEqual(['btn_close', '扫荡']);
});

it('who taps twice to go back leaves two pages', () => {
  addKey('btn_back');
  addKey('btn_back', key => key.destroy());
  tapAfter(0, 150);
  expect(heard).toEqual(['btn_back', 'btn_back']);
});

it('who taps twice on a key wants what it said at first, whatever it costs the next time', () => {
  const key = addKey('');
  const says = vi.spyOn(key, 'text', 'get');
  const words = ['一键穿戴', '一键卸下'];
  says.mockImplementation(() => words[heard.length] ?? `${heard.length}0领取`);
  tapAfter(0, 400, 200, 600, 200);
  expect(heard.length).toBe(4);
});
