/*
 * Handles tallies that heroes wear: equipping, raising levels, rerolling random attributes,
 * resetting and splitting. A tally and its hero point at each other, through `monsterId` and
 * `hero.catilla`, and both sides have to change together. Levels are paid for one by one from a
 * table, and every refund is computed again from that table by the tally's level, so nothing
 * stores what was spent. Handlers that alter a tally finish by refreshing the hero who wears it,
 * if there is one.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdCatillaRefineItem, CmdCatillaVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';

const setting = settingsOf('catillaConfigRef');

type Tally = CmdCatillaVO;
type Attribute = CmdCatillaRefineItem;

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.CATILLA]: {
    create({ world, records }, refId) {
      const id = world.newId();
      records.CmdCatillaVO.put({ id, refId: getRow('catillaRef', refId).refId, new: true });
      return id;
    },
    // Worn tallies don't count as owned goods, so `count` and `take` agree on what can be spent.
    count: (player, refId) => unworn(player, refId).length,
    /** Uses up tallies with the lowest levels and refunds the cost of these. */
    take(player, refId, number) {
      // `unworn` returns a new array, so sorting it leaves the records alone.
      const lowest = unworn(player, refId).sort((left, right) => left.intensify - right.intensify);
      for (const tally of lowest.slice(0, number)) {
        player.records.CmdCatillaVO.delete(tally.id);
        player.gain(investedIn(tally));
      }
    },
  },
};

export default handlers({
  CmdCatillaUpOrDownReqMsg(player, { catillaId, monsterUniqueId }) {
    const tally = player.records.CmdCatillaVO.get(catillaId);
    // Without a hero in the request, the tally is taken off the hero who wears it.
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId || tally.monsterId);
    if (monsterUniqueId) putOn(player, hero, tally);
    else unequip(player, hero);
    refreshHero(player, hero);
  },

  /** Some levels unlock a slot, which gets a random attribute. */
  CmdCatillaIntensifyReqMsg(player, { catillaId }) {
    const tally = player.records.CmdCatillaVO.get(catillaId);
    const { quality = 0 } = kindOf(tally);
    if (tally.intensify >= getRow('catillaQualityRef', quality).intensify) refuse('已达最高等级');
    tally.intensify++;
    // The level is already raised here, so going from 3 to 4 pays for row 4. `investedIn` relies
    // on this when it adds up rows 1 to 4.
    player.pay(levelRow(quality, tally.intensify).cost);
    const { item = [], tempItem = [], times = 0 } = tally.refine ?? {};
    // One empty place for each slot that this level unlocks, often none. With one attribute and
    // two unlocked slots, the list is `[undefined]`, and `fill` keeps the old attribute and rolls
    // the second.
    const added = Array.from({ length: unlockedSlots(tally) - item.length }, () => undefined);
    const fill = (attributes: Attribute[]) => rollAttributes(player, [...attributes, ...added]);
    // If there is an unconfirmed reroll, it gets the new attribute, too.
    if (added.length) {
      // Both lists are filled separately, so their new attributes can differ. They keep the same
      // length, which saving a reroll depends on.
      tally.refine = { item: fill(item), times, tempItem: tempItem.length ? fill(tempItem) : [] };
    }
    changed(player, tally);
  },

  CmdCatillaRefineReqMsg(player, { catillaId }) {
    const { refine } = player.records.CmdCatillaVO.get(catillaId);
    if (!refine?.item.length) refuse('随机属性尚未解锁');
    player.pay(setting('refineCost'));
    // Passing only empty places rerolls every slot, and old types may come up again. `item` stays
    // as it is until the player saves, so no hero needs a refresh.
    refine.tempItem = rollAttributes(
      player,
      refine.item.map(() => undefined),
    );
  },

  CmdCatillaRefineSaveReqMsg(player, { catillaId, save }) {
    const tally = player.records.CmdCatillaVO.get(catillaId);
    const { refine } = tally;
    if (!refine?.tempItem.length) refuse('没有可保存的洗炼结果');
    if (save) {
      refine.item = refine.tempItem;
      // Counts saved rerolls only, not discarded ones.
      refine.times++;
    }
    // An empty list means that no reroll is waiting, so the same result can't be saved twice.
    refine.tempItem = [];
    changed(player, tally);
  },

  CmdCatillaResetViewReqMsg: ({ records }, { idList }) => ({
    rewards: idList.map(id => ({ tlCmdGoods: investedIn(records.CmdCatillaVO.get(id)) })),
  }),

  CmdCatillaResetReqMsg(player, { idList }) {
    const reward = idList.flatMap(id => {
      const tally = player.records.CmdCatillaVO.get(id);
      if (tally.intensify < 2) refuse('强化+2以上的虎符才能重置');
      // Has to be computed before the level is set to 0, from which it would come out empty.
      const back = investedIn(tally);
      // Removing `refine` also drops the attributes and an unconfirmed reroll. Later levels unlock
      // the slots again with new rolls.
      Object.assign(tally, { intensify: 0, refine: undefined });
      // Unlike splitting, a reset is allowed for worn tallies, so the hero may need a refresh.
      changed(player, tally);
      return back;
    });
    return { reward: player.gain(mergeGoods(reward)) };
  },

  CmdCatillaSpiltViewReqMsg: ({ records }, { idList }) => ({
    rewards: idList.map(id => ({ tlCmdGoods: refundOf(records.CmdCatillaVO.get(id)) })),
  }),

  CmdCatillaSpiltReqMsg(player, { idList }) {
    const reward = idList.flatMap(id => {
      const tally = player.records.CmdCatillaVO.get(id);
      if (tally.monsterId) refuse('该虎符已被佩戴');
      player.records.CmdCatillaVO.delete(id);
      // The refund needs only the tally's own fields and the tables, so it still works after the
      // record is deleted.
      return refundOf(tally);
    });
    return { reward: player.gain(mergeGoods(reward)) };
  },
});

