/*
 * Creates ornaments, puts them on heroes, strengthens and converts them, and sells them for
 * whetstones and coins. A worn ornament is linked from both sides: the hero's `decoration` list
 * holds its id and slot, and the ornament's record holds the hero's id. `removeWorn` cuts both
 * links. An ornament's type, star and quality come from its `refId`, so a higher star or a swap
 * means changing to another kind. Actions on a worn ornament finish by refreshing its hero.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { ornamentGoods } from '#ref/shared/hero-ornament-goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from './handlers-growth';
import {
  attributeLike,
  kindOf,
  newAttributes,
  type Ornament,
  refreshWearer,
} from './handlers-ornament-refining';
import type { Hero } from './heroes';

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.DECORATION]: {
    create(player, refId) {
      const id = player.world.newId();
      const item = newAttributes(player, getRow('decorationRef', refId));
      player.records.CmdDecorationVO.put({ id, refId, new: true, refine: { status: 0, times: 0, item } });
      return id;
    },
    // Worn ornaments don't count as owned goods here, just those in the bag.
    count: ({ records }, refId) =>
      records.CmdDecorationVO.all().filter(piece => piece.refId === refId && !piece.monsterUniqueId).length,
  },
};

export default handlers({
  /** Replaces the hero's ornament in that slot. Without a hero, the ornament is taken off. */
  CmdDecorationUpOrDownReqMsg(player, { monsterUniqueId, decorationId }) {
    const piece = player.records.CmdDecorationVO.get(decorationId);
    if (!monsterUniqueId) {
      if (!piece.monsterUniqueId) refuse('该灵饰未被佩戴');
      takeOff(player, piece);
      return;
    }
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const star = settingOf('decorationConfigRef', 'unlockMonsterStart');
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.lingshi) || hero.star < star) refuse('灵饰尚未解锁');
    if (piece.monsterUniqueId) refuse('该灵饰已被佩戴');
    const { type } = kindOf(piece);
    // Empties the slot before the new entry is added. Otherwise the hero would have two ornaments
    // of one type, and the old one would still count as worn.
    removeWorn(player, hero, type);
    hero.decoration.push({ type, decorationId });
    piece.monsterUniqueId = monsterUniqueId;
    piece.new = false;
    refreshHero(player, hero);
  },

  /**
   * Raises the ornament's level for whetstones. Ornaments in `deleteDecoration` are sold for whetstones first; those in
   * the bag are used only if `item` is set.
   */
  CmdDecorationIntensifyReqMsg(player, { decorationId, deleteDecoration, item }) {
    const piece = player.records.CmdDecorationVO.get(decorationId);
    // The ornament would otherwise be deleted as material for its own upgrade.
    if (deleteDecoration.includes(decorationId)) refuse('材料错误');
    const whetstone = settingOf('decorationConfigRef', 'strengthCostRefId');
    // Counted before the sale, so that whetstones from the sale can be told apart from those the
    // player already had.
    const before = player.count(whetstone);
    player.gain(dismantle(player, deleteDecoration));
    // With 50 whetstones in the bag and 30 from the sale, the budget is 80 if `item` is set and 30
    // if not.
    let left = player.count(whetstone) - (item ? 0 : before);
    const level = piece.intensify;
    for (;;) {
      const [next] = levelRows(piece, piece.intensify + 1);
      // After the highest level there is no row, and the infinite price ends the loop. With a
      // budget of 30 and prices of 10, 15 and 20, the ornament gains two levels and 5 whetstones
      // remain.
      const need = next?.cost[0].number ?? Number.POSITIVE_INFINITY;
      if (need > left) break;
      player.pay(next.cost);
      left -= need;
      piece.intensify++;
    }
    if (piece.intensify === level) refuse('强化材料不足');
    refreshWearer(player, piece);
  },

  /** Raises the ornament's star and resets its level. Its refined attributes become stronger. */
  CmdDecorationStarUpReqMsg(player, { decorationId }) {
    const piece = player.records.CmdDecorationVO.get(decorationId);
    const { quality, star, sameRefId } = kindOf(piece);
    // A row for the next level means that the ornament hasn't reached its highest level yet, which
    // a new star requires.
    if (levelRows(piece, piece.intensify + 1).length) refuse('强化等级不足');
    const [price] =
      rows('decorationStarRef')
        .where('quality', quality)
        ?.where('star', star + 1)?.rows ?? [];
    player.pay(price?.cost ?? refuse('已达最高星级'));
    // Kinds that differ in star share a `sameRefId`, which leads to the same ornament one star
    // higher.
    const next = rows('decorationRef')
      .where('sameRefId', sameRefId)
      ?.where('star', star + 1)?.rows[0];
    changeKind(piece, next ?? refuse('配置不存在'));
    piece.intensify = 0;
    refreshWearer(player, piece);
  },

  CmdDecorationSwapReqMsg(player, { decorationId, refId }) {
    const piece = player.records.CmdDecorationVO.get(decorationId);
    const [from, to] = [kindOf(piece), getRow('decorationRef', refId)];
    const isAlike = from.quality === to.quality && from.star === to.star && from !== to;
    if (!from.swap || !isAlike) refuse('该灵饰不能转换');
    // Type 1 is the price for changing to a kind with a higher `sameLevel`, type 0 for an equal or
    // lower one.
    const type = Number(to.sameLevel > from.sameLevel);
    player.pay(rows('decorationSwapRef').where('star', from.star)?.where('type', type)?.rows[0].cost ?? []);
    // The new kind may belong to another slot.
    if (piece.monsterUniqueId && from.type !== to.type) takeOff(player, piece);
    // Has to follow `takeOff`, which finds the slot to empty through the ornament's old kind.
    changeKind(piece, to);
    refreshWearer(player, piece);
  },

  CmdDecorationSpiltViewReqMsg: (player, { idList }) => ({
    reward: {
      tlCmdGoods: mergeGoods(idList.flatMap(id => refundOf(player.records.CmdDecorationVO.get(id)))),
    },
  }),

  // Keeps one price list per ornament, in the order of the request, where the view above merges
  // them into one.
  CmdDecorationSpiltOneViewReqMsg: ({ records }, { idList }) => ({
    rewards: idList.map(id => ({ tlCmdGoods: refundOf(records.CmdDecorationVO.get(id)) })),
  }),

  CmdDecorationSpiltReqMsg: (player, { idList }) => ({ reward: player.gain(dismantle(player, idList)) }),
});

