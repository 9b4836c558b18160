/*
 * Manages vice generals: assigning them to heroes, levelling them with others of their kind, and
 * splitting them into goods. The link to a hero is stored twice, in the general's
 * `monsterUniqueId` and in the hero's `assistantMonsterUniqueId`, where 0 means none, so both must
 * change together. Only a general without a hero can be assigned, used as material or split.
 * Generals that are used up or split give back the costs of their levels.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdAssistantMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Int64 } from '#framework/proto/int64';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from './handlers-growth';
import type { Hero } from './heroes';

type General = CmdAssistantMonsterVO;

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.ASSISTANTMONSTER]: {
    create({ world, records }, assistantMonsterRefId) {
      const assistantMonsterUniqueId = world.newId();
      records.CmdAssistantMonsterVO.put({
        assistantMonsterUniqueId,
        assistantMonsterRefId: getRow('assistantMonsterRef', assistantMonsterRefId).refId,
        level: 1,
        new: true,
      });
      return assistantMonsterUniqueId;
    },
    // Generals assigned to a hero don't count as available goods.
    count: ({ records }, refId) =>
      records.CmdAssistantMonsterVO.all().filter(
        general => general.assistantMonsterRefId === refId && !general.monsterUniqueId,
      ).length,
  },
};

export default handlers({
  /** Replaces the hero's previous vice general. */
  CmdAssistantMonsterBattleReqMsg(player, { assistantMonsterUniqueId, monsterUniqueId }) {
    const general = player.records.CmdAssistantMonsterVO.get(assistantMonsterUniqueId);
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const star = settingOf('assistantMonsterConfigRef', 'unlockMonsterStar');
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.AssistantMonster) || hero.star < star) {
      refuse('副将尚未解锁');
    }
    if (general.monsterUniqueId) refuse('该副将已出战');
    // The hero's own camp comes first; the table fills in when it is 0 or missing.
    const camp = hero.camp || getRow('monsterRef', hero.monsterRefId).camp;
    if (kindOf(general).camp !== camp) refuse('须选择同阵营的副将');
    // Without this, the previous general would keep pointing to the hero and be refused for any
    // other one.
    unequip(player, hero);
    hero.assistantMonsterUniqueId = assistantMonsterUniqueId;
    Object.assign(general, { monsterUniqueId, new: false });
    refreshHero(player, hero);
  },

  CmdAssistantMonsterUnBattleReqMsg(player, { assistantMonsterUniqueId }) {
    const { monsterUniqueId } = player.records.CmdAssistantMonsterVO.get(assistantMonsterUniqueId);
    if (!monsterUniqueId) refuse('该副将未出战');
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    unequip(player, hero);
    refreshHero(player, hero);
  },

  CmdAssistantMonsterLevelUpReqMsg(player, { assistantMonsterUniqueId, costAssistantMonsterUniqueId }) {
    const { CmdAssistantMonsterVO: generals, CmdMonsterVO: heroes } = player.records;
    const general = generals.get(assistantMonsterUniqueId);
    const { sameNum, cost } = stepOf(general) ?? refuse('已达最高等级');
    // The set drops repeated ids, so a general listed twice counts once and can't stand in for two
    // materials.
    const used = new Set<Int64>(costAssistantMonsterUniqueId);
    if (used.size !== sameNum || used.has(assistantMonsterUniqueId)) refuse('材料不足');
    // Each material must be of the same kind and without a hero. The whole set is checked before
    // anything is paid or deleted.
    for (const id of used) {
      const { assistantMonsterRefId, monsterUniqueId } = generals.get(id);
      if (assistantMonsterRefId !== general.assistantMonsterRefId || monsterUniqueId) refuse('材料错误');
    }
    player.pay(cost);
    // The refund has to be worked out while the records still exist, because `get` finds the
    // generals by id.
    const back = [...used].flatMap(id => spentOn(generals.get(id)));
    for (const id of used) generals.delete(id);
    if (back.length) player.gain(mergeGoods(back));
    general.level++;
    // A general without a hero affects no hero's values, so there is nothing to refresh.
    if (general.monsterUniqueId) refreshHero(player, heroes.get(general.monsterUniqueId));
  },

  // Uses the same `refundOf` as the split itself, but deletes and pays out nothing.
  CmdAssistantMonsterSplitPreviewReqMsg: ({ records }, { assistantMonsterUniqueId: ids }) => ({
    splitResult: { tlCmdGoods: refundOf(ids.map(id => records.CmdAssistantMonsterVO.get(id))) },
  }),

  CmdAssistantMonsterSplitReqMsg(player, { assistantMonsterUniqueId }) {
    const ids = new Set(assistantMonsterUniqueId);
    const split = [...ids].map(id => player.records.CmdAssistantMonsterVO.get(id));
    if (split.some(({ monsterUniqueId }) => monsterUniqueId)) refuse('该副将已出战');
    const worth = refundOf(split);
    for (const id of ids) player.records.CmdAssistantMonsterVO.delete(id);
    return { splitResult: player.gain(worth) };
  },
});

/**
 * Clears both ends of the link. The general stays in the player's records with its level, so there
 * are no goods to return. The hero isn't refreshed here; the handlers do that afterwards.
 */
export function unequip({ records }: Player, hero: Hero): undefined {
  const general = records.CmdAssistantMonsterVO.find(hero.assistantMonsterUniqueId ?? 0);
  if (general) general.monsterUniqueId = 0;
  hero.assistantMonsterUniqueId = 0;
}

function kindOf({ assistantMonsterRefId }: General): RefRow<'assistantMonsterRef'> {
  return getRow('assistantMonsterRef', assistantMonsterRefId);
}

/** The costs of the step from a level to the next. */
function stepOf(general: General, level = general.level): RefRow<'assistantMonsterLevelRef'> | undefined {
  const { order, type } = kindOf(general);
  // The `quality` column of the steps is matched with the general's `order`.
  const steps = rows('assistantMonsterLevelRef').where('quality', order)?.where('type', type);
  return steps?.where('level', level)?.rows[0];
}

/** Goods that the general's levels have cost, without the generals that were used up. */
function spentOn(general: General): Goods[] {
  // A general of level 4 has taken the steps from 1, 2 and 3. The assertion requires a row for
  // each level already passed.
  return Array.from({ length: general.level - 1 }, (_, at) => stepOf(general, at + 1)!.cost).flat();
}

const drillBook = 200_411;

function refundOf(generals: readonly General[]): Goods[] {
  // Order 3 gives 5 * 1 = 5 pieces, order 4 gives 5 * 4 = 20 and order 5 gives 5 * 9 = 45. A
  // missing order counts as 3.
  const own = generals.map(general => ({
    refId: drillBook,
    number: 5 * ((kindOf(general).order ?? 3) - 2) ** 2,
  }));
  return mergeGoods([...own, ...generals.flatMap(spentOn)]);
}
