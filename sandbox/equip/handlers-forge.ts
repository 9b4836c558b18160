/*
 * Forges equipment into better pieces, by one recipe or by all recipes for a type, and keeps a
 * history of the results. A request is first turned into a `Plan`, which changes nothing, so a
 * preview can return it as it is. Otherwise the handler pays the cost, deletes the used pieces,
 * records the plan and hands out the results. Materials are counted by `equipmentRefId` in the
 * plan and only then matched to single pieces in the bag.
 */
import { EquipComposeType, equipmentRecipe } from '#app/enum/equip';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { countRequest } from '#sandbox/task/actions';
import { unworn } from './handlers';

type Recipe = RefRow<'composeRef'>;

interface Forged {
  /** In seconds. */
  time: number;
  rewards: Goods[];
  consume: Goods[];
}

const maxRecords = 50;
const forgeRecords = playerState('equipForge', () => ({ forged: [] as Forged[] }));

export default handlers({
  CmdEquipmentForgeReqMsg(player, { composeRefId, count, operatorType, equipmentType }) {
    const isSingle = operatorType === EquipComposeType.NORMAL_FORGE_TYPE;
    if (isSingle && count < 1) refuse('选择合成的数量为0');
    // Every operator type other than the normal one plans all recipes, including the preview.
    const plan = isSingle ? planOf(composeRefId, count) : planOfAll(player, equipmentType);
    if (!plan.made.length) refuse('装备不足');
    const reward = { tlCmdGoods: plan.made };
    const otherConsume = { tlCmdGoods: plan.cost };
    // Picked before anything is paid or deleted, because `piecesFor` refuses the request if the
    // bag holds too few pieces.
    const costUniqueIds = plan.used.flatMap(goods => piecesFor(player, goods));
    const answer = { operatorType, equipmentType, reward, otherConsume, costUniqueIds };
    const isPreview = operatorType === EquipComposeType.PREVIEW;
    countRequest(player, 'CmdEquipmentForgeReqMsg', isPreview ? 0 : plan.times);
    if (isPreview) return answer;
    player.pay(plan.cost);
    for (const id of costUniqueIds) player.records.CmdEquipmentVO.delete(id);
    const { forged } = forgeRecords(player);
    forged.unshift({ time: Math.floor(player.world.now / 1000), rewards: plan.made, consume: plan.cost });
    // Drops everything from index 50 on. New entries are put in front, so the oldest are the ones
    // to go.
    forged.splice(maxRecords);
    return { ...answer, reward: player.gain(plan.made) };
  },

  CmdEquipmentForgeRecordReqMsg: player => ({
    cmdEquipmentForgeRecord: forgeRecords(player).forged.map(({ time, rewards, consume }) => ({
      time,
      rewards: { tlCmdGoods: rewards },
      consume: { tlCmdGoods: consume },
    })),
  }),
});

/** Materials, price and results of forging. */
interface Plan {
  /**
   * Pieces of equipment to delete, as amounts for each `equipmentRefId`.
   */
  used: Goods[];
  cost: Goods[];
  made: Goods[];
  times: number;
}

function planOf(composeRefId: number, count: number): Plan {
  const { type, consumeGoods, targetGoods = [] } = getRow('composeRef', composeRefId);
  if (type !== equipmentRecipe) refuse('配置不存在');
  // The first entry of `consumeGoods` has to be the equipment and the rest the price. `planOfAll`
  // relies on the same order.
  const [material, ...cost] = consumeGoods.map(({ refId, number }) => ({ refId, number: number * count }));
  return { used: [material], cost, made: [{ refId: targetGoods[0].refId, number: count }], times: count };
}

/** Plans everything that can be made from a type of equipment. Results are used as materials, too. */
function planOfAll(player: Player, type: number): Plan {
  const left = new Map<number, number>();
  const add = (refId: number, number: number) => left.set(refId, (left.get(refId) ?? 0) + number);
  for (const { equipmentRefId } of unworn(player)) add(equipmentRefId, 1);
  // A copy of the stock before forging, needed below to tell the net changes from what was already
  // there.
  const owned = new Map(left);
  const paid = new Map<number, number>();
  let forged = 0;
  // Each recipe runs as often as `left` allows, and its results go back into `left` for later
  // recipes. With 9 pieces of A, 3 A for 1 B and 3 B for 1 C, the first recipe runs 3 times and
  // the second once, so `forged` is 4.
  for (const { consumeGoods, targetGoods = [] } of recipesOf(type)) {
    const [material, ...cost] = consumeGoods;
    const times = Math.floor((left.get(material.refId) ?? 0) / material.number);
    if (!times) continue;
    forged += times;
    add(material.refId, -times * material.number);
    add(targetGoods[0].refId, times);
    for (const { refId, number } of cost) paid.set(refId, (paid.get(refId) ?? 0) + number * times);
  }
  // Only net changes count. In the example above, A is -9, B is 0 and C is +1: B appears neither
  // as used nor as made, so no piece is looked for that was never in the bag.
  const changes = [...left].map(([refId, number]) => ({ refId, number: number - (owned.get(refId) ?? 0) }));
  return {
    used: changes.filter(({ number }) => number < 0).map(({ refId, number }) => ({ refId, number: -number })),
    cost: [...paid].map(([refId, number]) => ({ refId, number })),
    made: changes.filter(({ number }) => number > 0),
    times: forged,
  };
}

/**
 * Returns the recipes from the weakest to the strongest result, so that each can use the results of those before it.
 */
function recipesOf(type: number): Recipe[] {
  const recipes = rows('composeRef').where('type', equipmentRecipe)?.rows ?? [];
  const rowOf = ({ targetGoods = [] }: Recipe) => getRow('equipmentRef', targetGoods[0].refId);
  // `filter` makes a new array, so `sort` doesn't reorder the rows of the table.
  return recipes
    .filter(recipe => rowOf(recipe).type === type)
    .sort((left, right) => rowOf(left).score - rowOf(right).score);
}

/** Returns pieces from the bag to use up. */
function piecesFor(player: Player, { refId, number }: Goods): Int64[] {
  const pieces = unworn(player).filter(({ equipmentRefId }) => equipmentRefId === refId);
  if (pieces.length < number) refuse('装备不足');
  return pieces.slice(0, number).map(({ equipmentUniqueId }) => equipmentUniqueId);
}
