import { AttributeType } from '#app/enum/fight';
import type { Random } from '#sandbox/core/random';
import type { Actor, Fighter } from './fighter';

const fullRate = 10_000;
/** Random variation of damage, in ten-thousandths up or down. */
const maxVariation = 500;

interface AttackRoll {
  misses?: true;
  isCritical?: boolean;
  damage: number;
}

/**
 * Rolls hit, critical hit and damage of an attack.
 *
 * @param ratio share of the attack value, in ten-thousandths
 * @param bonus additional damage in this round, in ten-thousandths
 */
export function rollAttack(
  actor: Actor,
  target: Fighter,
  ratio: number,
  bonus: number,
  random: Random,
): AttackRoll {
  const {
    atk,
    def,
    hitRate,
    dodgeRate,
    critRate,
    resistCrit,
    critDamage,
    damageAdd,
    damageDel,
    pAtkdamage,
    mAtkdamage,
    pImmunity,
    mImmunity,
  } = AttributeType;
  const happens = (chance: number): boolean => random.below(fullRate) < chance;
  if (!happens(actor.attribute(hitRate) - target.attribute(dodgeRate))) return { misses: true, damage: 0 };

  const attack = actor.attribute(atk);
  const ofKind = actor.usesMagic
    ? actor.attribute(mAtkdamage) - target.attribute(mImmunity)
    : actor.attribute(pAtkdamage) - target.attribute(pImmunity);
  const gain = bonus + actor.attribute(damageAdd) - target.attribute(damageDel) + ofKind;
  const isCritical = happens(actor.attribute(critRate) - target.attribute(resistCrit));
  const factors = [
    ratio,
    Math.max(fullRate + gain, fullRate / 10),
    isCritical ? actor.attribute(critDamage) : fullRate,
    fullRate - maxVariation + random.below(2 * maxVariation),
  ];
  const plain = (attack * attack) / (attack + target.attribute(def));
  const damage = factors.reduce((product, factor) => (product * factor) / fullRate, plain);
  return { isCritical, damage: Math.max(Math.round(damage), 1) };
}
