/*
 * Tests the readiness checks of the hero model in a local game: equipment, runes and the badge on
 * a hero's icon. Before each test a game is entered and `hero` becomes the first cached hero. The
 * tests then put records into the game and read the model's answers, which depend on who holds a
 * piece and how it compares with the worn one.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { ModelRedDot } from '#app/game/red-dot/model-red-dot';
import { CmdEquipmentType, CmdLeftOrRightVO } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { LocalGame } from '#test/net/local-game';
import { ModelHero } from '../model-hero';

const model = ModelHero.instance;

let game: LocalGame;
let hero: CmdMonsterVO;

beforeEach(async () => {
  game = await LocalGame.enter();
  await model.exit();
  [hero] = DI.CacheMgr.getTlCmdHero();
});

/** Returns two weapons with a high and a low score. */
function weapons(): [better: number, worse: number] {
  const rows = DI.Ref.RefMgrequipmentRef.getTlRef('type', CmdEquipmentType.Weapon);
  rows.sort((left, right) => right.score - left.score);
  return [rows[0].refId, rows.at(-1)!.refId];
}

test('the badge appears for a better weapon that is free, not for a worse one', () => {
  const [better, worse] = weapons();
  const put = (equipmentRefId: number, equipmentUniqueId: number, monsterUniqueId = 0) => {
    const piece = { equipmentRefId, equipmentUniqueId, monsterUniqueId };
    game.change(({ records }) => records.CmdEquipmentVO.put(piece));
    return piece;
  };
  // The best weapon belongs to another hero, so it isn't free and gives no badge.
  put(better, 1, 5);
  expect(model.getHeroCanEquip(hero).num).toBe(0);
  const own = put(worse, 2, hero.monsterUniqueId);
  // A copy wears the worse weapon, while `hero` keeps his empty slot for comparison.
  const armed = { ...hero, equipments: [{ ...own, new: false }] };
  // This free piece has the same score as the worn one. It fills the empty slot of `hero`, but for
  // `armed` an equal score is no improvement.
  put(worse, 3);
  expect([model.getHeroCanEquip(hero).num, model.getHeroCanEquip(armed).num]).toEqual([1, 0]);
  put(better, 4);
  expect(model.getHeroCanEquipByType(armed, CmdEquipmentType.Weapon).num).toBe(1);
  // The free weapons must not count for the ring slot.
  expect(model.getHeroCanEquipByType(armed, CmdEquipmentType.Ring).num).toBe(0);
});

test('runes need an unlocked slot', () => {
  game.change(({ records }) => {
    // The rune names no hero, so it is free for either side.
    records.CmdRuneVO.put({ runeRefId: 1_000_001, runeUniqueId: 1, leftOrRightVO: 0, refineTimes: 0 });
  });
  const sides = (fields: Partial<CmdMonsterVO>) =>
    [CmdLeftOrRightVO.left, CmdLeftOrRightVO.right].map(
      side => model.getHeroCanRuneByType({ ...hero, ...fields }, side).num,
    );
  // Each pair is left, then right. At level 99 with 7 stars only the right slot is open, at level
  // 100 with 6 stars only the left.
  expect([sides({ level: 99, star: 7 }), sides({ level: 100, star: 6 })]).toEqual([
    [0, 1],
    [1, 0],
  ]);
});

test('only heroes of the main team have badges, with the number of possible actions', () => {
  ModelRedDot.instance.afterEnterGame();
  const [first] = DI.CacheMgr.getTlCmdHero();
  const atHome = DI.CacheMgr.getTlCmdHero()[5];
  // The expected number comes from the model itself. The comparison holds only while rank and
  // level are the first hero's sole possible actions.
  const levels = model.getHeroCanRankOrLvUp(first).num;
  expect(levels).toBeGreaterThan(0);
  expect([model.getRDHeroIcon(first).num, model.getRDHeroIcon(atHome).num]).toEqual([levels, 0]);
});
