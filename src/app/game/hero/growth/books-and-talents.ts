/*
 * Checks whether a hero can take a book of war or work on a talent with what the player has now.
 * Nothing is changed or spent. Talents are checked place by place, and a single place that allows
 * a step is enough.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { bookStars } from '../gear/unlocks';
import { notReady, type Readiness, ready } from './readiness';

const highestTalentLevel = 5;

/** Returns whether the hero has a free slot for a book of war, and the player has one that he doesn't know. */
export function getHeroCanLearn({ star, tactics }: CmdMonsterVO): Readiness {
  const tip = '兵书未开启';
  const openPlaces = bookStars()
    .slice(0, 2)
    .filter(needed => star >= needed).length;
  const isKnown = (refId: number) => tactics.some(({ tacticsRefId }) => tacticsRefId === refId);
  // Book records with a number of 0 don't count as owned.
  const hasBook = DI.CacheMgr.getTlCmdTacticsVO().some(({ refId, number }) => number > 0 && !isKnown(refId));
  // With 2 open slots and 1 known book, 1 < 2 leaves a slot free. The tip is returned in either
  // case.
  return { num: tactics.length < openPlaces && hasBook ? 1 : 0, tip };
}

/** Returns whether a talent can be unlocked, selected or upgraded. */
export function getHeroCanTalent(hero: CmdMonsterVO): Readiness {
  const places = DI.Ref.RefMgrmonsterTalentSiteRef.getTlRef('monsterRefId', hero.monsterRefId);
  return places.some(place => canWorkOn(hero, place)) ? ready() : notReady('天赋未开启');
}

function canWorkOn({ star, talent }: CmdMonsterVO, place: RefRow<'monsterTalentSiteRef'>): boolean {
  const own = talent.find(({ site }) => site === place.site);
  // A place without a record is still locked, and unlocking it takes enough stars and the price of
  // level 0.
  if (!own) return star >= place.star && canPay(place.site, 0);
  const offered = place.talent[own.level] ?? [];
  // Selecting a talent needs no goods, only an offer at this level.
  if (!own.talentRefId) return offered.length > 0;
  return own.level < highestTalentLevel && offered.includes(own.talentRefId) && canPay(place.site, own.level);
}

function canPay(site: number, level: number): boolean {
  // A missing price row makes the step impossible, not free.
  const price = DI.Ref.RefMgrmonsterTalentLevelRef.getRef(['site', 'level'], site, level)?.consume;
  return !!price && DI.ModelMgr.ModelBag.checkGoodsEnough(price);
}
