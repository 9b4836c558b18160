import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { HeroStuff } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { heroesInTeams } from '../teams/heroes-in-teams';
import type { Readiness } from './readiness';
import { shareOut } from './share-out';
import { fits, kindOf, type Need, placesOf } from './star-up-places';

/** Whether a place can be filled, and with whom. */
interface PlaceReadiness extends Readiness {
  uids: Int64[];
}

interface StarUpReadiness extends PlaceReadiness {
  /** How many heroes are there of those that it takes. */
  proValue: number;
  proTotal: number;
  /** Who would fill the places that take only one kind of hero, by the places' keys. */
  autoChooseUids: Map<number, Int64[]>;
}

/** Somebody who could be used up. He is shown, but can not be chosen, while he stands in a team. */
export interface MaterialChoice {
  cmdMonsterVO: CmdMonsterVO;
  lock: boolean;
}

/** Who is raised. He need not be there yet. */
export type Raised = Pick<CmdMonsterVO, 'monsterUniqueId' | 'monsterRefId' | 'star' | 'playerId'>;

const noRow = '升星所需配置不存在！';

/** What the next star of a hero takes; nothing at the highest one. */
export function starUpRow({
  monsterRefId,
  star,
}: Pick<CmdMonsterVO, 'monsterRefId' | 'star'>): RefRow<'monsterStarStuffRef'> | undefined {
  return DI.Ref.RefMgrmonsterStarStuffRef.getRef(['monsterRefId', 'star'], monsterRefId, star + 1);
}

/** Whether a hero can get another star at all. */
export function canStarUp(hero: CmdMonsterVO): boolean {
  return hero.star < DI.ModelMgr.ModelHero.getMaxStarById(hero.monsterRefId) && !!starUpRow(hero);
}

/**
 * Whether a hero can get another star now: whether there are heroes for all places, shared out so that none is needed
 * twice, and what it costs beside them.
 */
export function getHeroCanStarUp(hero: Raised | undefined, testsCost = true): StarUpReadiness {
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
  const places = placesOf(row).map(place => ({ ...place, candidates: spare.filter(isWanted(place)) }));
  const shares = shareOut(places);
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

/** @param honoursPicks - leaves out whom the player has picked for another place */
export function getHeroCanStarUpMainStuff(hero: Raised, honoursPicks = false): PlaceReadiness {
  return placeReadiness(hero, 0, honoursPicks);
}

/** The same for one of the other places, from 0. */
export function getHeroCanStarUpStuff(hero: Raised, index: number, honoursPicks = false): PlaceReadiness {
  return placeReadiness(hero, index + 1, honoursPicks);
}

function placeReadiness(hero: Raised, key: number, honoursPicks: boolean): PlaceReadiness {
  const row = starUpRow(hero);
  if (!row) return { num: 0, tip: noRow, uids: [] };
  const place = placesOf(row).find(each => each.key === key);
  if (!place) return { num: 0, tip: '', uids: [] };
  const isFree = honoursPicks ? isPickedNowhereElse(key) : () => true;
  const candidates = spareHeroes(hero).filter(isWanted(place)).filter(isFree);
  const isEnough = candidates.length >= place.number;
  return {
    num: isEnough ? candidates.length : 0,
    tip: isEnough ? '' : `升星所需资源${key + 1}不足`,
    uids: candidates.map(idOf),
  };
}

/**
 * Who can be offered for a place, those of other places left out.
 *
 * @param isMain - whether it is the main place, which takes only heroes of the kind `monsterRefId`
 * @param index - which of the other places it is, from 0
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
    .filter(isWanted({ ...need, kind }))
    .filter(isPickedNowhereElse(isMain ? 0 : index + 1))
    .map(asChoice);
}

/** Who can be offered to open a slot for smelting. */
export function getChooseSmeltResHeros(need: HeroStuff, heroId: Int64): MaterialChoice[] {
  return DI.CacheMgr.getTlCmdHero()
    .filter(({ monsterUniqueId }) => monsterUniqueId !== heroId)
    .filter(isWanted(need))
    .map(asChoice);
}

/** All who can be spent for a hero without asking: neither locked nor bound, and at home. */
function spareHeroes(raised: Raised): CmdMonsterVO[] {
  const busy = heroesInTeams(DI.CacheMgr.getCmdBattleInfos(), raised.playerId);
  return DI.ModelMgr.ModelHero.getAllHeroNoFetter(false, true).filter(
    ({ monsterUniqueId, isLock }) =>
      monsterUniqueId !== raised.monsterUniqueId && !isLock && !busy.has(monsterUniqueId),
  );
}

export function isWanted(need: Need): (hero: CmdMonsterVO) => boolean {
  return hero => fits(need, hero, DI.ModelMgr.ModelHero.getCampById(hero.monsterRefId));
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
