/*
 * Tests two features where players send text: gift codes and proposals.
 */
import { expect, test } from 'vitest';
import { Item } from '#app/enum/goods';
import { day } from '#sandbox/core/durations';
import { enterAsNewRole } from '#sandbox/core/test-client';

test('A gift code works once, regardless of case and spaces', () => {
  const client = enterAsNewRole();
  const use = (key: string) => client.ask('CmdCdkeyUseReqMsg', { key }).reward?.tlCmdGoods;
  expect(use(' guanshan ')).toMatchObject([{ refId: Item.rareVoucher, number: 2 }, { refId: 350005 }]);
  expect(() => use('GUANSHAN')).toThrow('该礼包码已使用过');
  // `toString` exists on ordinary objects, so a careless lookup by key would find it.
  for (const key of ['', 'toString', '官渡']) expect(() => use(key)).toThrow('礼包码不存在');
});

test('Proposals are saved, up to five a day', () => {
  let now = Date.now();
  const client = enterAsNewRole({ now: () => now });
  const propose = (content: string) => client.ask('CmdPlayerProposeReqMsg', { content });
  // Blank text and 201 characters, one more than allowed.
  for (const content of ['  ', '多'.repeat(201)]) {
    expect(() => propose(content)).toThrow('请输入二百字以内的建议');
  }
  for (let time = 0; time < 5; time++) propose(`第${time}封`);
  expect(() => propose('又一封')).toThrow('今日建言已满，请明日再来');
  // A day later the same text that was just refused is accepted.
  now += day;
  propose('又一封');
  // Looks for the text in the serialized world, wherever it is kept.
  expect(JSON.stringify(client.world)).toContain('又一封');
});
