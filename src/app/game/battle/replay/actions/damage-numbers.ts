import { CmdDamageEffect } from '../../../../generated/enums';
import type { CmdMonsterBattleInfo } from '../../../../generated/messages';
import { HurtType } from '../../battle-enum';
import type { Battlefield } from '../battlefield';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { NumberKind } from '../units/number-kind';

/** Values of `hpRecover`. */
const healed = 1;
export const hurt = 2;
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
  if (hpRecover === hurt) unit.showHurt();
  if (hpRecover === healed && amount) field.playSound('sound_fight_heal');

  const plain = hpRecover === hurt ? NumberKind.hurt : NumberKind.healed;
  for (const { damageEffct, value } of damageEffectInfo) {
    unit.showIconByUrl(HurtType[damageEffct as CmdDamageEffect] ?? '');
    if (wordless.includes(damageEffct)) continue;
    if (damageEffct === CmdDamageEffect.CRIT) unit.showNum(amount, NumberKind.critical);
    else if (damageEffct === CmdDamageEffect.SHIELD_VALUE)
      unit.showNum(value > 1 ? value : amount, NumberKind.shielded);
    else unit.showNum(value > 1 ? value : amount, plain);
  }
  const isCritical = damageEffectInfo.some(({ damageEffct }) => damageEffct === CmdDamageEffect.CRIT);
  if (!isCritical && hpRecover) unit.showNum(amount, plain, true);
}
