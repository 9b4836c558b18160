/*
 * Equips and upgrades three heroes with random requests to the local server, and checks after each
 * accepted one that the client calculates the same power as the server. Further tests reset and
 * dismiss heroes, and check the returned gear and the refunds. All tests share one game and `ids`,
 * and the second one needs the geared heroes that the first one leaves behind, so their order
 * matters.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdGoodsList, CmdMonsterVO } from '#app/generated/messages';
import type { TableName } from '#app/ref/table-names';
import type { RequestName } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { Refusal } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { createHero, updateHero } from '#sandbox/hero/heroes';
import { LocalGame } from '#test/net/local-game';
import { MonsterVO } from '../monster-vo';

type Hero = CmdMonsterVO;

const { guanYu, zhangLiao, zhouYu } = HeroId;
const everyPiece: readonly TableName[] = [
  ...(['equipmentRef', 'runeRef', 'decorationRef', 'gemstoneRef', 'catillaRef', 'immortalsRef'] as const),
  ...(['assistantMonsterRef', 'badgeRef', 'preciousBeadRef', 'battleHorseRef', 'skinRef'] as const),
];
const materials: readonly TableName[] = ['itemRef_2', 'playerResRef', 'sundriesRef', 'tacticsRef'];

/**
 * The fixed seed repeats the same picks in each run, so that a failure can be reproduced.
 */
const random = new Random(15);
const features = ['equip', 'rune', 'catilla', 'jewel', 'sky-book', 'battle-horse', 'transformation'];
const game = await LocalGame.enter({ features });
const { records } = game.player;

const requests: readonly RequestName[] = [
  'CmdEquipmentOncePutOnOrTakeOffReqMsg',
  'CmdEquipmentPutOnOrTakeOffReqMsg',
  'CmdMonsterEquipmentCastingLevelUpReqMsg',
  'CmdMonsterEquipRefineLvUpReqMsg',
  'CmdRunePutOnOrTakeOffReqMsg',
  'CmdDecorationUpOrDownReqMsg',
  'CmdDecorationIntensifyReqMsg',
  'CmdGemstoneSystemUpgradeReqMsg',
  'CmdGemstonePutOnOrTakeOffReqMsg',
  'CmdCatillaUpOrDownReqMsg',
  'CmdCatillaIntensifyReqMsg',
  'CmdAssistantMonsterBattleReqMsg',
  'CmdImmortalsUpOrDownReqMsg',
  'CmdBadgePutOnOrTakeOffReqMsg',
  'CmdBadgeLevelReqMsg',
  'CmdPreciousBeadOperateReqMsg',
  'CmdBattleHorseBattleReqMsg',
  'CmdMonsterTacticsOnReqMsg',
  'CmdMonsterTacticsLevelUpReqMsg',
  'CmdMonsterTalentLevelUpReqMsg',
  'CmdSkyBookLevelUpReqMsg',
  'CmdSkinUpOrDownReqMsg',
];

/** Returns plausible random values for all fields that these requests can have. */
function anything(hero: Hero) {
  // The requests name the same things differently, so one object carries all the names, and each
  // handler reads the fields it knows. `operatorType` is 2 if `below(4)` draws 0, and otherwise 1,
  // so gear is put on and taken off in unequal shares.
  const { monsterUniqueId } = hero;
  const place = 1 + random.below(4);
  return {
    monsterUniqueId,
    monsterId: monsterUniqueId,
    operatorType: 1 + Number(!random.below(4)),
    ...{ type: place, location: place, site: random.below(3), slot: 1, leftOrRight: 1 + random.below(2) },
    ...{ level: 1, lucky: 1, item: true, battle: true, deleteDecoration: [] },
    equipmentUniqueId: random.pick(records.CmdEquipmentVO.all()).equipmentUniqueId,
    runeUniqueId: random.pick(records.CmdRuneVO.all()).runeUniqueId,
    decorationId: random.pick(records.CmdDecorationVO.all()).id,
    gemstoneUniqueId: random.pick(records.CmdGemstoneVO.all()).gemstoneUniqueId,
    catillaId: random.pick(records.CmdCatillaVO.all()).id,
    assistantMonsterUniqueId: random.pick(records.CmdAssistantMonsterVO.all()).assistantMonsterUniqueId,
    immortalsUniqueId: random.pick(records.CmdImmortalsVO.all()).immortalsUniqueId,
    badgeRefId: random.pick(records.CmdBadgeVO.all()).badgeRefId,
    beadUniqueId: random.pick(records.CmdPreciousBeadVO.all()).beadUniqueId,
    battleHorseUniqueId: random.pick(records.CmdBattleHorseVO.all()).uniqueId,
    tacticsRefId: random.pick(rows('tacticsRef').rows).refId,
    skinRefId: random.pick(records.CmdSkinVO.all()).refId,
  };
}

