import { HpChange } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdDamageEffectInfo, CmdMonsterBattleInfo } from '#app/generated/messages';
import { HurtType } from '../../battle-enum';
import type { Battlefield } from '../battlefield';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { type Mark, NumberKind } from '../units/floating-signs';
import { isGiant } from '../units/formation';

/** A blow that takes so much of a whole life is a heavy one. So are all that a giant feels. */
const heavyShare = 0.25;

/**
 * Shows what a state has done to a fighter: he flinches, and signs and numbers float above his place.
 *
 * @param amount - how much life it is about, where that is not all of the state's
 */
export function showDamageEff(
  field: Battlefield,
  unit: BattleHeroECSEntity,
  state: CmdMonsterBattleInfo,
  amount = state.value,
): void {
  const { hpRecover, damageEffectInfo } = state;
  if (hpRecover === HpChange.hurt) unit.showHurt();
  if (hpRecover === HpChange.healed && amount) field.effects.playSound('sound_fight_heal');

  const isCritical = damageEffectInfo.some(({ damageEffct }) => damageEffct === CmdDamageEffect.CRIT);
  const hurt = isCritical ? NumberKind.critical : NumberKind.hurt;
  const kind = hpRecover === HpChange.hurt ? hurt : NumberKind.healed;
  // What has a number comes last: there is room for it.
  const marks = damageEffectInfo.map(info => marksOf(info, amount)).sort((a, b) => a.length - b.length);
  const isHeavy = amount >= heavyShare * state.maxHp || isGiant(unit.place.size);
  unit.signs.showNum(hpRecover ? amount : 0, kind, marks.flat(), isHeavy && hpRecover === HpChange.hurt);
}

/** How something is marked that has changed a blow. What a shield has taken is told, too. */
function marksOf({ damageEffct, value }: CmdDamageEffectInfo, amount: number): Mark[] {
  const mark = HurtType[damageEffct as CmdDamageEffect];
  if (!mark) return [];
  const absorbed = damageEffct === CmdDamageEffect.SHIELD_VALUE && (value > 1 ? value : amount);
  return absorbed ? [mark, absorbed] : [mark];
}
