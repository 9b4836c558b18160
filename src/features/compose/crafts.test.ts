/*
 * Sends random forge, gem and rune requests to a local game and checks after each one that the
 * gold fell by exactly the price in the tables, or not at all if the request was refused. Within a
 * round, `worthOf` must give the same value before and after the crafts, because combining turns
 * several pieces into one of equal worth. The number of worn pieces must never change. Materials
 * are refilled after that comparison, so that the next round has enough to work with.
 */
import { expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { EquipComposeType } from '#app/enum/equip';
import { Currency } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { getRow, rows } from '#sandbox/core/tables';
import { LocalGame } from '#test/net/local-game';

const { gold } = Currency;
const { equipments, gems, runes } = {
  equipments: [600_101, 600_102, 600_201, 600_301],
  gems: [1_800_001, 1_800_101, 1_800_002],
  runes: [1_000_001, 1_000_002, 1_000_004],
};

/** Value of the player's equipment and gems, in pieces of the lowest order. */
function worthOf({ records }: Player): { equipment: number; gems: number } {
  const pieces = records.CmdEquipmentVO.all().map(({ equipmentRefId }) => {
    // Each order is worth three times the one below it: 1, 3, 9 and so on. Three pieces of order 2
    // count 9 together, as much as one of order 3, so forging leaves the sum unchanged. A row
    // without an order counts as order 1.
    return 3 ** ((getRow('equipmentRef', equipmentRefId).order ?? 1) - 1);
  });
  const stones = records.CmdGemstoneVO.all().map(({ gemstoneRefId }) => {
    // The same idea with a factor of four: four gems of level 2 count 16 together, as much as one
    // gem of level 3.
    return 4 ** (getRow('gemstoneRef', gemstoneRefId).level - 1);
  });
  const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
  return { equipment: sum(pieces), gems: sum(stones) };
}

test('a thousand random crafts match the tables, and worn pieces are kept', async () => {
  const game = await LocalGame.enter({ features: ['equip', 'rune'] });
  // Refusals are logged as warnings.
  vi.spyOn(console, 'warn').mockReturnValue();
  const { player } = game;
  const random = new Random(11);
  const supply = () => player.gain([...equipments, ...gems, ...runes].map(refId => ({ refId, number: 60 })));
  game.change(({ role, records }) => {
    role.level = 80;
    player.gain({ refId: gold, number: 4e8 });
    supply();
    const [{ monsterUniqueId }] = records.CmdMonsterVO.all();
    for (const piece of records.CmdEquipmentVO.all().slice(0, 30)) piece.monsterUniqueId = monsterUniqueId;
    for (const gem of records.CmdGemstoneVO.all().slice(0, 30)) gem.monsterUniqueId = monsterUniqueId;
    for (const rune of records.CmdRuneVO.all().slice(0, 30)) {
      // Runes hold the id in a wrapper object, unlike equipment and gems. That is why `wornPieces`
      // reads `value` for them.
      rune.monsterUniqueId = { value: monsterUniqueId };
    }
  });
  const { CmdEquipmentVO, CmdGemstoneVO, CmdRuneVO } = player.records;
  const wornPieces = () =>
    [CmdEquipmentVO.all(), CmdGemstoneVO.all()].flat().filter(({ monsterUniqueId }) => monsterUniqueId)
      .length + CmdRuneVO.all().filter(({ monsterUniqueId }) => monsterUniqueId?.value).length;
  const { ModelEquip, ModelGem, ModelRune } = DI.ModelMgr;
  const recipes = rows('composeRef').where('type', 2)!.rows;
  const priceIn = (cost: readonly Goods[]) => cost.find(({ refId }) => refId === gold)?.number ?? 0;

  /** Random requests, valid or not. Each returns its price if it succeeds. */
  const crafts = [
    async () => {
      const [{ refId, consumeGoods }, count] = [random.pick(recipes), 1 + random.below(4)];
      const { NORMAL_FORGE_TYPE } = EquipComposeType;
      const isDone = await ModelEquip.CmdEquipmentForgeReqMsg(refId, count, NORMAL_FORGE_TYPE, 1);
      return isDone && count * priceIn(consumeGoods);
    },
    async () => {
      const all = CmdGemstoneVO.all();
      const first = random.pick(all);
      // A zero from `below(4)` draws the other gems from the whole stock, so mixed kinds are
      // requested too. The picks can also repeat an id.
      const alike = random.below(4) ? all.filter(gem => gem.gemstoneRefId === first.gemstoneRefId) : all;
      const ids = [first, random.pick(alike), random.pick(alike), random.pick(alike)].map(
        ({ gemstoneUniqueId }) => gemstoneUniqueId,
      );
      const { level } = getRow('gemstoneRef', first.gemstoneRefId);
      return (await ModelGem.CmdGemstoneComposeReqMsg(ids)) && priceIn(ModelGem.gemComposeCost[level]);
    },
    async () => {
      const all = CmdRuneVO.all();
      const first = random.pick(all);
      const alike = all.filter(({ runeRefId }) => runeRefId === first.runeRefId);
      const ids = [first, random.pick(alike), random.pick(alike)].map(({ runeUniqueId }) => runeUniqueId);
      const { order } = getRow('runeRef', first.runeRefId);
      // The price depends on the number of different runes: the ids A, B, A make a set of two. The
      // recipe can be undefined for a refused request, so it is read only after a success.
      const recipe = rows('runeComposeRef')
        .where('costOrder', order)
        ?.where('composeCostCount', new Set(ids).size);
      return (await ModelRune.CmdRuneComposeReqMsg(ids)) && priceIn(recipe!.rows[0].cost);
    },
  ];

  const worn = wornPieces();
  let money = player.count(gold);
  for (let round = 0; round < 10; round++) {
    const worth = worthOf(player);
    for (let done = 0; done < 100; ) {
      const price = await random.pick(crafts)();
      // A refusal yields a falsy price, and so does a craft that costs no gold. Neither counts, so
      // a round lasts until 100 paid crafts have succeeded.
      if (price) done++;
      money -= price || 0;
      expect(player.count(gold)).toBe(money);
    }
    expect([worthOf(player), wornPieces()]).toEqual([worth, worn]);
    game.change(supply);
  }
});
