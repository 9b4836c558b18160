import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import { isLent, isOwn, powerOf, sortHero } from '../hero-order';
import type { FormationMode, Refusal } from './formation-mode';
import { allPlaces, battlePlaces, type LineUp, reliefPlace } from './line-up';

const tooManyLent = '上阵好友武将已达上限';

function isSoul({ camp }: CmdMonsterVO): boolean {
  return camp === Camp.hun;
}

/** Tells the player that he can't place such a hero, if he is one. */
export function refuseSoul(hero: CmdMonsterVO): boolean {
  if (isSoul(hero)) DI.showTipFW('魂武将请先转换阵营，才能上阵');
  return isSoul(hero);
}

/** Tells the player that a hero can't join any team, if he is a soul or bound to another hero. */
export function refuseUnfit(hero: CmdMonsterVO): boolean {
  if (refuseSoul(hero)) return true;
  const isBound = isOwn(hero) && !DI.ModelMgr.ModelHero.getAllHeroNoFetter().includes(hero);
  if (isBound) DI.showTipFW('武将正作为其他武将的羁绊武将');
  return isBound;
}

/** The player's heroes who can join teams. */
export function fitHeroes(): CmdMonsterVO[] {
  return DI.ModelMgr.ModelHero.getAllHeroNoFetter().filter(hero => !isSoul(hero));
}

/** Whether teams may have a relief. */
export function isReliefOpen(withTip = false): boolean {
  return DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.HELP_HERO, withTip);
}

/** The place that the next hero takes: the relief's when the others are taken. */
export function nextPlace(lineUp: LineUp): number | undefined {
  const places = isReliefOpen() ? allPlaces : battlePlaces;
  return places.find(place => !lineUp.heroAt(place));
}

/** Tells the player why he can't do something, if he can't. */
export function showRefusal(refusal: Refusal): boolean {
  if (refusal) DI.showTipFW(refusal);
  return refusal !== undefined;
}

/** Why a hero can't join the team. */
export function refusalOf(hero: CmdMonsterVO, lineUp: LineUp, mode: FormationMode): Refusal {
  if (mode.isElsewhere(hero)) return mode.refuseJoining(hero);
  const place = nextPlace(lineUp);
  if (place === undefined) return '阵容已满';
  if (isLent(hero) && lineUp.lentCount >= mode.maxLent) return tooManyLent;
  if (lineUp.hasKindOf(hero)) return '已上阵同类武将';
  return mode.refuseJoining(hero) ?? (place === reliefPlace ? mode.refuseRelief() : undefined);
}

/** Why a hero can't relieve the team in place of whoever does so now. */
export function refusalOfRelief(hero: CmdMonsterVO, lineUp: LineUp, mode: FormationMode): Refusal {
  if (isLent(hero) && lineUp.fighters.filter(isLent).length >= mode.maxLent) return tooManyLent;
  return mode.refuseJoining(hero);
}

/** Those who can march, the strongest first. */
export function bestHeroes(mode: FormationMode): CmdMonsterVO[] {
  return mode
    .getTlHeros()
    .filter(hero => !isSoul(hero) && mode.canMarch(hero))
    .sort((left, right) => powerOf(right) - powerOf(left));
}

/** For the list of heroes: whom friends lend, then who stands in the team, the strongest first, then all others. */
export function inListOrder(heroes: readonly CmdMonsterVO[], lineUp: LineUp): CmdMonsterVO[] {
  const marching = new Set(heroes.filter(hero => isOwn(hero) && lineUp.placeOf(hero) >= 0));
  return heroes.toSorted((left, right) => {
    if (!isOwn(left) || !isOwn(right)) return sortHero(left, right);
    const order = Number(marching.has(right)) - Number(marching.has(left));
    return order || (marching.has(left) ? powerOf(right) - powerOf(left) : sortHero(left, right));
  });
}
