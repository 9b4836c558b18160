import { ITEM_EFFECT_TYPE, ITEM_USE_TYPE, ServerGoodsType } from '#app/enum/goods';
import { goodsRecords, rangeOfGoods, rangeOfServerKind } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import type { ItemRow } from '#app/ref/rows/bag';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import { freeHeroSlots } from '#sandbox/hero/heroes';

export default handlers({
  CmdItemUseReqMsg(player, request) {
    const { itemRefId, useCount, itemRewardRefId } = request;
    const item = itemRow(itemRefId);
    take(player, itemRefId, useCount);
    const use = player.world.rules.itemUses[item.effectType as ITEM_EFFECT_TYPE];
    if (use) return { reward: use(player, item, request) };
    if (item.effectType === ITEM_EFFECT_TYPE.BOX) {
      return { reward: player.gain(draw(player, item, useCount)) };
    }
    return { reward: player.gain(contentOf(item, itemRewardRefId), useCount) };
  },

  CmdItemSaleReqMsg(player, { itemRefId, saleCount }) {
    const { sale } = itemRow(itemRefId);
    if (!sale) refuse('该道具不能出售');
    take(player, itemRefId, saleCount);
    player.gain(sale, saleCount);
    return { itemRefId, count: player.count(itemRefId) };
  },

  CmdItemCompoundReqMsg(player, { list }) {
    let heroGridFull = false;
    const made = list.flatMap(({ refId, count }) => {
      const { consumeGoods, targetGoods = [] } = getRow('composeRef', refId);
      const makesHeroes = rangeOfGoods(targetGoods[0]?.refId)?.serverKind === ServerGoodsType.monster;
      const times = makesHeroes ? Math.min(count, freeHeroSlots(player)) : count;
      if (times < count) heroGridFull = true;
      player.pay(consumeGoods, times);
      // One at a time, since each new hero takes a slot.
      return Array.from({ length: times }, () => {
        const target = player.world.random.pick(targetGoods);
        return player.gain({ refId: target.refId, number: 1 }).tlCmdGoods ?? [];
      }).flat();
    });
    return { reward: { tlCmdGoods: made }, heroGridFull };
  },

  CmdItemReadNewReqMsg({ records }, { type, refId, ids }) {
    const { records: name = 'CmdItemVO' } = rangeOfServerKind(type) ?? {};
    const marked: { find(id: number): Markable | undefined } = records[name];
    // For goods with unique ids, `ids` is filled. `refId` may contain their kind, which must be ignored.
    for (const id of ids.length ? ids : refId) markRead(marked.find(id));
  },
});

/** Takes at least one item from the bag. Refuses locked items. */
function take(player: Player, refId: number, count: number): void {
  if (count < 1) refuse('数量错误');
  if (player.records.CmdItemVO.find(refId)?.lock) refuse('该道具已锁定');
  player.pay({ refId, number: 1 }, count);
}

function itemRow(refId: number): ItemRow {
  return findRow('itemRef_2', refId) ?? getRow('itemRef_30', refId);
}

/** Returns the item's content: always the same, or the player's choice. */
function contentOf(item: ItemRow, choice: number): readonly Goods[] {
  const { refId, effectType, useType, effect = [] } = item;
  if (effectType === ITEM_EFFECT_TYPE.SELE_OPTION) {
    const chosen = rows('itemRewardRef').where('itemRefId', refId)?.where('id', choice)?.rows[0];
    return chosen ? [{ refId: chosen.rewardId, number: chosen.number ?? 1 }] : refuse('请选择奖励');
  }
  const isUsable = effectType === ITEM_EFFECT_TYPE.GOOD_REWARD || useType === ITEM_USE_TYPE.N_TO_ITEM;
  return isUsable ? effect : refuse('该道具不能直接使用');
}

/** Returns random rewards from a box. Equal ones are added up. */
function draw({ world }: Player, { effect = [] }: ItemRow, times: number): Goods[] {
  const drawn = new Map<Goods, number>();
  for (let time = 0; time < times; time++) {
    const goods = world.random.pick(effect);
    drawn.set(goods, (drawn.get(goods) ?? 0) + goods.number);
  }
  return [...drawn].map(([{ refId }, number]) => ({ refId, number }));
}

// ---- New goods

/** Start of the day on which the player last entered the game. */
const visits = playerState('visits', () => ({ day: 0 }));

/** Marks goods of earlier days as viewed, since players rarely tap every item. */
export function enter(player: Player): void {
  const { records, world } = player;
  const visit = visits(player);
  if (visit.day && visit.day !== world.today) {
    for (const name of goodsRecords()) for (const record of records[name].all()) markRead(record);
  }
  visit.day = world.today;
}

/** Beads have the field `newInfo` in place of `new`. */
type Markable = { new: boolean } | { newInfo: boolean };

function markRead(record: Markable | undefined): void {
  if (!record) return;
  if ('newInfo' in record) record.newInfo = false;
  else record.new = false;
}
