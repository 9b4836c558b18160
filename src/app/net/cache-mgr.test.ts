import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CacheEnum, EnumCacheOperaterType } from '#app/generated/enums';
import { Log } from '#framework/log';
import type { MessageName } from '#framework/proto/messages';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { schemaText } from '#protobuf/generated/schema';
import { CacheMgr } from './cache-mgr';

const { protoCoder } = ProtoMgr.get();
let cache: CacheMgr;

beforeAll(async () => {
  Schema.current = new Schema(schemaText);
  await protoCoder.init();
});

beforeEach(() => {
  cache = new CacheMgr();
});

type Kind = 'CmdItemVO' | 'CmdMonsterVO' | 'CmdPlayerVO' | 'CmdRedPointVO' | 'CmdMainStageVO';

function push(kind: Kind, enumCacheOperaterType: EnumCacheOperaterType, ...tlData: Uint8Array[]): void {
  const change = {
    cacheEnum: CacheEnum[`${kind}Enum`],
    tlCmdCacheOperater: [{ enumCacheOperaterType, tlData }],
  };
  cache.handleCmdCacheOperaterList([change], `${kind}CacheAppMsg`);
}

function put(kind: Kind, ...records: object[]): void {
  const data = records.map(record => protoCoder.encodeDataByName(kind, record)!);
  push(kind, EnumCacheOperaterType.CacheOperaterType_Update, ...data);
}

function drop(kind: Kind, key: object): void {
  const data = protoCoder.encodeDataByName(`${kind}_Key` as MessageName, key)!;
  push(kind, EnumCacheOperaterType.CacheOperaterType_Delete, data);
}

/** Updates single fields of a record, each given by its number and value. */
function patch(kind: Kind, key: object, ...fields: [number: number, value: unknown][]): void {
  const type = protoCoder.lookupClass(kind)!;
  const update = {
    key: protoCoder.encodeDataByName(`${kind}_Key` as MessageName, key),
    tlCmdCacheFieldData: fields.map(([fieldNumber, value]) => ({
      fieldNumber,
      data: type.encodeField(fieldNumber, value),
    })),
  };
  const data = protoCoder.encodeDataByName('CmdCacheUpdateByField', update)!;
  push(kind, EnumCacheOperaterType.CacheOperaterType_UpdateByField, data);
}

/** Records the calls of a kind's listeners. */
function listen(kind: Kind): unknown[][] {
  const told: unknown[][] = [];
  const note =
    (event: string) =>
    (...values: unknown[]) =>
      void told.push([event, ...values.map(value => ({ ...(value as object) }))]);
  cache.setEventAdd(kind, told, note('add'));
  cache.setEventUpdate(kind, told, note('update'));
  cache.setEventChange(kind, told, note('change'));
  cache.setEventRemove(kind, told, note('remove'));
  return told;
}

test('listeners learn what is new when a record is added, changed and removed', () => {
  const told = listen('CmdItemVO');
  put('CmdItemVO', { itemRefId: 100, count: 5, lock: true, new: true });
  const item = cache.getCmdItemVO(100)!;
  put('CmdItemVO', { itemRefId: 100, count: 7, lock: true });
  expect(item).toMatchObject({ count: 7, new: false });
  expect(Object.hasOwn(item, 'new')).toBe(false);
  expect(cache.getCmdItemVO(100)).toBe(item);
  drop('CmdItemVO', { itemRefId: 100 });
  expect(cache.getTlCmdItemVO()).toEqual([]);
  const last = { itemRefId: 100, count: 7, lock: true };
  expect(told).toEqual([
    ['add', { itemRefId: 100, count: 5, lock: true, new: true }],
    ['change', { itemRefId: 100, count: 5, lock: true, new: true }],
    ['update', last, { count: 7, new: false }],
    ['change', last],
    ['remove', last],
    ['change', last],
  ]);
});