/**
 * Returns all ornaments to the bag without refreshing the hero, so the caller has to do that.
 */
export function unequip({ records }: Player, hero: Hero): undefined {
  for (const { decorationId } of hero.decoration) {
    if (decorationId) records.CmdDecorationVO.get(decorationId).monsterUniqueId = 0;
  }
  hero.decoration = [];
}

function takeOff(player: Player, piece: Ornament): void {
  // The hero has to be fetched first, because `removeWorn` clears the id that leads to it.
  const hero = player.records.CmdMonsterVO.get(piece.monsterUniqueId);
  removeWorn(player, hero, kindOf(piece).type);
  refreshHero(player, hero);
}

/** Empties an ornament slot of a hero. */
function removeWorn({ records }: Player, hero: Hero, slot: number): void {
  const worn = hero.decoration.find(({ type }) => type === slot);
  if (worn?.decorationId) records.CmdDecorationVO.get(worn.decorationId).monsterUniqueId = 0;
  hero.decoration = hero.decoration.filter(({ type }) => type !== slot);
}

/** Turns an ornament into another kind and keeps its refined attributes. */
function changeKind(piece: Ornament, to: RefRow<'decorationRef'>): void {
  piece.refId = to.refId;
  for (const item of piece.refine?.item ?? []) {
    item.refId = attributeLike(item.refId, to);
    // 0 means that no reroll is waiting. It is kept as it is, because it has no equivalent to look
    // up.
    item.tempRefId = item.tempRefId && attributeLike(item.tempRefId, to);
  }
}

/** The rows of a level for this kind of ornament. */
function levelRows(piece: Ornament, level: number): readonly RefRow<'decorationIntensifyRef'>[] {
  const { type, star, quality } = kindOf(piece);
  const ofKind = rows('decorationIntensifyRef').where('type', type)?.where('star', star);
  // An empty result is how callers notice that there is no such level, so a missing table entry
  // mustn't be refused here.
  return ofKind?.where('quality', quality)?.where('level', level)?.rows ?? [];
}

// ---- Selling

const { coin } = ornamentGoods;

/** Deletes ornaments and returns their price. Refuses worn ones. */
function dismantle({ records }: Player, ids: readonly number[]): Goods[] {
  return mergeGoods(
    ids.flatMap(id => {
      const piece = records.CmdDecorationVO.get(id);
      // Selling a worn ornament would leave its id in the hero's list with no record behind it.
      if (piece.monsterUniqueId) refuse('该灵饰已被佩戴');
      records.CmdDecorationVO.delete(id);
      return refundOf(piece);
    }),
  );
}

/** Price of an ornament, including 80 % of the whetstones spent on it. */
function refundOf(piece: Ornament): Goods[] {
  const { quality, star } = kindOf(piece);
  // Index 0 stands for level 1, so level 3 adds up the prices of levels 1 to 3.
  const levels = Array.from({ length: piece.intensify }, (_, at) => levelRows(piece, at + 1)[0].cost[0]);
  const spent = levels.reduce((sum, { number }) => sum + number, 0);
  const whetstone = settingOf('decorationConfigRef', 'strengthCostRefId');
  // For quality 3, star 2 and 33 whetstones spent, this gives 24 + 26 = 50 whetstones and 10 * 3 *
  // 4 = 120 coins.
  return [
    { refId: whetstone, number: 4 * quality * star + Math.floor(spent * 0.8) },
    { refId: coin, number: 10 * quality * star ** 2 },
  ];
}