/** Returns `undefined` if the server refuses the request. */
function ask(name: RequestName, request: object): unknown {
  // Stays `undefined` only after a refusal, because a handler without an answer yields an empty
  // object.
  let answer: unknown;
  try {
    game.change(player => {
      const handler = player.world.rules.requests[name] as (player: Player, request: object) => unknown;
      answer = handler(player, request) ?? {};
    });
  } catch (error) {
    // Only refusals are expected. They may come after part of a change, which is rolled back; any
    // other error fails the test.
    if (!(error instanceof Refusal)) throw error;
    game.player.rollBack();
  }
  return answer;
}

const kindsIn = (table: TableName) => rows(table).rows as { refId: number }[];

/** Returns the ids of all pieces that are marked as equipped. */
const worn = () =>
  Object.entries(records).flatMap(([name, set]) =>
    name === 'CmdMonsterVO'
      ? []
      : (set.all() as { monsterUniqueId?: unknown; monsterId?: unknown }[])
          .map(piece => piece.monsterUniqueId ?? piece.monsterId)
          .filter(wearer => ids.includes(Number((wearer as { value?: number })?.value ?? wearer))),
  );

/**
 * Heroes under test, replaced by the first and the last test. `worn` counts just the pieces whose
 * wearer is among them, whether the wearer is stored as a number or as an object with a `value`.
 */
let ids: readonly number[] = [];

test('client and server calculate the same power with any gear', () => {
  game.change(player => {
    player.role.level = 120;
    player.gain(everyPiece.flatMap(kindsIn).map(({ refId }) => ({ refId, number: 1 })));
    // A large stock of all materials, so that upgrades are rarely refused for their cost.
    player.gain(materials.flatMap(kindsIn).map(({ refId }) => ({ refId, number: 1e9 })));
    ids = [guanYu, zhangLiao, zhouYu].map(kind => {
      const equipmentCasting = [1, 2, 3, 4].map(type => ({ type, level: 0 }));
      const grown = { star: 14, level: 150, caste: 6, equipmentCasting };
      const hero = Object.assign(createHero(player, kind), grown);
      // Must follow the assignment, so that it works with the new stars, level and caste.
      updateHero(hero, player);
      return hero.monsterUniqueId;
    });
  });
  const untried = new Set(requests);
  // Runs at least 200 rounds, then continues until each kind of request has been accepted once,
  // but stops after 2000.
  for (let times = 0; times < 2000 && (times < 200 || untried.size); times++) {
    const name = random.pick(requests);
    // Refused requests change nothing, so there is nothing to compare and the name stays untried.
    if (!ask(name, anything(records.CmdMonsterVO.get(random.pick(ids))))) continue;
    untried.delete(name);
    // Compares all heroes, since a change to one can affect the power of others.
    for (const hero of DI.CacheMgr.getTlCmdHero()) {
      expect(MonsterVO.of(hero).getFightValue(), name).toBe(hero.configInfo!.monsterPower);
    }
  }
  // Names the requests that were never accepted, whose effect on the power would otherwise go
  // unchecked.
  expect([...untried]).toEqual([]);
});

test('resetting or dismissing a hero returns his gear to the bag, and refunds the costs once', () => {
  expect(worn().length).toBeGreaterThan(10);
  const [first, ...others] = ids;
  const beginAnew = () => ask('CmdMonsterRegenerateReqMsg', { monsterUniqueId: first });
  // The first reset clears what the hero has consumed so far. After he is set to level 2, the
  // second one may only refund the step from level 1, which shows that earlier costs are not paid
  // again.
  expect(beginAnew()).toBeDefined();
  game.change(() => (records.CmdMonsterVO.get(first).level = 2));
  const { cost } = rows('monsterExpRef').where('monsterLevel', 1)!.rows[0];
  const { reward } = beginAnew() as { reward: CmdGoodsList };
  expect(reward.tlCmdGoods.toSorted((a, b) => a.refId - b.refId)).toEqual(
    cost.toSorted((a, b) => a.refId - b.refId),
  );
  expect(ask('CmdMonsterSplitReqMsg', { monsterUniqueId: others })).toBeDefined();
  // `ids` still includes the hero who was reset, so this covers his gear as well as that of the
  // dismissed ones.
  expect(worn()).toEqual([]);
});

test('marks remain of the heroes that were consumed for his stars or smelting slots', () => {
  const mark = Item.markOf5Stars;
  const marksFrom = (change: object) => {
    game.change(player => {
      ids = [Object.assign(createHero(player, guanYu), change).monsterUniqueId];
    });
    // Counted after the hero is created, so that the difference comes from dismissing him alone.
    const before = game.player.count(mark);
    expect(ask('CmdMonsterSplitReqMsg', { monsterUniqueId: ids })).toBeDefined();
    return game.player.count(mark) - before;
  };
  expect(marksFrom({})).toBe(0);
  expect(marksFrom({ monsterAwake: [{ type: 1, level: 3 }] })).toBe(4);
  // Two slots at level 0 already return marks, so having the slots counts, not their level.
  expect(marksFrom({ equipmentCasting: [1, 3].map(type => ({ type, level: 0 })) })).toBe(3);
});
