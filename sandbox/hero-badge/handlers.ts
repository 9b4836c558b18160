/*
 * Manages badges from the first copy through equipping, levelling and ranking up to a reset, and
 * shows a red point for unused ones. The badge record names its wearer in `monsterUniqueId`, where
 * 0 means free, and the wearer's record holds a copy of the badge. Both sides have to agree, so
 * `unequip` clears them together and `changed` renews the copy and refreshes the hero. Limits,
 * costs and refunds come from the table rows up to the badge's level and rank.
 */
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { E_BADGE_KEY } from '#app/enum/hero-badge';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdBadgeVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { BadgeOperation, badgeNumbers } from '#features/heroBadge/badge-rules';
import { badgeEssence } from '#ref/shared/hero-badge-goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';
import { setBadge } from '#sandbox/red-dot/badges';

type Badge = CmdBadgeVO;
/** Compensation for each further copy of a badge. */
const essenceOfBadge: Goods = { refId: badgeEssence, number: 200 };
/**
 * Also the state to which a reset returns a badge.
 */
const newBadge = { rank: 1, level: 1 };

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.HERO_BADGE]: {
    // A badge is owned once or not at all, so the count is 1 or 0.
    count: ({ records }, refId) => Number(!!records.CmdBadgeVO.find(refId)),
    change(player, refId, difference) {
      if (difference < 1) refuse('徽章不可消耗');
      const { CmdBadgeVO } = player.records;
      // Only the first copy becomes a badge. Three copies of a new one store it and bring essence
      // for 2; three of an owned one bring essence for 3.
      const isFirst = !CmdBadgeVO.find(refId);
      if (isFirst) {
        CmdBadgeVO.put({ badgeRefId: getRow('badgeRef', refId).refId, monsterUniqueId: 0, ...newBadge });
      }
      player.gain(essenceOfBadge, difference - Number(isFirst));
    },
  },
};

/** Counts the heroes of the main team who could wear one of the unused badges. */
export function afterRequest(player: Player): void {
  const { CmdBadgeVO, CmdMonsterVO, CmdFormationVO } = player.records;
  if (!CmdBadgeVO.size) return;
  const free = CmdBadgeVO.all().filter(({ monsterUniqueId }) => !monsterUniqueId);
  const marching = CmdFormationVO.get(FormationType.main).monsters.map(place =>
    CmdMonsterVO.find(place.monsterUniqueId),
  );
  // Places whose hero isn't among the player's own records are skipped.
  const bare = marching.filter(hero => hero && !hero.badge && canWear(player, hero));
  // Each badge fits one hero, so the smaller number counts: 3 free badges and 1 bare hero give 1.
  setBadge(player, CmdRedPointType.badge, Math.min(free.length, bare.length));
}

