/*
 * Runs a `ProtoCoder` against the generated schema and pins down the ids derived from names, the
 * exact bytes of messages and which output is encrypted. Each test starts with a new schema and a
 * newly initialised coder, so a cipher set in one doesn't reach the next. Failures are observed
 * through a spy on the shared log, because the coder returns `undefined` instead of throwing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CacheEnum, CacheSubEnum } from '#app/generated/enums';
import { schemaText } from '#protobuf/generated/schema';
import { Log } from '../log';
import { messageId, nameHash } from './message-id';
import { ProtoCoder } from './proto-coder';
import { Schema } from './schema';

let coder: ProtoCoder;
const logged = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});

beforeEach(async () => {
  logged.mockClear();
  // Must come before `init`, which takes the schema from this static property and returns false
  // while it is unset.
  Schema.current = new Schema(schemaText);
  coder = new ProtoCoder();
  await coder.init();
});

afterEach(() => {
  Schema.current = undefined;
});

test("a message's id follows from its name, and an answer has the id of its request", () => {
  expect(messageId('CmdUserLoginRspMsg')).toBe(1969169858);
  expect(messageId('CmdUserPlayerInfoReqMsg')).toBe(1848028538);
  const id = coder.getMessageId('CmdHeartBeatReqMsg')!;
  expect([coder.getReqNameById(id), coder.getRspNameById(id)]).toEqual([
    'CmdHeartBeatReqMsg',
    'CmdHeartBeatRspMsg',
  ]);
});

test('broadcasts and pushes are received and never sent', () => {
  const broadcast = messageId('CmdPayBC');
  const push = messageId('CmdItemVOCacheAppMsg');
  expect([
    coder.isBro(broadcast),
    coder.isCacheApp(broadcast),
    coder.isBro(push),
    coder.isCacheApp(push),
  ]).toEqual([true, false, false, true]);
  expect([coder.getReqNameById(broadcast), coder.getRspNameById(broadcast)]).toEqual([undefined, 'CmdPayBC']);
  expect(coder.getCacheSubName(push)).toBe('CmdItemVO');
});

test('the numbers of cached record types follow from their names', () => {
  // A numeric enum also maps its numbers back to names at run time. The filter drops those
  // entries, which would inflate the count.
  const kinds = Object.entries(CacheEnum).filter(([, value]) => typeof value === 'number');
  expect(kinds).toHaveLength(51);
  for (const [name, value] of kinds) {
    expect([name, value]).toEqual([name, nameHash(name)]);
    expect(CacheSubEnum[`Sub_${name}` as keyof typeof CacheSubEnum]).toBe(value);
  }
});

test('encodes a push of one item as these bytes', () => {
  const item = coder.encodeDataByName('CmdItemVO', { itemRefId: 100, count: 5, lock: false })!;
  const push = coder.encodeDataByName('CmdItemVOCacheAppMsg', {
    cmdCacheOperaterList: [{ cacheEnum: CacheEnum.CmdItemVOEnum, tlCmdCacheOperater: [{ tlData: [item] }] }],
  })!;
  // `0a12` opens the list element of 18 bytes, `08` and the next five bytes hold `cacheEnum`, and
  // `120a` opens the nested record. Its `0801` is a required field that the test leaves out,
  // written with its default 1. `1206` opens the item, where `lock` takes `1800` although it is
  // false.
  expect(Buffer.from(push).toString('hex')).toBe('0a12089986be9503120a08011206086410051800');
});

test('encrypts only the bodies of requests, and only if the server requires it', () => {
  const record = { mailId: 5 };
  expect([coder.needEncrypt, coder.encode('CmdMailInfoReqMsg', record)]).toEqual([
    false,
    new Uint8Array([8, 5]),
  ]);
  // XOR with 255 makes encryption easy to check: 8 becomes 247 and 5 becomes 250.
  coder.payloadCipher = data => data.map(byte => byte ^ 255);
  expect([coder.needEncrypt, coder.encode('CmdMailInfoReqMsg', record)]).toEqual([
    true,
    new Uint8Array([247, 250]),
  ]);
  expect(coder.encodeDataByName('CmdMailInfoReqMsg', record)).toEqual(new Uint8Array([8, 5]));
  // The envelope bypasses the cipher. Its numbers are zigzag encoded, so 1 appears as 2, and the
  // empty `data` still takes a key and a length of 0.
  expect(coder.encode('ClientCmdData', { messageId: 1, clientIndex: 1, data: new Uint8Array(0) })).toEqual(
    new Uint8Array([8, 2, 16, 2, 26, 0]),
  );
});

test('decodes single values by their type', () => {
  expect(coder.decodeBaseType('int64', new Uint8Array([8, 5]))).toBe(5);
  expect(coder.decodeBaseType('string', new TextEncoder().encode('主公'))).toBe('主公');
});

/**
 * The key of field 1 with wire type 0 and no value after it, so decoding `CmdTips` runs out of
 * bytes. The other cases fail before reading any.
 */
const bytes = new Uint8Array([8]);
test.each<[what: string, action: () => unknown, line: string]>([
  ['a request of no such name', () => coder.encode('CmdTips', {}), 'ProtoCoder encode messageId null: '],
  [
    'an unknown id',
    () => coder.decodeDataById(1, bytes),
    'ProtoCoder decodeDataById messageId rspClass null: ',
  ],
  [
    'an unknown kind of append data',
    () => coder.decodeAppend(9, bytes),
    'ProtoCoder decodeAppend messageId rspClass null: ',
  ],
  [
    'an unknown base type',
    () => coder.decodeBaseType('hero', bytes),
    'ProtoCoder decodeBaseType dataType null: ',
  ],
  [
    'an unknown message',
    () => coder.decodeDataByName('CmdNone', bytes),
    'ProtoCoder: no message of the name',
  ],
  ['bytes that are cut off', () => coder.decodeDataByName('CmdTips', bytes), 'ProtoCoder CmdTips:'],
])('%s returns `undefined` and logs an error', (_what, action, line) => {
  expect(action()).toBeUndefined();
  expect(logged).toHaveBeenCalledOnce();
  expect(logged.mock.lastCall?.[1]).toBe(line);
});

test('there is no coder before the protobuf bundle is loaded', async () => {
  Schema.current = undefined;
  expect(await new ProtoCoder().init()).toBe(false);
});
