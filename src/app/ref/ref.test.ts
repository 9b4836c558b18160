/*
 * Exercises queries, loading and retries on the shared `Ref.instance`, with the rows that
 * `resources` delivers. The start tables are loaded once before all tests, so queries on them need
 * no `await`. Loaded tables stay loaded from one test to the next: a test that watches loading
 * needs a table that nothing before it has loaded, or a manager of its own. Spies are removed
 * after each test.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { Log } from '#framework/log';
import { resources } from '#platform/host/resources';
import { timers } from '#platform/time/time';
import { Ref } from './ref';
import { RefMgrBase } from './ref-mgr-base';
import { startTables } from './start-tables';

const ref = Ref.instance;

beforeAll(async () => {
  expect(await ref.initAsync()).toBe(true);
});

afterEach(() => vi.restoreAllMocks());

describe('queries', () => {
  it('match numbers with their texts, and return `undefined` for unknown values', () => {
    const { RefMgrmonsterRef } = ref;
    expect(RefMgrmonsterRef.getRef('refId', '800202')?.name).toBe('赵云');
    // An empty text isn't turned into 0, and rows without a value in the column are left out of
    // the index, so `undefined` matches none of them.
    for (const value of ['abc', '', undefined, 0]) {
      expect(RefMgrmonsterRef.getRef('refId', value)).toBeUndefined();
    }
  });

  it('accept one column or several', () => {
    const { RefMgrmonsterStarRef, RefMgrskillRef } = ref;
    expect(RefMgrmonsterStarRef.getRef(['monsterRefId', 'star'], HeroId.zhaoYun, 7)).toMatchObject({
      modelOrder: 2,
    });
    expect(RefMgrmonsterStarRef.getRef(['monsterRefId', 'star'], HeroId.zhaoYun, 1)).toBeUndefined();
    expect(RefMgrskillRef.getRef(['id'], 1001)).toBe(RefMgrskillRef.getRef('id', 1001));
  });

  it('return lists that callers can sort', () => {
    const { RefMgrmonsterRef } = ref;
    const heroes = RefMgrmonsterRef.getTlRef('camp', 2);
    expect(heroes.slice(0, 2).map(row => row.name)).toEqual(['张飞', '赵云']);
    // `getTlRef` copies the list. Reversing the indexed one would change the answer of later
    // queries for camp 2.
    heroes.reverse();
    expect(RefMgrmonsterRef.getTlRef('camp', 2)[0].name).toBe('张飞');
    expect(RefMgrmonsterRef.getTlRef('camp', 9)).toEqual([]);
  });
});

describe('tables', () => {
  it('are available through accessors, also by name', () => {
    expect(startTables).toHaveLength(99);
    expect(ref.getRefMgrByName(`RefMgrstageRef_${29}`)).toBe(ref.RefMgrstageRef_29);
    // Every object has a `constructor`: without the check for the prefix `RefMgr`, the second name
    // would return the class.
    for (const name of ['RefMgrrankRewardRef_99', 'constructor', 'monsterRef']) {
      expect(ref.getRefMgrByName(name), name).toBeUndefined();
    }
  });

  it('are empty without rows, and loaded only once', async () => {
    // An empty list is truthy, so the table counts as loaded. Both calls below await the same
    // promise, which is why one load is enough.
    const load = vi.spyOn(resources, 'load').mockResolvedValueOnce([]);
    const { RefMgrwarRef } = ref;
    expect(await Promise.all([RefMgrwarRef.getRefAllAsync(), RefMgrwarRef.getRefAsync('refId', 1)])).toEqual([
      [],
      undefined,
    ]);
    await ref.initAsync();
    expect(load.mock.calls).toEqual([['json', 'ref/warRef']]);
  });

  it('return false if they fail to load, and try again at the next call', async () => {
    const log = vi.spyOn(Log.instance, 'error').mockReturnValue();
    const load = vi.spyOn(resources, 'load').mockResolvedValue(null);
    // A separate manager leaves the one of `ref` unloaded, as the next test expects.
    const table = new RefMgrBase('chatFaceRef');
    const loading = table.preloadRef();
    for (const pause of [500, 2000]) {
      // Lets the failed attempt finish its promise callbacks before the time moves on. The pauses
      // are those of `retryDelays`.
      await new Promise(setImmediate);
      timers.turn(pause);
    }
    expect(await loading).toBe(false);
    // Reading the unloaded table logs an error too, so the check below looks for one call among
    // several.
    expect(table.getRefAll()).toEqual([]);
    expect(log).toHaveBeenCalledWith('[RefMgrBase]', 'chatFaceRef does not load');
    load.mockRestore();
    expect(await table.preloadRef()).toBe(true);
  });

  it('that failed to load for a model are loaded before the game begins', async () => {
    vi.spyOn(ref.RefMgrchatFaceRef, 'preloadRef').mockResolvedValueOnce(false);
    expect(await ref.preload('chatFaceRef')).toBe(false);
    expect(ref.RefMgrchatFaceRef.isLoaded).toBe(false);
    // `chatFaceRef` isn't a start table: `initAsync` loads it only because the failed `preload`
    // has put it into `missing`.
    await ref.initAsync();
    expect(ref.RefMgrchatFaceRef.isLoaded).toBe(true);
  });
});

describe('stages', () => {
  it('are found in all tables', () => {
    expect(ref.getStageRefByRefId(10_010_101)?.stageName).toBe('1-1');
    expect(ref.getStageRefByRefId(33_000_002)?.fightType).toBe(33);
    expect(ref.getStageRefByRefId(5)).toBeUndefined();
  });

  it('of a later table replace those of an earlier one', () => {
    const stages = new Map();
    const stage = { stageRefId: 7, fightType: 3, stageName: 'old' };
    ref.saveStageRef(stages, [stage]);
    ref.saveStageRef(stages, [{ ...stage, stageName: 'new' }]);
    expect(stages.get(7)?.stageName).toBe('new');
  });
});

describe('goods', () => {
  // 100000 lies in no range of goods, so `getGoodsRef` searches no tables. The item tables lack it
  // as well, and the name falls back to an empty text.
  it.each([
    [Currency.gold, '铜钱'],
    [Item.commonVoucher, '求贤令'],
    [HeroId.zhaoYun, '赵云'],
    [900202, '赵云'],
    [1500001, '天梯勋章'],
    [299999, ''],
    [100000, ''],
  ])('%i are called "%s"', (refId, name) => {
    expect(ref.getItemNameById(refId)).toBe(name);
  });

  it('reports a missing item if the caller relies on it', () => {
    const log = vi.spyOn(Log.instance, 'error').mockReturnValue();
    expect(ref.getItemRef('key', 'item_none')).toBeUndefined();
    expect(log.mock.calls).toEqual([['没有找到对应的配置', 'key', 'item_none']]);
    expect(ref.getItemRef('name', '求贤令')?.refId).toBe(Item.commonVoucher);
  });
});

it('loads the steps of the guide with its sections', () => {
  const section = ref.RefMgrguideSectionRef.getRef('id', 1000)!;
  const steps = ref.RefMgrguideSectionRef.getRefGuideStepByName(section.stepJsonName);
  expect(steps.map(step => step.id)).toEqual([1, 2, 3, 4]);
  expect(ref.RefMgrguideSectionRef.getRefGuideStepByName('none')).toEqual([]);
});

it('creates names for new roles', async () => {
  const { RefMgrroleMaleNameRef, RefMgrroleFemaleNameRef } = ref;
  for (const names of [RefMgrroleMaleNameRef, RefMgrroleFemaleNameRef]) {
    // Without rows, `getRandomName` would return an empty text, which the pattern refuses.
    await names.preloadRef();
    expect(names.getRandomName()).toMatch(/^\p{Script=Han}{3,4}$/u);
  }
});
