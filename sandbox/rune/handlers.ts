/*
 * Creates runes, puts them on heroes, takes them off and splits them into goods. Which hero wears
 * a rune is stored twice: in the rune's own record and as a copy in the hero's rune list. putOn
 * and takeOff change both, and they must stay in step. The request for putting on or taking off
 * refreshes the hero afterwards, while unequip leaves that to its caller.
 */
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { runeUnlocks } from '#app/game/hero/gear/rune-unlocks';
import { RunePutOnOrTakeOffType } from '#app/game/rune/rune-operations';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';
import { isBeingRefined, kindOf, newGifts, type Rune } from './handlers-recast';

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.RUNE]: {
    create(player, runeRefId) {
      const runeUniqueId = player.world.newId();
      player.records.CmdRuneVO.put({
        runeRefId,
        runeUniqueId,
        leftOrRightVO: CmdLeftOrRightVO.none,
        refineTimes: 0,
        new: true,
        ...newGifts(player, runeRefId),
      });
      return runeUniqueId;
    },
    count: (player, refId) => unworn(player).filter(({ runeRefId }) => runeRefId === refId).length,
  },
};

export default handlers({
  /** Puts on a rune, replacing the previous one, or takes it off. */
  CmdRunePutOnOrTakeOffReqMsg(player, { operatorType, runeUniqueId, leftOrRight, monsterUniqueId }) {
    const rune = player.records.CmdRuneVO.get(runeUniqueId);
    const isPutOn = operatorType === RunePutOnOrTakeOffType.PutOn;
    if (isPutOn && isWorn(rune)) refuse('该天命已被佩戴');
    // When a rune is taken off, its own record names the wearer, so the hero id in the request is
    // ignored. The reply contains the id that was really used.
    const wearer = isPutOn ? monsterUniqueId : (rune.monsterUniqueId?.value ?? 0);
    const hero = player.records.CmdMonsterVO.get(wearer);
    if (isPutOn) putOn(player, hero, rune, leftOrRight);
    else takeOff(player, hero, worn => worn.runeUniqueId === runeUniqueId);
    refreshHero(player, hero);
    return { operatorType, runeUniqueId, leftOrRight, monsterUniqueId: wearer };
  },

  CmdRuneSplitReqMsg(player, { runeUniqueId }) {
    const rune = player.records.CmdRuneVO.get(runeUniqueId);
    if (isWorn(rune)) refuse('该天命已被佩戴');
    if (isBeingRefined(rune)) refuse('精炼期间不能分解');
    return { runeUniqueId, reward: split(player, [rune]) };
  },

  CmdRuneOneKeySplitReqMsg: (player, { quality }) => ({ reward: split(player, toSplit(player, quality)) }),
});

export function unequip(player: Player, hero: Hero): undefined {
  takeOff(player, hero, () => true);
}

/** Runes that no hero wears. */
function unworn({ records }: Player): Rune[] {
  return records.CmdRuneVO.all().filter(rune => !isWorn(rune));
}

export function isWorn({ monsterUniqueId }: Rune): boolean {
  // A missing value and 0 both mean unworn. takeOff writes 0.
  return !!monsterUniqueId?.value;
}

function putOn(player: Player, hero: Hero, rune: Rune, side: number): void {
  // The left side depends on the hero's level, the right one on its star. For other values of
  // side, including none, isOpen is false and the request is refused.
  const isOpen =
    side === CmdLeftOrRightVO.left
      ? hero.level >= runeUnlocks.left.level
      : side === CmdLeftOrRightVO.right && hero.star >= runeUnlocks.right.star;
  if (!isOpen) refuse('天命栏位尚未解锁');
  // Comes after the refusal, so a locked side leaves the old rune in place. A rune on the other
  // side stays on.
  takeOff(player, hero, ({ leftOrRightVO }) => leftOrRightVO === side);
  rune.monsterUniqueId = { value: hero.monsterUniqueId };
  rune.leftOrRightVO = side;
  rune.new = false;
  // The copy is made last, so that it contains the new wearer and side. takeOff finds the rune to
  // replace by the side in this copy.
  hero.rune.push({ ...rune });
}

function takeOff({ records }: Player, hero: Hero, isMeant: (rune: Rune) => boolean): void {
  // The records must be reset while the hero's list still names the runes. The list is shortened
  // afterwards.
  for (const { runeUniqueId } of hero.rune.filter(isMeant)) {
    const rune = records.CmdRuneVO.get(runeUniqueId);
    rune.monsterUniqueId = { value: 0 };
    rune.leftOrRightVO = CmdLeftOrRightVO.none;
  }
  hero.rune = hero.rune.filter(rune => !isMeant(rune));
}

function toSplit(player: Player, orders: readonly number[]): Rune[] {
  // Runes without an order count as order 0. Worn runes and those being refined are skipped
  // silently here, whereas the request for a single rune refuses them.
  return unworn(player).filter(rune => orders.includes(kindOf(rune).order ?? 0) && !isBeingRefined(rune));
}

function split(player: Player, runes: readonly Rune[]) {
  for (const { runeUniqueId } of runes) player.records.CmdRuneVO.delete(runeUniqueId);
  return player.gain(mergeGoods(runes.flatMap(rune => kindOf(rune).split)));
}