test('an update of single fields keeps the others, and can empty lists', () => {
  put('CmdMonsterVO', { monsterUniqueId: 9, monsterRefId: 1001, level: 3, tactics: [{ site: 1 }] });
  const hero = cache.getCmdMonsterVO(9)!;
  const told = listen('CmdMonsterVO');
  const numberOf = (name: string) =>
    protoCoder.lookupClass('CmdMonsterVO')!.fields.find(field => field.name === name)!.number;
  patch('CmdMonsterVO', { monsterUniqueId: 9 }, [numberOf('level'), 4], [numberOf('tactics'), []]);
  expect(hero).toMatchObject({ monsterRefId: 1001, level: 4, tactics: [] });
  expect(told[0]).toEqual(['update', expect.anything(), { level: 4, tactics: [] }]);
  patch('CmdMonsterVO', { monsterUniqueId: 10 }, [numberOf('level'), 4]);
  expect(cache.getTlCmdHero()).toEqual([hero]);
});

test('records are found by all kinds of keys', () => {
  const id = (2n ** 60n + 1n) as unknown as number;
  put('CmdMonsterVO', { monsterUniqueId: 1 }, { monsterUniqueId: id, level: 5 });
  expect(cache.getCmdMonsterVO(id)?.level).toBe(5);
  put('CmdRedPointVO', { type: 1, subType: 2 }, { type: 1, subType: 3 });
  expect(cache.getCmdRedPointVO(1, 3)).toMatchObject({ type: 1, subType: 3 });
  expect(cache.getCmdRedPointVO(3, 1)).toBeUndefined();
  expect([cache.getCmdMainStageVO(), cache.getCmdPlayer()]).toEqual([undefined, undefined]);
  put('CmdMainStageVO', {});
  put('CmdPlayerVO', { playerId: 7 });
  expect([cache.getCmdMainStageVO(), cache.getCmdPlayer()]).toMatchObject([{}, { playerId: 7 }]);
});

const { CacheOperaterType_Update, CacheOperaterType_UpdateByField, CacheOperaterType_Delete } =
  EnumCacheOperaterType;

test.each<[what: string, operation: EnumCacheOperaterType, bytes: number[], reason: string]>([
  ['a record', CacheOperaterType_Update, [8], 'CmdItemVO.itemRefId: index out of range'],
  ['a change', CacheOperaterType_UpdateByField, [10, 9, 1], 'CmdCacheUpdateByField.key: index out of range'],
  ['a removal', CacheOperaterType_Delete, [8], 'CmdItemVO_Key.itemRefId: index out of range'],
])("%s that can't be read is logged, and the other records are stored", (_what, operation, bytes, reason) => {
  const logged = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  const item = protoCoder.encodeDataByName('CmdItemVO', { itemRefId: 2 })!;
  const cacheEnum = CacheEnum.CmdItemVOEnum;
  const [bad, good] = [
    { enumCacheOperaterType: operation, tlData: [new Uint8Array(bytes)] },
    { enumCacheOperaterType: CacheOperaterType_Update, tlData: [item] },
  ];
  cache.handleCmdCacheOperaterList([{ cacheEnum, tlCmdCacheOperater: [bad, good] }], 'CmdItemVOCacheAppMsg');
  expect(cache.getTlCmdItemVO()).toMatchObject([{ itemRefId: 2 }]);
  expect(logged.mock.calls.map(line => line.join(' '))).toEqual([
    expect.stringMatching(`CmdItemVOCacheAppMsg: a CmdItemVO can't be read: ${reason}`),
  ]);
  logged.mockRestore();
});

test('local changes and a new session raise no events', () => {
  put('CmdItemVO', { itemRefId: 1 }, { itemRefId: 2 });
  const told = listen('CmdItemVO');
  cache.clearOneWithKey('CmdItemVO', 1);
  expect(cache.getTlCmdItemVO()).toMatchObject([{ itemRefId: 2 }]);
  cache.setCmdGuideVO({ sectionId: 3, stepId: 1 });
  cache.setCmdGuideVO({ sectionId: 3, stepId: 2 });
  expect(cache.getTlCmdGuideVO()).toMatchObject([{ sectionId: 3, stepId: 2, time: 0 }]);
  cache.clearAll();
  expect([cache.getTlCmdItemVO(), told]).toEqual([[], []]);
  put('CmdItemVO', { itemRefId: 1 });
  expect(told).toHaveLength(2);
  cache.removeEventCallerAllCache(told);
  put('CmdItemVO', { itemRefId: 2 });
  expect(told).toHaveLength(2);
});
