import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { HeroStuff } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { heroesInTeams } from '../teams/heroes-in-teams';
import { distributeHeroes } from './distribute-heroes';
import type { Readiness } from './readiness';
import { kindOf, meetsNeed, type Need, slotsOf } from './star-up-slots';

/** Whether a slot can be filled, and with which heroes. */
interface SlotReadiness extends Readiness {
  uids: Int64[];
}

interface StarUpReadiness extends SlotReadiness {
  /** Number of required heroes that are available, out of `proTotal`. */
  proValue: number;
  proTotal: number;
  /** Selected heroes by the keys of their slots, for slots that require one kind of hero. */
  autoChooseUids: Map<number, Int64[]>;
}

/** A hero who could be consumed. Heroes in a team are listed, but can't be selected. */
export interface MaterialChoice {
  cmdMonsterVO: CmdMonsterVO;
  lock: boolean;
}

/** The hero who gets the star. He needn't exist yet. */
export type UpgradedHero = Pick<CmdMonsterVO, 'monsterUniqueId' | 'monsterRefId' | 'star' | 'playerId'>;

const noRow = '升星所需配置不存在！';

/** Returns the requirements for a hero's next star, or `undefined` at the maximum. */
export function starUpRow({
  monsterRefId,
  star,
}: Pick<CmdMonsterVO, 'monsterRefId' | 'star'>): RefRow<'monsterStarStuffRef'> | undefined {
  return DI.Ref.RefMgrmonsterStarStuffRef.getRef(['monsterRefId', 'star'], monsterRefId, star + 1);
}

/** Returns whether a hero is below his maximum number of stars. */
export function canStarUp(hero: CmdMonsterVO): boolean {
  return hero.star < DI.ModelMgr.ModelHero.getMaxStarById(hero.monsterRefId) && !!starUpRow(hero);
}

/**
 * Returns whether a hero can get another star now. Checks that all slots can be filled with different heroes, and that
 * the player can pay.
 */
export function getHeroCanStarUp(hero: UpgradedHero | undefined, testsCost = true): StarUpReadiness {
  const answer: StarUpReadiness = {
    num: 0,
    tip: '',
    uids: [],
    proValue: 0,
    proTotal: 0,
    autoChooseUids: new Map(),
  };
  if (!hero) return answer;
  const { ModelBag, ModelHero } = DI.ModelMgr;
  if (hero.star >= ModelHero.getMaxStarById(hero.monsterRefId)) return { ...answer, tip: '已经达到最大星级' };
  const row = starUpRow(hero);
  if (!row) return { ...answer, tip: noRow };

  const spare = spareHeroes(hero);
  const places = slotsOf(row).map(place => ({ ...place, candidates: spare.filter(needFilter(place)) }));
  const shares = distributeHeroes(places);
  const uids = places.flatMap(({ candidates }) => candidates.map(idOf));
  const proTotal = places.reduce((sum, { number }) => sum + number, 0);
  const proValue = [...shares.values()].flat().length;
  const canPay = !testsCost || ModelBag.checkGoodsEnough(row.cost);
  return {
    num: canPay && proValue === proTotal ? proTotal : 0,
    tip: canPay ? '' : '升星所需资源不足',
    uids: [...new Set(uids)],
    proValue,
    proTotal,
    autoChooseUids: new Map(places.filter(({ kind }) => kind).map(({ key }) => [key, shares.get(key) ?? []])),
  };
}

/** @param honoursPicks - excludes heroes who are selected for another slot */
export function getHeroCanStarUpMainStuff(hero: UpgradedHero, honoursPicks = false): SlotReadiness {
  return slotReadiness(hero, 0, honoursPicks);
}

/**
 * Returns whether one of the other slots can be filled.
 *
 * @param index - from 0
 */
export function getHeroCanStarUpStuff(
  hero: UpgradedHero,
  index: number,
  honoursPicks = false,
): SlotReadiness {
  return slotReadiness(hero, index + 1, honoursPicks);
}

function slotReadiness(hero: UpgradedHero, key: number, honoursPicks: boolean): SlotReadiness {
  const row = starUpRow(hero);
  if (!row) return { num: 0, tip: noRow, uids: [] };
  const place = slotsOf(row).find(each => each.key === key);
  if (!place) return { num: 0, tip: '', uids: [] };
  const isFree = honoursPicks ? isPickedNowhereElse(key) : () => true;
  const candidates = spareHeroes(hero).filter(needFilter(place)).filter(isFree);
  const isEnough = candidates.length >= place.number;
  return {
    num: isEnough ? candidates.length : 0,
    tip: isEnough ? '' : `升星所需资源${key + 1}不足`,
    uids: candidates.map(idOf),
  };
}

/**
 * Returns the heroes who can be listed for a slot, without those selected for other slots.
 *
 * @param isMain - whether this is the main slot, which requires heroes of the kind `monsterRefId`
 * @param index - index among the other slots, from 0
 */
export function getChooseUpStarResHeros(
  isMain: boolean,
  need: HeroStuff,
  heroId: Int64,
  index: number,
  monsterRefId: number,
): MaterialChoice[] {
  const kind = isMain ? monsterRefId : kindOf(need, monsterRefId);
  return DI.ModelMgr.ModelHero.getAllHeroNoFetter(false, true)
    .filter(({ monsterUniqueId }) => monsterUniqueId !== heroId)
    .filter(needFilter({ ...need, kind }))
    .filter(isPickedNowhereElse(isMain ? 0 : index + 1))
    .map(asChoice);
}

/** Returns the heroes who can be listed for unlocking a smelting slot. */
export function getChooseSmeltResHeros(need: HeroStuff, heroId: Int64): MaterialChoice[] {
  return DI.CacheMgr.getTlCmdHero()
    .filter(({ monsterUniqueId }) => monsterUniqueId !== heroId)
    .filter(needFilter(need))
    .map(asChoice);
}

/** Returns all heroes who can be consumed without asking: not locked, not bound and not in a team. */
function spareHeroes(raised: UpgradedHero): CmdMonsterVO[] {
  const busy = heroesInTeams(DI.CacheMgr.getCmdBattleInfos(), raised.playerId);
  return DI.ModelMgr.ModelHero.getAllHeroNoFetter(false, true).filter(
    ({ monsterUniqueId, isLock }) =>
      monsterUniqueId !== raised.monsterUniqueId && !isLock && !busy.has(monsterUniqueId),
  );
}

export function needFilter(need: Need): (hero: CmdMonsterVO) => boolean {
  return hero => meetsNeed(need, hero, DI.ModelMgr.ModelHero.getCampById(hero.monsterRefId));
}

function isPickedNowhereElse(key: number): (hero: CmdMonsterVO) => boolean {
  return ({ monsterUniqueId }) => !DI.ModelMgr.ModelHero.checkInTempMaterial(monsterUniqueId, key);
}

function asChoice(cmdMonsterVO: CmdMonsterVO): MaterialChoice {
  return { cmdMonsterVO, lock: DI.ModelMgr.ModelHero.checkIsOnBattle(cmdMonsterVO) };
}

function idOf({ monsterUniqueId }: CmdMonsterVO): Int64 {
  return monsterUniqueId;
}
