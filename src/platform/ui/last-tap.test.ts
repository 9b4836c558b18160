/*
 * Taps one spot under a simulated clock and records which keys react, to check when the second of
 * two quick taps is dropped.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clearDisplay, tapAt } from '#test/headless/display';
import { setDeviceTime } from '../time/time';
import { Component } from './component';
import { root } from './ui-root';

let now = 0;
let heard: string[] = [];

beforeEach(() => {
  // The clock runs on between tests: 1000 ms exceed both limits of LastTap, so a test's last tap
  // can't affect the next test.
  now += 1000;
  heard = [];
  setDeviceTime(() => now);
});
afterEach(clearDisplay);

/** Adds a button that covers the one before it. */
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

it('a double tap that closes a dialog does not tap what lies below it', () => {
  addKey('扫荡');
  addKey('btn_close', key => key.destroy());
  // The second tap is dropped after 200 ms. The third comes 400 ms after the one that closed the
  // dialog, beyond the limit of 300.
  tapAfter(0, 200, 200);
  expect(heard).toEqual(['btn_close', '扫荡']);
});

it('a double tap on a back button also closes the next page if that has one at the same place', () => {
  addKey('btn_back');
  addKey('btn_back', key => key.destroy());
  tapAfter(0, 150);
  expect(heard).toEqual(['btn_back', 'btn_back']);
});

it("the second of two quick taps on a button is ignored if the button's text has changed, except for numbers", () => {
  const key = addKey('');
  const says = vi.spyOn(key, 'text', 'get');
  const words = ['一键穿戴', '一键卸下'];
  says.mockImplementation(() => words[heard.length] ?? `${heard.length}0领取`);
  // Only the tap after 400 ms is dropped, as the words differ. The last one finds 30领取 after 20领取,
  // which are equal without digits.
  tapAfter(0, 400, 200, 600, 200);
  expect(heard.length).toBe(4);
});
