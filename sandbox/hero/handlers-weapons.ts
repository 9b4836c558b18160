/*
 * Manages hero weapons: wearing, raising and resetting their stars, and dismantling them or their
 * fragments. A worn weapon is known in two places, its own record and an entry in the hero's
 * `immortalsInfo` that repeats its star. `unequipWeapon` and `setStar` keep the two in step, so
 * changes to wearer or star should go through them. Refunds come from the same star costs that
 * raising a weapon uses.
 */
import { BAG_ITEM_TYPE, Item } from '#app/enum/goods';
import {
  spentOnStars,
  starCost,
  suitsHero,
  toFragments,
  WeaponOperation,
} from '#app/game/hero/weapons/weapon-rules';
import type { CmdImmortalsVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingsOf } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from './handlers-growth';
import type { Hero } from './heroes';

const setting = settingsOf('immortalsConfigRef');

type Weapon = CmdImmortalsVO;

/** Fragments for dismantling a weapon, and essence for dismantling a fragment. */
const [fragmentsOfWeapon, essenceOfFragment] = [40, 1];
/**
 * The order matters: a weapon's site, which starts at 1, picks the key at `site - 1`, so site 2
 * reads the second one.
 */
const unlockKeys = [
  'unlockNormalMonsterStar',
  'unlockExclusiveMonsterStar',
  'unlockProfessionMonsterStar',
] as const;

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.HERO_WEAPON]: {
    create({ world, records }, refId) {
      const immortalsUniqueId = world.newId();
      const { refId: immortalsRefId } = getRow('immortalsRef', refId);
      records.CmdImmortalsVO.put({
        immortalsUniqueId,
        immortalsRefId,
        monsterUniqueId: 0,
        star: 1,
        new: true,
      });
      return immortalsUniqueId;
    },
    // Worn weapons don't count as available goods.
    count: ({ records }, refId) =>
      records.CmdImmortalsVO.all().filter(
        weapon => weapon.immortalsRefId === refId && !weapon.monsterUniqueId,
      ).length,
  },
};

export default handlers({
  /** Replaces the weapon in that slot. */
  CmdImmortalsUpOrDownReqMsg(player, { operatorType, immortalsUniqueId, monsterUniqueId }) {
    const weapon = player.records.CmdImmortalsVO.get(immortalsUniqueId);
    const isEquipping = operatorType === WeaponOperation.bear;
    // When a weapon is taken off, its own record names the hero, and the id in the request is
    // ignored.
    const hero = player.records.CmdMonsterVO.get(isEquipping ? monsterUniqueId : weapon.monsterUniqueId);
    const row = getRow('immortalsRef', weapon.immortalsRefId);
    if (isEquipping) {
      if (weapon.monsterUniqueId) refuse('该神兵已被佩戴');
      if (hero.star < setting(unlockKeys[row.site - 1])) refuse('神兵位尚未解锁');
      if (!suitsHero(row, getRow('monsterRef', hero.monsterRefId))) refuse('该武将无法佩戴');
    }
    // Serves both operations: it frees the slot for the new weapon, or is all that taking off
    // needs.
    unequipWeapon(player, hero, row.site);
    if (isEquipping) {
      Object.assign(weapon, { monsterUniqueId, new: false });
      const { immortalsRefId, star } = weapon;
      // The entry holds a copy of the star, which `setStar` has to update later.
      hero.immortalsInfo.push({ immortalsRefId, immortalsUniqueId, star, site: row.site });
    }
    refreshHero(player, hero);
  },

  CmdImmortalsStarUpReqMsg(player, { immortalsUniqueId }) {
    const weapon = player.records.CmdImmortalsVO.get(immortalsUniqueId);
    const steps = setting('starCost');
    // The steps start with star 1 at index 0, so going from star 3 to 4 uses the entry at index 2.
    player.pay(starCost(weapon.immortalsRefId, steps[weapon.star - 1]) ?? refuse('已达最高星级'));
    setStar(player, weapon, weapon.star + 1);
  },

  CmdImmortalsResetReqMsg(player, { immortalsUniqueId }) {
    const weapon = player.records.CmdImmortalsVO.get(immortalsUniqueId);
    if (weapon.star <= 1) refuse('该神兵无需重置');
    player.pay(setting('resetCost'));
    // The refund must come before `setStar`, because `spentOn` reads the star that is then set
    // back to 1.
    const reward = player.gain(mergeGoods(spentOn(weapon)));
    setStar(player, weapon, 1);
    return { reward };
  },

  CmdImmortalsSplitReqMsg(player, { immortalsUniqueId }) {
    const weapon = player.records.CmdImmortalsVO.get(immortalsUniqueId);
    if (weapon.monsterUniqueId) refuse('该神兵已被佩戴');
    // Adding `toFragments` to a weapon's id gives the id of its fragments. The fragment handler
    // subtracts it to get back to the weapon.
    const own = { refId: weapon.immortalsRefId + toFragments, number: fragmentsOfWeapon };
    player.records.CmdImmortalsVO.delete(immortalsUniqueId);
    return { splitResult: player.gain(mergeGoods([own, ...spentOn(weapon)])) };
  },

  CmdImmortalsFragmentSplitReqMsg(player, { itemRefId, num }) {
    // Keeps zero and negative amounts away from `pay` and `gain`.
    if (num < 1) refuse('数量错误');
    getRow('immortalsRef', itemRefId - toFragments);
    player.pay({ refId: itemRefId, number: 1 }, num);
    return { splitResult: player.gain({ refId: Item.ironEssence, number: essenceOfFragment }, num) };
  },
});

/** Returns the hero's weapons to the bag. They keep their stars. */
export function unequip(player: Player, hero: Hero): undefined {
  for (const { site } of [...hero.immortalsInfo]) unequipWeapon(player, hero, site);
}

/**
 * Clears the wearer in the weapon's record before dropping the hero's entry, since the entry
 * supplies the weapon's id. An empty slot is fine. Refreshing the hero is left to the caller.
 */
function unequipWeapon({ records }: Player, hero: Hero, site: number): void {
  for (const borne of hero.immortalsInfo.filter(each => each.site === site)) {
    records.CmdImmortalsVO.get(borne.immortalsUniqueId).monsterUniqueId = 0;
  }
  hero.immortalsInfo = hero.immortalsInfo.filter(each => each.site !== site);
}

/**
 * Sets the star in the weapon's record and, if a hero wears it, in the hero's entry too. Without
 * the second step the hero would keep showing the old star. A weapon without a wearer is done
 * after the first.
 */
function setStar(player: Player, weapon: Weapon, star: number): void {
  weapon.star = star;
  const hero = player.records.CmdMonsterVO.find(weapon.monsterUniqueId);
  if (!hero) return;
  for (const borne of hero.immortalsInfo) {
    if (borne.immortalsUniqueId === weapon.immortalsUniqueId) borne.star = star;
  }
  refreshHero(player, hero);
}

function spentOn({ immortalsRefId, star }: Weapon): Goods[] {
  return spentOnStars(immortalsRefId, star, setting('starCost'));
}
