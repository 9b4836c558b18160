import { DI } from '#app/controller/di';
import type { UpgradedHero } from '#app/game/hero/growth/star-up-material';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** A star upgrade for a type of hero, also for types that the player doesn't own. */
export interface UpStarEntry {
  readonly monsterRefId: number;
  readonly nextStar: number;
  /** The player's heroes who can get the star. */
  readonly monsterUniqueIds: readonly Int64[];
  /** The selected one. */
  choosedMonUid: Int64 | undefined;
  /** 1 if the first of them can be upgraded now, else 0. */
  readonly canUpStar: number;
}

/** Stars that the hall can give. */
const stars = [5, 6];

const allCamps = 0;

/** Returns the upgrades of a camp, or of all camps for 0. Possible ones come first. */
export function upStarEntries(camp: number): UpStarEntry[] {
  const { ModelHero } = DI.ModelMgr;
  const heroes = ModelHero.getAllHeroNoFetter().filter(
    hero => stars.includes(hero.star + 1) && ModelHero.canStarUp(hero),
  );
  const campOf = ({ monsterRefId }: { monsterRefId: number }) => ModelHero.getCampById(monsterRefId);
  return stars
    .flatMap(star => DI.Ref.RefMgrmonsterStarStuffRef.getTlRef('star', star))
    .filter(row => camp === allCamps || campOf(row) === camp)
    .map(row => entryOf(row, heroes))
    .sort(
      (left, right) =>
        right.canUpStar - left.canUpStar ||
        campOf(left) - campOf(right) ||
        right.nextStar - left.nextStar ||
        left.monsterRefId - right.monsterRefId,
    );
}

function entryOf(
  { monsterRefId, star }: RefRow<'monsterStarStuffRef'>,
  heroes: readonly CmdMonsterVO[],
): UpStarEntry {
  const copies = heroes.filter(hero => hero.monsterRefId === monsterRefId && hero.star === star - 1);
  const [first] = copies;
  return {
    monsterRefId,
    nextStar: star,
    monsterUniqueIds: copies.map(({ monsterUniqueId }) => monsterUniqueId),
    choosedMonUid: first?.monsterUniqueId,
    canUpStar: DI.ModelMgr.ModelHero.getHeroCanStarUp(first).num > 0 ? 1 : 0,
  };
}

/** Returns the selected hero, or a sample of his type if the player doesn't own one. */
export function raisedIn({ monsterRefId, nextStar, choosedMonUid }: UpStarEntry): UpgradedHero {
  const hero = choosedMonUid && DI.ModelMgr.ModelHero.getCmdHeroByUid(choosedMonUid);
  const playerId = DI.CacheMgr.getCmdPlayer()?.playerId ?? 0;
  return hero || { monsterUniqueId: -1, monsterRefId, star: nextStar - 1, playerId };
}
