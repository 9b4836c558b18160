import { DI } from '#app/controller/di';
import type { Raised } from '#app/game/hero/growth/star-up-material';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** A star that the hall gives to a kind of hero, whether the player owns such a hero or not. */
export interface UpStarEntry {
  readonly monsterRefId: number;
  readonly nextStar: number;
  /** The player's heroes who can get it. */
  readonly monsterUniqueIds: readonly Int64[];
  /** The one who is to get it. */
  choosedMonUid: Int64 | undefined;
  /** 1 when the first of them can get it now. */
  readonly canUpStar: number;
}

/** The hall leads up to these stars. */
const stars = [5, 6];

const allCamps = 0;

/** The stars of a camp, or of all, with those first that can be given now. */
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

/** Who gets the star: without a hero of the player, one whom he could own. */
export function raisedIn({ monsterRefId, nextStar, choosedMonUid }: UpStarEntry): Raised {
  const hero = choosedMonUid && DI.ModelMgr.ModelHero.getCmdHeroByUid(choosedMonUid);
  const playerId = DI.CacheMgr.getCmdPlayer()?.playerId ?? 0;
  return hero || { monsterUniqueId: -1, monsterRefId, star: nextStar - 1, playerId };
}