export default handlers({
  CmdBadgeListReqMsg: ({ records }) => ({ badge: records.CmdBadgeVO.all() }),

  /** Equips a badge. It is taken from its previous wearer, and the hero's previous badge becomes free. */
  CmdBadgePutOnOrTakeOffReqMsg(player, { operatorType, badgeRefId, monsterUniqueId }) {
    const { CmdBadgeVO, CmdMonsterVO } = player.records;
    const badge = CmdBadgeVO.get(badgeRefId);
    const wearer = badge.monsterUniqueId ? CmdMonsterVO.get(badge.monsterUniqueId) : undefined;
    // Done for both operations: a badge that is put on elsewhere leaves its old wearer first, and
    // he needs a refresh of his own because `changed` only reaches the new one.
    if (wearer) {
      unequip(player, wearer);
      refreshHero(player, wearer);
    }
    if (operatorType === BadgeOperation.putOn) {
      const hero = CmdMonsterVO.get(monsterUniqueId);
      if (!canWear(player, hero)) refuse('武将九星开启徽章!');
      // Frees the badge that the hero wore until now. Without this it would go on naming him as
      // its wearer after `changed` replaces his copy.
      unequip(player, hero);
      badge.monsterUniqueId = hero.monsterUniqueId;
      changed(player, badge);
    } else if (!wearer) {
      refuse('该徽章未被佩戴');
    }
    return { operatorType, badgeRefId, monsterUniqueId: badge.monsterUniqueId };
  },

  CmdBadgeLevelReqMsg(player, { badgeRefId }) {
    const badge = player.records.CmdBadgeVO.get(badgeRefId);
    // The current rank caps the level, and the next rank requires that cap to be reached, so the
    // two upgrades take turns.
    if (badge.level >= rankRow(badge).maxLevel) refuse('请先进阶徽章');
    // Raised before paying, because `levelRow` looks up the new level, whose row holds the cost.
    // It also refuses when there is no such row.
    badge.level++;
    player.pay(levelRow(badge).cost);
    changed(player, badge);
    return { badge };
  },

  CmdBadgeRankReqMsg(player, { badgeRefId }) {
    const badge = player.records.CmdBadgeVO.get(badgeRefId);
    if (badge.level < rankRow(badge).maxLevel) refuse('徽章等级不足');
    // As with levels, the cost stands in the row of the rank that is being reached.
    badge.rank++;
    player.pay(rankRow(badge).cost);
    changed(player, badge);
    return { badge };
  },

  CmdBadgeResettingReqMsg(player, { badgeRefId }) {
    const badge = player.records.CmdBadgeVO.get(badgeRefId);
    // Collects the costs of all rows up to the present level and rank. This has to happen before
    // the badge is reset, or only the rows of level 1 and rank 1 would be found.
    const spent = [...levelsOf(badge), ...ranksOf(badge)].flatMap(({ cost }) => cost);
    if (!spent.length) refuse('该徽章无需重置');
    // `monsterUniqueId` isn't overwritten, so a worn badge stays on its hero.
    Object.assign(badge, newBadge);
    changed(player, badge);
    return { badge, rewards: player.gain(mergeGoods(spent)) };
  },
});

/**
 * Clears both sides of the link but doesn't refresh the hero; that is left to the caller.
 */
export function unequip({ records }: Player, hero: Hero): undefined {
  if (hero.badge) records.CmdBadgeVO.get(hero.badge.badgeRefId).monsterUniqueId = 0;
  hero.badge = null;
}

function canWear(player: Player, { star }: Hero): boolean {
  return isFunctionOpen(player, eCARD_FUNCTION_TYPE.Hero_Badge) && star >= badgeNumbers[E_BADGE_KEY.UNLOCK];
}

/** Copies the badge into the hero's record, which contains the worn badge, too. */
function changed(player: Player, badge: Badge): void {
  if (!badge.monsterUniqueId) return;
  const hero = player.records.CmdMonsterVO.get(badge.monsterUniqueId);
  // A copy, so later changes of the badge reach the hero only through `changed`.
  hero.badge = { ...badge };
  refreshHero(player, hero);
}

// ---- Levels and ranks

function levelsOf({ badgeRefId, level }: Badge): RefRow<'badgeGrowUpRef'>[] {
  const levels = rows('badgeGrowUpRef').where('refId', badgeRefId)?.rows ?? [];
  return levels.filter(row => row.level <= level);
}

function ranksOf({ badgeRefId, rank }: Badge): RefRow<'badgeIconRef'>[] {
  const ranks = rows('badgeIconRef').where('refId', badgeRefId)?.rows ?? [];
  return ranks.filter(row => row.rank <= rank);
}

function levelRow(badge: Badge): RefRow<'badgeGrowUpRef'> {
  // No row for the badge's level means that it was raised past the last one.
  return levelsOf(badge).find(({ level }) => level === badge.level) ?? refuse('已达最高等级');
}

function rankRow(badge: Badge): RefRow<'badgeIconRef'> {
  return ranksOf(badge).find(({ rank }) => rank === badge.rank) ?? refuse('已达最高阶');
}
