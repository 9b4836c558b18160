/*
 * Plays requests against a `World` in memory, with the game's rules or with single handlers
 * replaced. A `TestClient` sends the requests and collects the batches it receives, and the tests
 * compare these with the player's state on the server. Where time matters, the world reads its
 * clock through a callback, so time passes only when a test changes it. Together the tests pin
 * down what features rely on: a request is carried out once or not at all, and changes reach the
 * clients without a further call.
 */
import { expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { CacheMgr } from '#app/net/cache-mgr';
import { receiveBatch } from '#app/net/receive-batch';
import { messageId } from '#framework/proto/message-id';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { actionsSince } from '#sandbox/task/actions';
import { rules } from './all-rules';
import { minute } from './durations';
import { dailyState, playerState, sharedState } from './feature-state';
import type { Player } from './player';
import type { RecordSet } from './record-set';
import { refuse } from './refusal';
import { type Handlers, handlers, joinRules } from './rules';
import { enterAsNewRole, messagesOf, TestClient, testWorld } from './test-client';
import { decode, encode, type RecordName, schema } from './wire';

const { gold } = Currency;
const { commonVoucher } = Item;

/** Returns the game's rules, with some handlers replaced. */
function withRules(requests: Handlers) {
  // The replacements are spread last, so they win over the game's own handlers of the same name.
  return { ...rules, requests: { ...rules.requests, ...handlers(requests) } };
}

/** Makes the request buy a voucher for 10 gold. */
const buying: Handlers = {
  CmdMailDeleteReqMsg(player) {
    // Each execution costs exactly 10 gold, so the balance tells how often the request was carried
    // out.
    player.pay({ refId: gold, number: 10 });
    player.gain({ refId: commonVoucher, number: 1 });
  },
};

test('a new account creates a role and receives all its records', () => {
  const client = new TestClient(testWorld());
  // Id 0 means that the account has no role yet. At the end of the test, the same login returns
  // the id of the new role.
  expect(client.logIn().playerId).toBe(0);
  expect(() => client.ask('CmdPlayerDataReqMsg')).toThrow('请先创建角色');
  expect(() => client.ask('CmdPlayerRegReqMsg', { nickname: '刘 备' })).toThrow('只能输入中英文或数字');
  const { player } = client.ask('CmdPlayerRegReqMsg', { nickname: '刘备', gender: 2, avatarRefId: '300001' });
  expect(player).toMatchObject({ nickname: '刘备', gender: 2, avatarId: '300001', level: 1 });

  client.ask('CmdPlayerDataReqMsg');
  const names = messagesOf(client.batches.at(-1)!).map(({ name }) => name);
  for (const record of ['Player', 'Monster', 'Item', 'Formation', 'MainStage', 'ServerGroup']) {
    expect(names).toContain(`Cmd${record}VOCacheAppMsg`);
  }
  const { records } = client.player;
  // The set drops duplicates, so this asks for six different heroes.
  expect(new Set(records.CmdMonsterVO.all().map(hero => hero.monsterRefId)).size).toBe(6);
  expect(records.CmdFormationVO.get(FormationType.main).monsters.map(({ location }) => location)).toEqual([
    1, 2, 3, 4, 5,
  ]);

  const other = new TestClient(client.world);
  other.logIn({ accountId: 2 });
  expect(() => other.ask('CmdPlayerRegReqMsg', { nickname: '刘备' })).toThrow('名字已被使用');
  client.reconnect();
  expect(client.logIn().playerId).toBe(player.playerId);
});

/** Returns a record as the client decodes it. */
function sent(name: RecordName, record: object): object {
  // Records on the server may lack fields that the client's decoded copies hold as defaults. The
  // round trip brings both into the same form.
  return decode(name, encode(name, record));
}

test("the client's cache matches the server's records after every change", async () => {
  Schema.current ??= schema;
  await ProtoMgr.get().protoCoder.init();
  const client = enterAsNewRole();
  const cache = new CacheMgr();
  // `receiveBatch` is given nothing but the batch, so it has to find the cache here.
  DI.CacheMgr = cache;
  const expectSame = () => {
    // Sends the changes now. The microtask that would do so can't run before the comparison below,
    // which is synchronous.
    client.world.flush();
    // `splice(0)` also empties the list, so each batch is applied once.
    for (const batch of client.batches.splice(0)) receiveBatch(batch);
    for (const [name, set] of Object.entries(client.player.records)) {
      // The cast only picks one record type for the compiler. `set.name` tells the real one.
      const records = (set as RecordSet<'CmdItemVO'>).all();
      expect(cache.getValues(name as 'CmdItemVO')).toEqual(records.map(record => sent(set.name, record)));
    }
  };
  expectSame();

  const { player } = client;
  const { CmdMonsterVO: heroes, CmdFormationVO, CmdRedPointVO } = player.records;
  const [hero, second] = heroes.all();
  hero.level = 7;
  hero.nowHpRatio = 0.5;
  hero.skill[1].level = 3;
  CmdFormationVO.get(FormationType.main).monsters = [];
  player.gain({ refId: commonVoucher, number: 2 });
  heroes.delete(second.monsterUniqueId);
  CmdRedPointVO.put({ type: 710, subType: 0, number: 1, todayTips: true });
  expectSame();

  // An emptied list, a null and a removed field encode to nothing, yet the client must not keep
  // its old values. `nowHpRatio` falls from 0.5 to its default 0, while `level` stays 7.
  hero.skill = [];
  hero.configInfo = null;
  Reflect.deleteProperty(hero, 'nowHpRatio');
  CmdRedPointVO.delete(710, 0);
  player.role.gold = 0;
  expectSame();
  expect(cache.getCmdMonsterVO(hero.monsterUniqueId)).toMatchObject({ level: 7, skill: [], nowHpRatio: 0 });

  // Changes while the client is offline.
  client.reconnect();
  heroes.delete(hero.monsterUniqueId);
  for (const { itemRefId } of player.records.CmdItemVO.all()) player.records.CmdItemVO.delete(itemRefId);
  // Commits the deletions before the login, so they aren't pushed to the new session as fresh
  // changes. The cache still holds the deleted records at this point.
  client.world.flush();
  client.logIn();
  client.ask('CmdPlayerDataReqMsg', { reconnect: true });
  expectSame();
});

test('a repeated request gets the same answer and is carried out once', () => {
  let now = 1000;
  const client = enterAsNewRole({ rules: withRules(buying), now: () => now });
  const before = client.player.count(gold);
  const answer = client.send('CmdMailDeleteReqMsg');
  const { clientIndex } = answer;
  // The third argument sends the request under an index that was used before, as a client does
  // when it hasn't received the answer.
  expect(client.send('CmdMailDeleteReqMsg', {}, clientIndex)).toEqual(answer);
  client.reconnect();
  client.logIn();
  expect(client.send('CmdMailDeleteReqMsg', {}, clientIndex)).toEqual(answer);
  expect(client.player.count(gold)).toBe(before - 10);

  // A repeated request that the server had never received counts for tasks, although the records haven't been sent yet.
  client.reconnect();
  client.logIn();
  client.send('CmdMailListReqMsg');
  expect(actionsSince(client.player, 'CmdMailListReqMsg', 0)).toBe(1);

  // Other devices and restarted clients count their requests from 1 again.
  const buyElsewhere = () => {
    const other = new TestClient(client.world);
    other.logIn();
    other.send('CmdMailDeleteReqMsg', {}, clientIndex);
    return other.player.count(gold);
  };
  now++;
  // The other client uses the same index, but its request is a purchase of its own: 10 + 10 = 20
  // gold.
  expect(buyElsewhere()).toBe(before - 20);
  now--;
  client.reconnect();
  client.logIn();
  // The first client still gets its old answer, although another one has used the same index
  // since.
  expect(client.send('CmdMailDeleteReqMsg', {}, clientIndex)).toEqual(answer);
  expect(client.player.count(gold)).toBe(before - 20);
  // The clock shows 1000 again, as at the first login. Even so, the new client's request isn't
  // mistaken for the old one, and a third purchase makes it 30 gold.
  expect(buyElsewhere()).toBe(before - 30);
});

test('a failed request changes nothing', () => {
  const notes = playerState('notes', () => ({ list: ['first'] }));
  const guild = sharedState('guild', () => ({ members: 1 }));
  const log = vi.fn();
  // Touches every kind of state that must be undone: currency, a new hero, a changed and a deleted
  // record, feature data of the player and of the world, and a message waiting to be sent.
  const change = (player: Player) => {
    player.gain([gold, HeroId.zhangLiao].map(refId => ({ refId, number: 1 })));
    player.records.CmdMonsterVO.all()[0].level = 99;
    player.records.CmdMonsterVO.delete(player.records.CmdMonsterVO.all()[1].monsterUniqueId);
    notes(player).list.push('second');
    guild(player.world).members++;
    player.push('CmdHourRefreshBC', { hour: 5 });
  };
  const client = enterAsNewRole({
    log,
    rules: withRules({
      CmdMailReadReqMsg(player) {
        change(player);
        refuse('邮件不存在');
      },
      CmdMailDeleteReqMsg(player) {
        change(player);
        throw new Error('a mistake');
      },
      // @ts-expect-error the answer has no such field
      CmdMailListReqMsg(player) {
        change(player);
        // The handler itself succeeds. Its answer is rejected only afterwards, because the message
        // has no field `mials`, and the changes must be undone even then.
        return { mials: [] };
      },
    }),
  });
  const { player, world } = client;
  // The JSON round trip makes a deep copy, so `before` doesn't change along with the live records.
  const current = () => JSON.parse(JSON.stringify([player.records, notes(player), guild(world)]));
  const before = current();

  expect(() => client.ask('CmdMailReadReqMsg')).toThrow('邮件不存在');
  // A refusal is a normal answer to the player and isn't logged. The two mistakes below are, which
  // makes two entries.
  expect(log).not.toHaveBeenCalled();
  expect(client.send('CmdMailDeleteReqMsg')).toMatchObject({ result: false, data: new Uint8Array(0) });
  expect(client.send('CmdMailListReqMsg')).toMatchObject({ result: false, data: new Uint8Array(0) });
  expect(log).toHaveBeenCalledTimes(2);
  expect(current()).toEqual(before);
  // Anything left over from the failed requests, such as the pushed hour message, would be sent
  // along with this answer.
  expect(messagesOf(client.send('CmdHeartBeatReqMsg')).map(({ name }) => name)).toEqual([
    'CmdHeartBeatRspMsg',
  ]);
});

test('every request is answered, and only a lost login reads "Not logged in"', () => {
  const log = vi.fn();
  const client = enterAsNewRole({ log, rules: withRules({ CmdMailListReqMsg: undefined }) });
  // There is no answer message to name, so the reply carries the id of the request itself.
  expect(client.send('CmdMailListReqMsg')).toMatchObject({
    clientIndex: 4,
    messageIds: [messageId('CmdMailListReqMsg')],
    result: false,
    data: new Uint8Array(0),
  });
  expect(log).toHaveBeenCalledOnce();

  client.reconnect();
  expect(() => client.ask('CmdHeartBeatReqMsg')).toThrow('error: Not logged in');
  client.logIn();
  client.ask('CmdHeartBeatReqMsg');
  client.send('CmdHeartBeatReqMsg', {}, -1);
  expect(client.isClosed).toBe(true);
});

test('an account needs a valid login, and plays on one device at a time', () => {
  const first = enterAsNewRole();
  const second = new TestClient(first.world);
  const clientVO = { serverId: 1, openId: '1', loginCheckTime: 0, sign: '' };
  expect(() => second.ask('CmdPlayerLoginReqMsg', { clientVO })).toThrow('登录已失效');
  second.logIn();
  // The first client is told the reason before its connection is closed.
  expect(messagesOf(first.batches.at(-1)!)).toEqual([
    { name: 'CmdPlayerLoginOutBC', message: { msg: '您的账号已在别处登录' } },
  ]);
  expect(first.isClosed).toBe(true);
  second.ask('CmdHeartBeatReqMsg');
});

test("a delayed login doesn't end a newer session of the same client", () => {
  const client = enterAsNewRole({ now: () => 1000 });
  client.reconnect();
  client.logIn();
  const { accounts } = client.world;
  // The signature is valid, so the login can only be refused because it is late.
  const sign = accounts.signatureOf(accounts.find('1')!, 1000);
  const clientVO = { serverId: 1, openId: '1', loginCheckTime: 1000, sign };
  // Index 2 lies before that of the latest login, since a reconnecting client goes on counting.
  const arriveLate = () => new TestClient(client.world).send('CmdPlayerLoginReqMsg', { clientVO }, 2).result;
  expect(arriveLate()).toBe(false);
  client.ask('CmdHeartBeatReqMsg');
  client.reconnect();
  // The late login is refused even while the client is reconnecting and hasn't logged in again.
  expect(arriveLate()).toBe(false);
});

test('changes to another player are sent at once', () => {
  const first = enterAsNewRole({
    rules: withRules({
      CmdFriendListReqMsg(player) {
        for (const other of player.world.allPlayers()) {
          if (other !== player) other.gain({ refId: gold, number: 5 });
        }
        return {};
      },
    }),
  });
  const second = new TestClient(first.world).enterAsNewRole('云长', { accountId: 2 });
  first.ask('CmdFriendListReqMsg');
  // Index 0 marks a batch that doesn't answer a request.
  expect(second.batches.at(-1)!.clientIndex).toBe(0);
  expect(messagesOf(second.batches.at(-1)!).map(({ name }) => name)).toEqual(['CmdPlayerVOCacheAppMsg']);
});

test('changes outside of requests are sent, too', async () => {
  const { player, batches } = enterAsNewRole();
  player.role.gold += 5;
  player.push('CmdHourRefreshBC', { hour: 5 });
  // Reading `role` has queued the flush as a microtask. It runs before the test goes on, and sends
  // both changes in one batch.
  await Promise.resolve();
  expect(batches.at(-1)!.clientIndex).toBe(0);
  expect(messagesOf(batches.at(-1)!).map(({ name }) => name)).toEqual([
    'CmdPlayerVOCacheAppMsg',
    'CmdHourRefreshBC',
  ]);
});

test('paying more than the player owns or a negative number is refused', () => {
  const { player } = enterAsNewRole();
  const owned = player.count(commonVoucher);
  expect(() => player.pay({ refId: commonVoucher, number: 1 }, owned + 1)).toThrow('求贤令不足');
  // A negative number would turn paying into gaining. `NaN` passes simple comparisons unnoticed,
  // and 2 ** 60 lies beyond the integers that a number holds exactly.
  for (const times of [-1, 0.5, Number.NaN, 2 ** 60]) {
    expect(() => player.pay({ refId: commonVoucher, number: 1 }, times)).toThrow('数量错误');
    expect(() => player.gain({ refId: commonVoucher, number: 1 }, times)).toThrow('数量错误');
  }
  // The number is multiplied by the times: 2 vouchers, 3 times, are 6.
  player.pay([{ refId: commonVoucher, number: 2 }], 3);
  expect(player.count(commonVoucher)).toBe(owned - 6);
});

test('daily data is reset at midnight in Beijing', () => {
  let now = Date.parse('2026-05-01T23:59+08:00');
  const { player } = enterAsNewRole({ now: () => now });
  const fights = dailyState('fights', () => ({ count: 0 }));
  fights(player).count = 3;
  // It is now 23:59:30, still the same day. The next step leads to 00:00:30.
  now += 30_000;
  expect(fights(player).count).toBe(3);
  now += minute;
  // Only the clock has changed and no timer has run, so the reset happens when the data is read.
  expect(fights(player).count).toBe(0);
});

test('two files that answer the same request throw an error', () => {
  // Without this error, one of the two handlers would silently replace the other.
  expect(() => joinRules({ 'mail.ts': { default: buying }, 'post.ts': { default: buying } })).toThrow(
    'CmdMailDeleteReqMsg stands in two files: mail.ts and post.ts',
  );
});