/**
 * Clears both sides of the link, and does nothing harmful for a hero without a tally. It doesn't
 * refresh the hero, which is left to the caller.
 */
export function unequip({ records }: Player, hero: Hero): undefined {
  const worn = hero.catilla?.catillaId;
  if (worn) records.CmdCatillaVO.get(worn).monsterId = 0;
  hero.catilla = { catillaId: 0 };
}

function unworn({ records }: Player, kind: number): Tally[] {
  return records.CmdCatillaVO.all().filter(({ refId, monsterId }) => refId === kind && !monsterId);
}

/** Equips a tally. It replaces the hero's previous one. */
function putOn(player: Player, hero: Hero, tally: Tally): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.catilla) && hero.star >= setting('heroStarLimit');
  if (!isOpen) refuse('虎符尚未解锁');
  // Also refuses a tally that this same hero already wears. All checks come before `unequip`, so a
  // refusal leaves the previous tally in place.
  if (tally.monsterId) refuse('该虎符已被佩戴');
  unequip(player, hero);
  hero.catilla = { catillaId: tally.id };
  tally.monsterId = hero.monsterUniqueId;
  tally.new = false;
}

/**
 * Refreshes the hero who wears the tally. Unworn ones have no hero to update.
 */
function changed(player: Player, { monsterId }: Tally): void {
  if (monsterId) refreshHero(player, player.records.CmdMonsterVO.get(monsterId));
}

function kindOf({ refId }: Tally): RefRow<'catillaRef'> {
  return getRow('catillaRef', refId);
}

/**
 * Finds the row for one level of one quality. A missing row is refused instead of being treated as
 * free.
 */
function levelRow(quality: number, intensify: number): RefRow<'catillaIntensifyRef'> {
  const levels = rows('catillaIntensifyRef').where('quality', quality);
  return levels?.where('intensify', intensify)?.rows[0] ?? refuse('配置不存在');
}

/** Returns the cost of the tally's levels. */
function investedIn(tally: Tally): Goods[] {
  // Level 3 adds up the costs of rows 1, 2 and 3, and level 0 gives an empty list. The price of
  // rerolls isn't included.
  const { quality = 0 } = kindOf(tally);
  return mergeGoods(
    Array.from({ length: tally.intensify }, (_, at) => levelRow(quality, at + 1).cost).flat(),
  );
}

/**
 * Adds a fixed reward for the tally's quality to the cost of its levels, so even a tally at level
 * 0 yields something if the table has a reward.
 */
function refundOf(tally: Tally): Goods[] {
  return mergeGoods([...investedIn(tally), ...setting('splitReward')[kindOf(tally).quality ?? 0]]);
}

// ---- Random attributes

/** Returns the number of attribute slots that the level has unlocked. */
function unlockedSlots(tally: Tally): number {
  const { refine: max } = getRow('catillaQualityRef', kindOf(tally).quality ?? 0);
  // The keys of this setting are the levels that open a slot. If they were 5, 10 and 15, a tally
  // at level 10 would have two slots, or one if its quality allows no more.
  const opened = Object.keys(setting('randPropsInfo')).filter(level => Number(level) <= tally.intensify);
  return Math.min(opened.length, max);
}

/** Fills empty slots with random attributes, each of another type. */
function rollAttributes(
  { world: { random } }: Player,
  places: readonly (Attribute | undefined)[],
): Attribute[] {
  const ranges = setting('randPropsRange');
  const free = new Set(Object.keys(ranges).map(Number));
  // Kept attributes reserve their types before the first roll. Otherwise an empty place could draw
  // a type that a later place already holds. The table needs at least as many types as there are
  // places.
  for (const place of places) if (place) free.delete(place.refId);
  return places.map(place => {
    if (place) return place;
    const refId = random.pick([...free]);
    const [lowest, highest] = ranges[refId];
    free.delete(refId);
    // The `+ 1` makes the highest value possible: a range from 10 to 20 adds `below(11)`, which is
    // 0 to 10.
    return { refId, value: lowest + random.below(highest - lowest + 1) };
  });
}
