import { HpChange } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdDamageEffectInfo, CmdMonsterBattleInfo } from '#app/generated/messages';
import { HurtType } from '../../battle-enum';
import type { Battlefield } from '../battlefield';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { type Mark, NumberKind } from '../units/floating-signs';
import { isGiant } from '../units/formation';

/** Share of the maximum HP from which a hit counts as heavy. All hits on giants do. */
const heavyShare = 0.25;

/**
 * Shows the damage or healing of a state: hit animation, sound and floating numbers.
 *
 * @param amount - for skills with several hits: the part of `state.value` that this hit causes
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
  // Marks with a number come last, where there is room for it.
  const marks = damageEffectInfo.map(info => marksOf(info, amount)).sort((a, b) => a.length - b.length);
  const isHeavy = amount >= heavyShare * state.maxHp || isGiant(unit.place.size);
  unit.signs.showNum(hpRecover ? amount : 0, kind, marks.flat(), isHeavy && hpRecover === HpChange.hurt);
}

/** Marks for a special outcome of a hit, such as "critical" or "absorbed" with the absorbed amount. */
function marksOf({ damageEffct, value }: CmdDamageEffectInfo, amount: number): Mark[] {
  const mark = HurtType[damageEffct as CmdDamageEffect];
  if (!mark) return [];
  const absorbed = damageEffct === CmdDamageEffect.SHIELD_VALUE && (value > 1 ? value : amount);
  return absorbed ? [mark, absorbed] : [mark];
}
