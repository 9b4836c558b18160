/*
 * Checks the real tables first: references, shop links, prices, chest texts and the split into
 * downloads. The later tests feed small made-up tables and rules to the functions that build them,
 * so they hold whatever the game data says. Checks of real data collect the offenders and compare
 * with an empty list, so a failure names them.
 */
import { describe, expect, it } from 'vitest';
import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import type { TableRules } from '#app/ref/table-rules';
import { addColumns } from './add-columns';
import { findMissing } from './find-missing';
import { joinRules } from './join-rules';
import { joinTables } from './join-tables';
import { packTables } from './pack-tables';
import { packs, rules, table, tables } from './tables';

it('every referenced id exists', () => {
  expect(findMissing(tables, rules)).toEqual([]);
});

it('items link only to shops that sell them', () => {
  // Shop types by ids of `getAwayRef`.
  const shops: Record<number, number | undefined> = { 1002: 17, 1004: 2, 15201: 1, 196: 16, 209: 13 };
  // Pairs of item and shop type: an item with refId 5 that links to 1004 needs `5 2` in this set.
  const sold = new Set(
    table('shopRef').flatMap(({ shopType, item }) => item.map(({ refId }) => `${refId} ${shopType}`)),
  );
  // Ways that are not keys of `shops` are skipped, since they lead to no shop checked here.
  const lost = [...table('itemRef_2'), ...table('itemRef_30')].flatMap(({ refId, name, obtainMethod = [] }) =>
    obtainMethod
      .filter(way => shops[way] && !sold.has(`${refId} ${shops[way]}`))
      .map(way => `${name}: ${way}`),
  );
  expect(lost).toEqual([]);
});

it('no item contains or sells for more than it costs', () => {
  // What one unit of an item can be turned into, by the item's refId: contents, rewards and sale
  // value.
  const held = new Map<number, Goods[]>();
  // Appends instead of replacing, because one refId can get goods from several rows and tables.
  const hold = (refId: number, goods: readonly Goods[] = []) =>
    held.set(refId, [...(held.get(refId) ?? []), ...goods]);
  for (const { refId, effectType, effect = [], sale } of [...table('itemRef_2'), ...table('itemRef_30')]) {
    // A box yields only one of its items.
    const share = effectType === ITEM_EFFECT_TYPE.BOX ? effect.length : 1;
    // Averages a box over its entries: with 4 entries, 10 pieces of one count as 2.5.
    const content = effect.map(goods => ({ ...goods, number: goods.number / share }));
    hold(refId, [...content, ...(sale ?? [])]);
  }
  for (const { itemRefId, rewardId, number = 1 } of table('itemRewardRef')) {
    hold(itemRefId, [{ refId: rewardId, number }]);
  }
  for (const { refId, sale } of table('equipmentRef')) hold(refId, sale);

  // Compares each held entry with the first price, and only in the same currency. If a ware holds
  // 3 coins and the shop sells 10 of it for 50 coins at a discount of 50, then 30 > 25 lists it.
  // Equal amounts pass.
  const gifts = table('shopRef').filter(({ item: [ware], price: [cost], discount }) =>
    held
      .get(ware.refId)
      ?.some(
        ({ refId, number }) => refId === cost.refId && number * ware.number > (cost.number * discount) / 100,
      ),
  );
  expect(gifts.map(({ name }) => name)).toEqual([]);
});

it('every random chest states its probabilities', () => {
  const chests = table('itemRef_2').filter(({ effectType }) => effectType === ITEM_EFFECT_TYPE.BOX);
  // 概率 means probability. A chest without a description counts as one with empty text and is
  // listed.
  expect(chests.filter(({ desc = '' }) => !/概率|%/.test(desc)).map(({ name }) => name)).toEqual([]);
});

it('every table is in exactly one download', () => {
  const sent = Object.values(packs()).flat();
  // `flat` keeps duplicates, so a table in two downloads fails here just like one in none.
  expect(sent.sort()).toEqual([...tables.keys()].sort());
});

it('tables of feature bundles are separate downloads', () => {
  const rows = (count: number) => Array.from({ length: count }, (_, refId) => ({ refId, name: '一面旗' }));
  const packed = packTables({
    './ref/gear.ts': { gearRef: rows(100), functionActOpenRef: rows(30) },
    './ref/guild-war.ts': { guildWarRef: rows(30), guildConfigRef: rows(1), functionActOpenRef: rows(30) },
    './ref/stage.ts': { stageRef_1: rows(30), textsRef: rows(2000) },
  });
  // One row takes 28 characters and 30 rows take 773, so guildConfigRef is below the 500 that keep
  // a table out of the start. functionActOpenRef also stands in a file outside the guild bundle,
  // so it is grouped with gearRef. Together they stay under 20,000 and join the start last, while
  // textsRef exceeds that by itself.
  expect(packed).toEqual({
    'start-1': ['guildConfigRef', 'stageRef_1', 'gearRef', 'functionActOpenRef'],
    guild: ['guildWarRef'],
    stage: ['textsRef'],
  });
});

it('`table` returns the rows of a table, or an empty list', () => {
  expect(table('playerResRef').find(row => row.key === 'gold')?.refId).toBe(100001);
  expect(table('taskRef_42')).toEqual([]);
});

