/*
 * Tests claiming, deleting, overflow and expiry of mail through requests of a test client. Each
 * test enters as a new role, whose greeting mails are already in the mailbox and count in the
 * expected results.
 */
import { expect, it } from 'vitest';
import { HeroId } from '#app/enum/hero-id';
import { CmdMailType, CmdRedPointType } from '#app/generated/enums';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { sendMail } from './mails';

const { common, notice } = CmdMailType;
const hero = HeroId.liaoHua;
const rules = await rulesOf('mail');

it("Reading a mail doesn't make its claimed goods claimable again", () => {
  const client = enterAsNewRole({ rules });
  const [{ id }] = client.ask('CmdMailListReqMsg', { type: common }).mail;
  client.ask('CmdMailReceiveReqMsg', { mailId: id, type: common });
  // Claiming has moved the state past unread, so reading skips this mail and leaves its state
  // alone.
  expect(client.ask('CmdMailReadReqMsg', { mailId: [id], type: common }).mailId).toEqual([]);
  expect(() => client.ask('CmdMailReceiveReqMsg', { mailId: id })).toThrow('没有可领取的附件');
  expect(() => client.ask('CmdMailReceiveReqMsg', { type: common })).toThrow('没有可领取的附件');
});

it("Unread mails and those with unclaimed goods can't be deleted", () => {
  const client = enterAsNewRole({ rules });
  const list = () => client.ask('CmdMailListReqMsg', { type: common }).mail;
  sendMail(client.player, { title: '捷报' });
  sendMail(client.player, { title: '家书' });
  const [welcome, news] = list();
  client.ask('CmdMailReadReqMsg', { mailId: [welcome.id, news.id] });
  // This mail has been read, but its goods are unclaimed.
  expect(() => client.ask('CmdMailDeleteReqMsg', { mailId: welcome.id })).toThrow('没有可删除的邮件');
  // Only the second mail goes: it is read and has no goods, while the third is still unread.
  client.ask('CmdMailDeleteReqMsg', { type: common });
  expect(list().map(({ title }) => title)).toEqual(['欢迎来到关山点兵', '家书']);
  expect(client.ask('CmdMailListReqMsg', { type: notice }).mail).toHaveLength(1);
});

it('Heroes without a free slot are sent by mail and can be claimed later', () => {
  const client = enterAsNewRole({ rules });
  const { role, records } = client.player;
  // Leaves one free slot for three heroes, so two have to go by mail.
  role.maxMonsterCount = records.CmdMonsterVO.size + 1;
  const { tlCmdGoods } = client.player.gain({ refId: hero, number: 3 });
  // The reply names all three heroes, although only one was stored.
  expect([tlCmdGoods?.length, records.CmdMonsterVO.size]).toEqual([3, role.maxMonsterCount]);
  const { id, attachment } = client.ask('CmdMailListReqMsg', { type: common }).mail.at(-1)!;
  expect(JSON.parse(attachment)).toHaveLength(2);

  // Goods are claimed as a whole, so both heroes need a free slot first.
  expect(() => client.ask('CmdMailReceiveReqMsg', { mailId: id })).toThrow('武将格子已满，请先腾出位置');
  client.player.role.maxMonsterCount += 2;
  client.ask('CmdMailReceiveReqMsg', { mailId: id });
  expect(records.CmdMonsterVO.size).toBe(client.player.role.maxMonsterCount);
});

it('An expired mail disappears together with its badge', () => {
  // The client reads this variable through a function, so raising it moves the time on.
  let now = 1_800_000_000_000;
  const client = enterAsNewRole({ rules, now: () => now });
  const badge = () => client.player.records.CmdRedPointVO.find(CmdRedPointType.mail, common)?.number;
  expect(badge()).toBe(1);
  // One day more than the 30 after which common mail expires.
  now += 31 * day;
  expect(client.ask('CmdMailListReqMsg', { type: common }).mail).toEqual([]);
  // The list leaves out expired mail by itself. The badge drops to 0 through `updateMails`, which
  // runs after the request.
  expect(badge()).toBe(0);
});
