/*
 * Compares the game's own message encoding with protobufjs. The schema under test comes from the
 * generated text, the reference from the `.proto` files, so a difference between those two shows
 * up as well. One test runs generated records of the collected types through both; the others pin
 * down single cases by their bytes, such as defaults, 64-bit values and unknown fields, and limit
 * the time for a large report.
 */
import { readdirSync, readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { expect, test } from 'vitest';
import { schemaText } from '#protobuf/generated/schema';
import { Func } from '../func';
import { Schema } from './schema';

const schema = new Schema(schemaText);

/** Messages in another protobuf implementation, which reads the schema's source files. */
function referenceTypes(): protobuf.Type[] {
  const root = new protobuf.Root();
  const files = readdirSync('proto', { recursive: true, encoding: 'utf8' });
  for (const file of files.filter(path => path.endsWith('.proto'))) {
    // All files go into one root, so that they can refer to each other's types. Without
    // `keepCase`, protobufjs would rename fields with underscores to camel case, and the records'
    // keys would no longer match.
    protobuf.parse(readFileSync(`proto/${file}`, 'utf8'), root, { keepCase: true });
  }
  // Links fields to their types. `completeRecord` needs this, since it recognizes nested records
  // by `resolvedType`.
  root.resolveAll();
  const types: protobuf.Type[] = [];
  const collect = (namespace: protobuf.NamespaceBase): void => {
    for (const entry of namespace.nestedArray) {
      // A `Type` is also a `Namespace`, so it has to be tested for first. Messages declared inside
      // another message are not collected.
      if (entry instanceof protobuf.Type) types.push(entry);
      else if (entry instanceof protobuf.Namespace) collect(entry);
    }
  };
  collect(root);
  return types;
}

/** A record with all fields set to different values, negative numbers and long texts among them. */
function completeRecord(type: protobuf.Type, next = counter()): Record<string, unknown> {
  // Nested records continue the same counter, so their values differ from those of the outer
  // record. A type that contains itself would recurse without end.
  const sampleOf = (field: protobuf.Field): unknown => {
    const number = next();
    if (field.resolvedType instanceof protobuf.Type) return completeRecord(field.resolvedType, next);
    // Up to 118 characters of three bytes each, so some lengths exceed 127 and take two bytes on
    // the wire.
    if (field.type === 'string') return '武将'.repeat(number % 60);
    if (field.type === 'bytes') return new Uint8Array([number & 255, 0, 255]);
    if (field.type === 'bool') return number % 2 === 0;
    // Quarters of such small numbers are exact even in a 32-bit float, so the decoded value equals
    // the given one.
    if (field.type === 'double' || field.type === 'float') return number / 4;
    // Multiples of 3 become negative. The factor takes 64-bit fields beyond 32 bits from 5 on, but
    // at most to 9973e9, where numbers are still exact.
    return (number % 3 ? 1 : -1) * number * (field.type.endsWith('64') ? 1e9 : 1);
  };
  const record: Record<string, unknown> = {};
  for (const field of type.fieldsArray) {
    record[field.name] = field.repeated ? [sampleOf(field), sampleOf(field)] : sampleOf(field);
  }
  return record;
}

function counter(): () => number {
  let value = 0;
  // A fixed sequence from 1 to 9973 that begins with 18, 576, 7901. Each top-level record starts
  // it anew, so a failure can be repeated.
  return () => (value = ((value * 31 + 17) % 9973) + 1);
}

test('encodes and decodes every message like the reference implementation', () => {
  const types = referenceTypes();
  // Without this, an empty list of types would pass, as the loop would check nothing.
  expect(types.length).toBeGreaterThan(2000);
  for (const reference of types) {
    const type = schema.find(reference.name)!;
    const record = completeRecord(reference);
    const bytes = type.encode(record);
    expect(hex(bytes), reference.name).toBe(hex(reference.encode(record).finish()));
    expect(type.decode(bytes), reference.name).toEqual(record);
  }
});

// The expected bytes are grouped for reading. In `1003`, the key 0x10 is (2 << 3) | 0, field 2 as
// a varint, and 3 is its value. In `0a04 0800 1000`, the key 0x0a announces a nested record of
// four bytes.
test.each<[what: string, name: string, record: object | undefined, bytes: string]>([
  ['an unset required field as its default', 'CmdGuideVO', { stepId: 3 }, '0800 1003 1800'],
  ['a default that is not 0', 'CmdCacheOperater', undefined, '0801'],
  [
    'an unset required record with what it requires',
    'CmdPrivilegeShopBuyRspMsg',
    undefined,
    '0a04 0800 1000 1200',
  ],
  [
    'an optional 0 that was set',
    'CmdItemVO',
    { itemRefId: 1, count: 2, lock: false, new: false },
    '0801 1002 1800 2000',
  ],
  ['no optional field that is empty', 'CmdItemVO', { itemRefId: 1, count: 2, new: null }, '0801 1002 1800'],
  ['a negative int32 in ten bytes', 'CmdInt32', { value: -1 }, '08 ffffffffffffffffff01'],
  ['a negative sint64 in one', 'CmdGoods', { refId: -1, number: 1 }, '0801 1001'],
  ['each element of a list by itself', 'CmdMonsterSplitReqMsg', { monsterUniqueId: [1, 2] }, '0801 0802'],
  [
    'the whole id of an applicant',
    'CmdGuildProcessApplyReqMsg',
    { targetId: 2 ** 40 },
    '0800 1001 18808080808020',
  ],
  ['a field under its own number', 'CmdRuneVO_Key', { runeUniqueId: 5 }, '1005'],
])('encodes %s', (_what, name, record, bytes) => {
  expect(hex(schema.find(name)!.encode(record))).toBe(bytes.replaceAll(' ', ''));
});

test('a field that was not sent returns its default and can still be told from a 0', () => {
  const type = schema.find('CmdPlayerBasicInfoVO')!;
  const record = type.decode(type.encode({ playerId: 7, vipExp: 0 }));
  expect(record).toMatchObject({ playerId: 7, friendshipPointState: 1, guildName: '', privilegeCardId: [] });
  expect(record.info).toMatchObject({ name: '' });
  // `vipExp` was sent as 0 and is the record's own property. `power` wasn't sent, so it is not.
  expect([Object.hasOwn(record, 'vipExp'), Object.hasOwn(record, 'power')]).toEqual([true, false]);
  // A clone has to keep both traits: defaults stay readable, but don't become own properties,
  // which would make them look sent.
  const copy = Func.deepClone(record);
  expect([copy.friendshipPointState, Object.hasOwn(copy, 'power')]).toEqual([1, false]);
});

test('decodes packed lists and skips unknown fields', () => {
  const type = schema.find('CmdMonsterSplitReqMsg')!;
  // Key 0x0a is field 1 with a length, here three bytes: 5, then ac 02, which is 44 + 2 * 128 =
  // 300.
  expect(type.decode(fromHex('0a03 05 ac02')).monsterUniqueId).toEqual([5, 300]);
  expect(type.decode(fromHex('0805 1207 01020304050607 1801')).monsterUniqueId).toEqual([5]);
});

test.each([
  0n,
  1n,
  -1n,
  2n ** 32n,
  -(2n ** 32n),
  2n ** 53n - 1n,
  2n ** 53n,
  1n - 2n ** 53n,
  -(2n ** 53n),
  2n ** 63n - 1n,
  -(2n ** 63n),
])('the 64-bit value %s survives, as a number if that is exact', value => {
  // From 2^53 on, in either direction, the value stays a bigint.
  const given = Number.isSafeInteger(Number(value)) ? Number(value) : value;
  // `refId` is zigzag-encoded and `number` is not, so one record covers both ways of writing 64
  // bits.
  const type = schema.find('CmdGoods')!;
  const record = type.decode(type.encode({ refId: given, number: given }));
  expect([record.refId, record.number]).toEqual([given, given]);
});

test('the bytes of a message have a buffer of their own', () => {
  // Both are encoded before either is checked: if the second reused the memory of the first, the
  // first would read 0802.
  const [first, second] = [1, 2].map(value => schema.find('CmdInt32')!.encode({ value }));
  expect(first.buffer.byteLength).toBe(first.length);
  expect([hex(first), hex(second)]).toEqual(['0801', '0802']);
});

test('encodes and decodes a single field', () => {
  const type = schema.find('CmdFormationVO')!;
  // Key 0x30 is (6 << 3) | 0, followed by the value 4.
  expect(hex(type.encodeField(6, 4))).toBe('3004');
  expect(type.decodeField(6, fromHex('3004'))).toEqual({ name: 'saveTimes', value: 4 });
  expect(type.decodeField(2, type.encodeField(2, []))).toEqual({ name: 'monsters', value: [] });
  expect(type.decodeField(99, fromHex('3004'))).toBeUndefined();
});

test('encodes and decodes a battle report of 500 actions in under 5 ms each', () => {
  const unit = {
    monsterRefId: 1001,
    maxHp: 5e6,
    curHp: 4e6,
    value: -123456,
    damageEffectInfo: [{ value: 1200 }],
  };
  const attackAction = { actionMonster: unit, affectedMonster: [unit, unit], changeHpMonster: [unit] };
  const actions = Array.from({ length: 500 }, (_, at) => ({ type: 1, curTime: 17e11 + at, attackAction }));
  const report = { stageRefId: 1, tlCmdBattleCombat: [{ tlCmdBattleAction: actions }] };
  const type = schema.find('CmdBattleReportVO')!;
  const bytes = type.encode(report);
  expect(fastest(() => type.encode(report))).toBeLessThan(5);
  expect(fastest(() => type.decode(bytes))).toBeLessThan(5);
});

function fastest(action: () => void): number {
  // The minimum counts, since single runs are slowed by compilation, garbage collection or other
  // processes.
  const times = Array.from({ length: 30 }, () => {
    const start = performance.now();
    action();
    return performance.now() - start;
  });
  return Math.min(...times);
}

function hex(bytes: Uint8Array): string {
  return Buffer.from(bytes).toString('hex');
}

function fromHex(text: string): Uint8Array {
  // `Buffer.from` stops at the first character that isn't hex, so the spaces must go. The outer
  // array copies the bytes out of the memory that Node shares among small buffers.
  return new Uint8Array(Buffer.from(text.replaceAll(' ', ''), 'hex'));
}
