/*
 * Plays through the bots' behaviour as a client sees it: chat, friendship, gifts, mentions and
 * levelling. Each test owns a clock that it moves by hand, and then sends a request so that the
 * server acts on the new time.
 */
import { expect, test } from 'vitest';
import { CmdChatChannel, CmdRedPointType, FriendStatus } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { day, minute } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, TestClient, testWorld } from '#sandbox/core/test-client';
import { badgeOf } from '#sandbox/red-dot/badges';
import { botsOf } from './bots';
import { secondsAway } from './presence';

/**
 * The bots exist only with the feature `people`; the other two answer the friend and chat
 * requests.
 */
const rules = await rulesOf('people', 'friend', 'chat-new');

test('Bots chat, reply, accept friendships and send gifts', () => {
  let now = 1_800_000_000_000;
  const client = enterAsNewRole({ rules, now: () => now });
  const { player, world } = client;
  const bots = botsOf(world, 1);
  expect(bots.length).toBe(30);
  expect(new Set(bots.map(({ role }) => role.nickname)).size).toBe(30);
  expect(bots.every(({ role }) => role.power > 1000)).toBe(true);
  const { chat } = client.ask('CmdChatInfoListReqMsg', { channel: CmdChatChannel.World, number: 30 });
  expect(chat.length).toBeGreaterThan(5);

  // Picks a bot that is present now, as the test expects its reply within a minute.
  const bot = bots.find(bot => !secondsAway(bot))!;
  // Senders of the private chat in the order of the messages, which shows who spoke and when.
  const heard = () => {
    const request = { channel: CmdChatChannel.Private, number: 30, targetPlayerId: bot.id };
    return client.ask('CmdChatInfoListReqMsg', request).chat.map(({ sender }) => sender!.info!.id);
  };
  client.ask('CmdChatSendReqMsg', {
    chatChannel: CmdChatChannel.Private,
    msg: '在吗？',
    targetPlayerId: bot.id,
  });
  client.ask('CmdFriendApplyReqMsg', { playerId: bot.id });
  // Nothing has been answered yet, since the clock hasn't moved since the message.
  expect(heard()).toEqual([player.id]);

  now += minute;
  client.ask('CmdHeartBeatReqMsg');
  expect(heard()).toEqual([player.id, bot.id]);
  const { basicInfo } = client.ask('CmdFriendListReqMsg', { status: FriendStatus.Approved });
  expect(basicInfo.map(({ playerId }) => playerId)).toEqual([bot.id]);

  client.ask('CmdHeartBeatReqMsg');
  now += 62 * minute;
  client.ask('CmdHeartBeatReqMsg');
  expect(client.ask('CmdFriendGiftListReqMsg').info.map(({ basicInfo }) => basicInfo!.playerId)).toEqual([
    bot.id,
  ]);
  expect(client.ask('CmdFriendListReqMsg', { status: FriendStatus.Applied }).basicInfo.length).toBe(1);
});

test('Bots chat about lunch only around noon', () => {
  let now = 1_800_000_000_000;
  const client = enterAsNewRole({ rules, now: () => now });
  const hours = new Set<number>();
  // `end` is fixed when the loop starts, so it asks once an hour for 7 days, 168 times in all.
  for (const end = now + 7 * day; now < end; now += 60 * minute) {
    const { chat } = client.ask('CmdChatInfoListReqMsg', { channel: CmdChatChannel.World, number: 30 });
    for (const { msg, sendTime } of chat) {
      // Takes the hour from the message and not from the clock, because the list can still hold
      // older messages.
      if (msg === '中午吃什么？') hours.add(TimeUtil.time2Date(sendTime).hours);
    }
  }
  // `sort` compares numbers as text here, which gives the right order for hours of two digits.
  expect([...hours].sort()).toEqual([10, 11, 12]);
});

test('A mention lights only the badge of the player with exactly that name', () => {
  let now = 1_800_000_000_000;
  const world = testWorld({ rules, now: () => now });
  const [speaker, ...others] = ['玄德', '云长', '云长二'].map((name, at) =>
    new TestClient(world).enterAsNewRole(name, { accountId: at + 1 }),
  );
  // Returns the badge numbers of 云长 and 云长二, in this order.
  const says = (msg: string) => {
    now += minute;
    speaker.ask('CmdChatSendReqMsg', { chatChannel: CmdChatChannel.World, msg });
    return others.map(({ player }) => badgeOf(player, CmdRedPointType.chat, CmdChatChannel.World).number);
  };
  // 云长 is the beginning of 云长二, so a mere search for the name would light both badges.
  expect(says('[u]@云长二[/u] 来')).toEqual([0, 1]);
  // The numbers add up over both messages: 0 + 1 and 1 + 1.
  expect(says('@云长二 @云长 来')).toEqual([1, 2]);
});

test('Bots level up as their server ages', () => {
  let now = 1_800_000_000_000;
  const serverId = 3;
  const world = testWorld({ rules, now: () => now });
  const client = new TestClient(world).enterAsNewRole('玄德', { serverId });
  const first = () => botsOf(world, serverId)[0].role;
  // Read before the clock moves, because levelling up changes the same role object.
  const { level, power } = { ...first() };
  now += 10 * day;
  client.ask('CmdPlayerDataReqMsg');
  // The first bot has rank 0 in `updateBots`, so its level is the rounded `top`. Level 18 fits a
  // server about 0.7 days old. Ten days later, 12 + 83 × (1 − e^(−10.7 / 9)) is about 69.7, which
  // rounds to 70.
  expect([level, first().level, first().power > 2 * power]).toEqual([18, 70, true]);
});
