/*
 * Checks that wrong uses of a design throw in strict mode, with a message that names the path and,
 * for missing parts, what the design has instead. Each table row runs one wrong use on a newly
 * created object.
 */
import { beforeAll, expect, it } from 'vitest';
import { Button } from './button';
import type { Component } from './component';
import { addPackage, createObject } from './factory';
import './kinds';
import { setStrict } from './strict';

beforeAll(() => {
  setStrict(true);
  // Both children of `信` use `键`, a plain component that holds just a list. That is why asking for
  // a `title` or a `Button` fails.
  addPackage('测试', {
    信: {
      width: 400,
      height: 50,
      controllers: { 红点: ['无', '有'] },
      children: [
        { kind: 'component', name: 'com_take', box: [0, 0, 100, 50], url: 'ui://测试/键' },
        { kind: 'component', name: 'com_get', box: [0, 0, 100, 50], url: 'ui://测试/键' },
      ],
    },
    键: {
      width: 100,
      height: 50,
      children: [{ kind: 'list', name: 'list', box: [0, 0, 100, 50], item: 'ui://测试/键' }],
    },
  });
});

it.each<[use: (letter: Component) => unknown, message: string]>([
  [letter => letter.tm('btn_get'), '信.btn_get: no such child in the design, but: com_take, com_get'],
  [letter => letter.tm('com_get.title'), '信.com_get.title: no such child in the design, but: list'],
  [letter => letter.tmc('红'), '信.红: no such controller in the design, but: 红点'],
  [letter => letter.setSelectedPage('红点', '亮'), '信.红点=亮: no such page in the design, but: 无, 有'],
  [letter => letter.tm('com_get', Button), '信.com_get is a Component in the design, not a Button'],
  [letter => (letter.tm('com_get.list').text = '领取'), '信.com_get.list is a List, which has no text'],
])('%s throws and lists what the design has', (use, message) => {
  const letter = createObject('ui://测试/信')!;
  // The expected messages start their paths with this name.
  letter.name = '信';
  expect(() => use(letter)).toThrow(message);
});