describe('joinTables', () => {
  const names = ['shopRef', 'skinLevelRef'];
  // Only skinLevelRef has a rule. The rows of shopRef are told apart by refId, the first default
  // column they contain.
  const join = (files: Parameters<typeof joinTables>[0]) =>
    joinTables(files, names, { skinLevelRef: { id: ['refId', 'level'] } });

  // `b.ts` is passed first, so the result shows sorting and not the order of the keys.
  it('orders rows by file name', () => {
    const joined = join({
      'b.ts': { shopRef: [{ refId: 1 }] },
      'a.ts': { shopRef: [{ refId: 2 }, { refId: 3 }] },
    });
    expect(joined.get('shopRef')).toEqual([{ refId: 2 }, { refId: 3 }, { refId: 1 }]);
  });

  // `toThrow` looks for part of the message. The last case has no rows, because the table name is
  // checked before them.
  it.each([
    [
      'an id that stands in two files',
      { shopRef: [{ refId: 1 }] },
      { shopRef: [{ refId: 1, name: 'other' }] },
      'refId 1 twice, in a.ts and b.ts',
    ],
    [
      'one made of two columns',
      { skinLevelRef: [{ refId: 1, level: 2 }] },
      {
        skinLevelRef: [
          { refId: 1, level: 3 },
          { refId: 1, level: 2 },
        ],
      },
      'refId 1, level 2 twice',
    ],
    ['a table that does not exist', {}, { shopref: [] }, 'b.ts: there is no table shopref'],
  ])('throws on %s', (_case, a, b, message) => {
    expect(() => join({ 'a.ts': a, 'b.ts': b })).toThrow(message);
  });
});

describe('addColumns', () => {
  const add = (row: Record<string, unknown>) => {
    // Built anew for each call, because `addColumns` changes the tables it is given.
    const joined = new Map([['monsterRef', [{ refId: 1, name: 'one' }, { refId: 2 }]]]);
    addColumns(joined, { 'a.ts': undefined, 'b.ts': { monsterRef: [row] } }, {});
    return joined.get('monsterRef');
  };

  it('adds columns to the row with the same id', () => {
    expect(add({ refId: 1, badge: 7 })).toEqual([{ refId: 1, name: 'one', badge: 7 }, { refId: 2 }]);
  });

  it.each([
    ['a row that does not exist', { refId: 3, badge: 7 }, 'b.ts: monsterRef has no row with refId 3'],
    ['a column that has a value', { refId: 1, name: 'two' }, 'name of monsterRef with refId 1 has a value'],
  ])('throws on %s', (_case, row, message) => {
    expect(() => add(row)).toThrow(message);
  });
});

it('merges rules of several files for one table, but not for the same column', () => {
  const hero: TableRules = { monsterRef: { id: ['refId'], refersTo: { camp: 'campBgRef' } } };
  const badge: TableRules = { monsterRef: { refersTo: { badge: 'badgeRef' } } };
  expect(joinRules({ 'hero.ts': hero, 'audio.ts': undefined, 'badge.ts': badge })).toEqual({
    monsterRef: { id: ['refId'], refersTo: { camp: 'campBgRef', badge: 'badgeRef' } },
  });
  // The same column collides even when both files state the same target.
  expect(() => joinRules({ 'a.ts': badge, 'b.ts': badge })).toThrow(
    'badge of monsterRef stands in two files',
  );
  // Two ids for one table collide too, although the second file has no `refersTo`.
  expect(() => joinRules({ 'a.ts': hero, 'b.ts': { monsterRef: { id: ['name'] } } })).toThrow(
    'a.ts and b.ts',
  );
});

it('finds references to missing rows', () => {
  // The rule for `taskRef` also applies to `taskRef_5`, as numbered tables share the rules of
  // their group.
  const own: TableRules = { taskRef: { id: ['taskRefId'], refersTo: { targetLocation: 'getAwayRef' } } };
  const fixture = {
    getAwayRef: [{ id: 7 }],
    attributeRef: [{ refId: 3 }],
    playerResRef: [{ refId: 100001 }],
    monsterRef: [{ refId: 800101 }],
    taskRef_5: [
      {
        taskRefId: 1,
        targetLocation: 7,
        reward: [
          { refId: 100001, number: 5 },
          { refId: 900101, number: 1 },
        ],
      },
      { taskRefId: 2, targetLocation: 8, reward: [{ refId: 100002, number: 5 }] },
      {
        taskRefId: 3,
        targetLocation: 0,
        stages: {
          1: [
            { type: 3, addValue: 1 },
            { type: 4, incValue: 0 },
          ],
        },
      },
    ],
  };
  // Location 0 is not reported, so it counts as no reference. Attribute 4 is reported even though
  // its value is 0. The order matters to `toEqual`.
  expect(findMissing(new Map(Object.entries(fixture)), own)).toEqual([
    'taskRef_5 2, targetLocation: there is no getAwayRef 8',
    'taskRef_5 2: there is no goods 100002',
    'taskRef_5 3: there is no attributeRef 4',
  ]);
});
