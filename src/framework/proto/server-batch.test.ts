/*
 * Checks that a batch survives the way from encoded bytes to decoded messages, and that damaged,
 * truncated or oversized data ends in missing messages instead of an exception. `batchOf` builds
 * the batch that the tests start from, and `open` takes encoded bytes through decoding, inflating
 * and cutting.
 */
import { zlibSync } from 'fflate';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { schemaText } from '#protobuf/generated/schema';
import { Log } from '../log';
import { messageId } from './message-id';
import { ProtoMgr } from './proto-mgr';
import { Schema } from './schema';
import { type BatchMessage, batchData, batchMessages } from './server-batch';

const protoMgr = ProtoMgr.get();
const item = { itemRefId: 100, count: 5, lock: false, new: false };
/**
 * 2 ** 40 doesn't fit in 32 bits: a decoder that kept only the low 32 would return 0.
 */
const goods = { tlCmdGoods: [{ refId: 1500001, number: 2 ** 40, id: 7 }] };

beforeAll(async () => {
  Schema.current = new Schema(schemaText);
  await protoMgr.protoCoder.init();
  vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
});

afterAll(() => {
  vi.restoreAllMocks();
});

/** A server's batch of an answer, a message without fields and a broadcast. */
function batchOf({ compress = false } = {}) {
  const bodies = [
    protoMgr.encodeDataByName('CmdItemListRspMsg', { item: [item, item] })!,
    protoMgr.encodeDataByName('CmdMailDeleteRspMsg')!,
    protoMgr.encodeDataByName('CmdGetJiuZhouChipBC', { reward: goods })!,
  ];
  const data = new Uint8Array(Buffer.concat(bodies));
  // The splits are running ends in the uncompressed data. A message without fields takes no bytes,
  // so bodies of 10, 0 and 6 bytes would give 10, 10 and 16.
  let end = 0;
  // An answer carries the id of its request, which `getRspMsg` maps to the answer's name.
  return {
    clientIndex: 3,
    messageIds: ['CmdItemListReqMsg', 'CmdMailDeleteReqMsg', 'CmdGetJiuZhouChipBC'].map(messageId),
    splits: bodies.map(body => (end += body.length)),
    data: compress ? zlibSync(data) : data,
    compress,
    result: true,
  };
}

function open(bytes: Uint8Array): BatchMessage[] {
  const batch = protoMgr.decode(bytes);
  const data = batch && batchData(batch);
  return data ? batchMessages(batch, data, protoMgr) : [];
}

test.each([{ compress: false }, { compress: true }])('a batch is cut into its messages (%o)', options => {
  const messages = open(protoMgr.encodeDataByName('ServerCmdData', batchOf(options))!);
  expect(messages.map(message => message.name)).toEqual([
    'CmdItemListRspMsg',
    'CmdMailDeleteRspMsg',
    'CmdGetJiuZhouChipBC',
  ]);
  expect(messages.map(({ message }) => message)).toEqual([{ item: [item, item] }, {}, { reward: goods }]);
});

test('of truncated data, only the complete messages are decoded', () => {
  const batch = batchOf();
  for (let length = 0; length <= batch.data.length; length++) {
    const messages = batchMessages(batch, batch.data.subarray(0, length), protoMgr);
    expect(messages.map(({ message }) => message !== undefined)).toEqual(
      batch.splits.map(end => end <= length),
    );
  }
});

test('100,000 damaged batches are decoded without an error', () => {
  const whole = [batchOf(), batchOf({ compress: true })].map(
    batch => protoMgr.encodeDataByName('ServerCmdData', batch)!,
  );
  const random = seeded(7);
  let unread = 0;
  for (let round = 0; round < 100_000; round++) {
    const bytes = whole[round % 2].slice(0, random(3) ? undefined : random(whole[round % 2].length));
    // Overwrites one to four bytes. If the cut left none, `random(0)` gives 0 and the typed array
    // ignores the write.
    for (let hits = random(4); hits >= 0; hits--) bytes[random(bytes.length)] = random(256);
    const messages = open(bytes);
    if (messages.length < 3 || messages.some(({ message }) => !message)) unread++;
  }
  // Without this, the test would also pass if the damage never hit anything.
  expect(unread).toBeGreaterThan(10_000);
});

test("a small compressed batch can't fill the memory", () => {
  // Inflates to 20 MiB, above the limit of 16 MiB. `batchData` catches the resulting `RangeError`.
  const data = zlibSync(new Uint8Array(20 << 20));
  expect(batchData({ ...batchOf(), data, compress: true })).toBeUndefined();
});

/** Creates a seeded random generator for integers from 0 to below a limit. */
function seeded(seed: number): (limit: number) => number {
  let state = seed;
  return limit => {
    // `Math.imul` keeps the low 32 bits exact, and the mask keeps the state from becoming
    // negative. Seed 7 leads to 1282168116, from which `random(3)` returns 2.
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    // The lowest bits of such a generator repeat in short cycles, so they are dropped.
    return limit ? (state >>> 8) % limit : 0;
  };
}
