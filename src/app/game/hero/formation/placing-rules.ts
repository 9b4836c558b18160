import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import { isLent, isOwn, powerOf, sortHero } from '../hero-order';
import type { FormationMode, Refusal } from './formation-mode';
import { allSlots, battleSlots, type LineUp, reliefSlot } from './line-up';

const tooManyLent = '上阵好友武将已达上限';

function isSoul({ camp }: CmdMonsterVO): boolean {
  return camp === Camp.hun;
}

/** Returns whether the hero is a soul, and shows a tip if so. Souls have to choose a camp before they can join teams. */
export function refuseSoul(hero: CmdMonsterVO): boolean {
  if (isSoul(hero)) DI.showTipFW('魂武将请先转换阵营，才能上阵');
  return isSoul(hero);
}

/** Returns whether the hero is a soul or bound to another hero, who can't join any team, and shows a tip if so. */
export function refuseIneligible(hero: CmdMonsterVO): boolean {
  if (refuseSoul(hero)) return true;
  const isBound = isOwn(hero) && !DI.ModelMgr.ModelHero.getAllHeroNoFetter().includes(hero);
  if (isBound) DI.showTipFW('武将正作为其他武将的羁绊武将');
  return isBound;
}

/** Returns the player's heroes who can join teams. */
export function eligibleHeroes(): CmdMonsterVO[] {
  return DI.ModelMgr.ModelHero.getAllHeroNoFetter().filter(hero => !isSoul(hero));
}

/** Returns whether teams can have a relief. */
export function isReliefOpen(withTip = false): boolean {
  return DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.HELP_HERO, withTip);
}

/** Returns the first free slot. The relief's is the last one. */
export function nextSlot(lineUp: LineUp): number | undefined {
  const places = isReliefOpen() ? allSlots : battleSlots;
  return places.find(place => !lineUp.heroAt(place));
}

/** Shows the reason as a tip if the action isn't possible. Returns whether it is refused. */
export function showRefusal(refusal: Refusal): boolean {
  if (refusal) DI.showTipFW(refusal);
  return refusal !== undefined;
}

/** Returns why a hero can't join the team. */
export function refusalOf(hero: CmdMonsterVO, lineUp: LineUp, mode: FormationMode): Refusal {
  if (mode.isElsewhere(hero)) return mode.refuseJoining(hero);
  const place = nextSlot(lineUp);
  if (place === undefined) return '阵容已满';
  if (isLent(hero) && lineUp.lentCount >= mode.maxLent) return tooManyLent;
  if (lineUp.hasKindOf(hero)) return '已上阵同类武将';
  return mode.refuseJoining(hero) ?? (place === reliefSlot ? mode.refuseRelief() : undefined);
}

/** Returns why a hero can't replace the relief. */
export function refusalOfRelief(hero: CmdMonsterVO, lineUp: LineUp, mode: FormationMode): Refusal {
  if (isLent(hero) && lineUp.fighters.filter(isLent).length >= mode.maxLent) return tooManyLent;
  return mode.refuseJoining(hero);
}

/** Returns the available heroes, strongest first. */
export function bestHeroes(mode: FormationMode): CmdMonsterVO[] {
  return mode
    .getTlHeros()
    .filter(hero => !isSoul(hero) && mode.canMarch(hero))
    .sort((left, right) => powerOf(right) - powerOf(left));
}

/** Sorts the list of heroes: lent ones, then those of the team, strongest first, then all others. */
export function inListOrder(heroes: readonly CmdMonsterVO[], lineUp: LineUp): CmdMonsterVO[] {
  const marching = new Set(heroes.filter(hero => isOwn(hero) && lineUp.slotOf(hero) >= 0));
  return heroes.toSorted((left, right) => {
    if (!isOwn(left) || !isOwn(right)) return sortHero(left, right);
    const order = Number(marching.has(right)) - Number(marching.has(left));
    return order || (marching.has(left) ? powerOf(right) - powerOf(left) : sortHero(left, right));
  });
}
