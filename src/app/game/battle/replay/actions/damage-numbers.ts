import { HpChange } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import { HurtType } from '../../battle-enum';
import type { Battlefield } from '../battlefield';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { NumberKind } from '../units/floating-signs';

/** Of these marks the picture says it all. */
const wordless: readonly CmdDamageEffect[] = [CmdDamageEffect.MISS, CmdDamageEffect.SHIELD_NUM];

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

  const { signs } = unit;
  const plain = hpRecover === HpChange.hurt ? NumberKind.hurt : NumberKind.healed;
  const has = (effect: CmdDamageEffect): boolean =>
    damageEffectInfo.some(({ damageEffct }) => damageEffct === effect);
  const isCritical = has(CmdDamageEffect.CRIT);
  const isShielded = has(CmdDamageEffect.SHIELD_VALUE);
  for (const { damageEffct, value } of damageEffectInfo) {
    const mark = HurtType[damageEffct as CmdDamageEffect];
    const told = value > 1 ? value : amount;
    if (damageEffct === CmdDamageEffect.SHIELD_VALUE) {
      signs.showAbsorbed(told, mark!, isCritical);
      continue;
    }
    if (damageEffct === CmdDamageEffect.CRIT) signs.showNum(amount, NumberKind.critical);
    else if (!wordless.includes(damageEffct)) signs.showNum(told, plain);
    if (mark) signs.showIconByUrl(mark, isShielded);
  }
  if (!isCritical && hpRecover) signs.showNum(amount, plain);
}
