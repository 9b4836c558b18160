/*
 * Tests `EquipData` on a copied hero: replacing and removing pieces, and the bonus for several
 * pieces of a suit. `wearing` equips the given pieces in order, so a later one pushes out an
 * earlier one of the same type.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import { CmdEquipmentType } from '#app/generated/enums';
import { Func } from '#framework/func';
import { LocalGame } from '#test/net/local-game';
import { MonsterVO } from '../hero/monster-vo';
import { Equip } from './equip';

const { Weapon, Ring } = CmdEquipmentType;
const { atk, speed } = AttributeType;
const [sword, ironSword, suitSword, suitArmour, suitBracelet] = [600_101, 600_201, 600_701, 600_703, 600_704];

beforeEach(async () => {
  await LocalGame.enter({ features: ['equip'] });
});

/** A copy of a hero, with these pieces equipped one by one. */
function wearing(...refIds: number[]): MonsterVO {
  // The clone keeps changes to `equipments` out of the cached hero.
  const hero = MonsterVO.of(Func.deepClone(DI.CacheMgr.getTlCmdHero()[0]));
  refIds.forEach((refId, at) => {
    // Numbers the pieces from 1 by position, since `removeEuqip` finds a piece by its unique id.
    const piece = { ...Equip.preview(refId).data, equipmentUniqueId: at + 1 };
    hero.equipData.addEquip(new Equip(piece));
  });
  return hero;
}

test("equipping a piece replaces the one of the same type, also in the hero's record", () => {
  const { equipData, serverVO } = wearing(sword, ironSword);
  const records = () => serverVO!.equipments.map(({ equipmentRefId }) => equipmentRefId);
  // The sword had id 1 and was replaced, so the iron sword with id 2 is left.
  expect([equipData.getOldEquipIdOfType(Weapon), records()]).toEqual([2, [ironSword]]);
  expect([equipData.getOldEquipIdOfType(Ring), equipData.getOldEquipOfType(Ring)]).toEqual([0, null]);
  const [worn] = equipData.equips;
  // No piece has id 7, so nothing may change.
  equipData.removeEuqip(7);
  expect(records()).toEqual([ironSword]);
  equipData.removeEuqip(2);
  expect([records(), worn.owner, equipData.getPropertyByType(atk)]).toEqual([[], undefined, 0]);
});

test.each([
  ['no suit', [sword, ironSword], 0, 0, 0],
  ['one piece of a suit', [suitSword], 1, 0, 0],
  ['two', [suitSword, suitArmour], 2, 600, 0],
  ['three', [suitSword, suitArmour, suitBracelet], 3, 600, 800],
])('%s gives the matching suit bonus', (_case, refIds, count, attack, swiftness) => {
  const { equipData } = wearing(...refIds);
  expect(equipData.getSuitCount(1)).toBe(count);
  // A single piece is counted as a suit, but `getSuitDescList` leaves it out because it gives no
  // bonus.
  expect(equipData.getSuitDescList.length).toBe(count > 1 ? 1 : 0);
  // The third piece adds 800 speed, and the 600 attack for two pieces stays.
  expect([atk, speed].map(type => equipData.getSuitPropertyByType(type))).toEqual([attack, swiftness]);
});
