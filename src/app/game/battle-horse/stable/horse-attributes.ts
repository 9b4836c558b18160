import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { FindRow } from '#app/utils/attributes/fight-power-property';

// Calculates the attributes of horses, for the client and the stand-in server.

/** Fields of a horse that its attributes depend on. */
export type HorseState = Pick<
  CmdBattleHorseVO,
  'refId' | 'level' | 'cultivation' | 'tlBattleHorseAttachedSkill'
>;

/** Components of one attribute. */
export interface HorseTerms {
  type: number;
  base: number;
  perLevel: number;
  perCultivation: number;
  /** Bonus of all skills: a share of the other components, and a fixed amount. */
  share: number;
  amount: number;
}

/** A horse as the player gets it. */
export function newHorse(findRow: FindRow, refId: number): HorseState {
  const cultivation = qualityRow(findRow, refId)?.cultivateVal ?? 0;
  return { refId, level: 1, cultivation, tlBattleHorseAttachedSkill: [] };
}

/** Cultivation after an exchange with another horse. Only the part above the initial cultivation is exchanged. */
export function inheritedCultivation(findRow: FindRow, horse: HorseState, other: HorseState): number {
  const bornWith = ({ refId }: HorseState) => newHorse(findRow, refId).cultivation;
  return bornWith(horse) + other.cultivation - bornWith(other);
}

export function termsOf(findRow: FindRow, horse: HorseState): HorseTerms[] {
  const quality = qualityRow(findRow, horse.refId);
  if (!quality) return [];
  const ofSkills = [
    ...effectsOf(findRow, ownSkill(findRow, horse)),
    ...horse.tlBattleHorseAttachedSkill.flatMap(({ refId }) => effectsOf(findRow, skillOf(findRow, refId))),
  ];
  const grown = (effects: readonly AttributeEffect[], type: number) => {
    const { incValue = 0, addValue = 0 } = effects.find(effect => effect.type === type) ?? {};
    return incValue * (1 + addValue / 10_000);
  };
  return quality.baseProp
    .filter(({ incValue = 0 }) => incValue > 0)
    .map(effect => {
      const { type } = effect;
      const alike = ofSkills.filter(each => each.type === type);
      return {
        type,
        base: grown([effect], type),
        perLevel: grown(quality.levelUpProp, type),
        perCultivation: grown(quality.cultivateUpProp, type),
        share: alike.reduce((sum, { addValue = 0 }) => sum + addValue, 0) / 10_000,
        amount: alike.reduce((sum, { incValue = 0 }) => sum + incValue, 0),
      };
    });
}

/** Attributes that a horse gives its rider, for lists. */
export function attributesOf(findRow: FindRow, horse: HorseState): { type: number; value: number }[] {
  const { level, cultivation } = horse;
  return termsOf(findRow, horse).map(({ type, base, perLevel, perCultivation, share, amount }) => ({
    type,
    value: Math.round((base + (perLevel + perCultivation * cultivation) * level) * (1 + share)) + amount,
  }));
}

/**
 * Attributes from skills that the horse itself doesn't have, such as a critical rate. Includes the exclusive skill once
 * it is unlocked.
 */
export function skillEffects(findRow: FindRow, horse: HorseState): AttributeEffect[] {
  const ofHorse = termsOf(findRow, horse).map(({ type }) => type);
  const skills = horse.tlBattleHorseAttachedSkill.map(({ refId }) => skillOf(findRow, refId));
  if (!missingForOwnSkill(findRow, horse)) skills.push(ownSkill(findRow, horse));
  return skills.flatMap(skill => effectsOf(findRow, skill)).filter(({ type }) => !ofHorse.includes(type));
}

/** Number and minimum quality of learnt skills that unlock the exclusive skill. `undefined` if it is unlocked. */
export function missingForOwnSkill(
  findRow: FindRow,
  horse: HorseState,
): { quality: number; count: number } | undefined {
  const condition = qualityRow(findRow, horse.refId)?.unlockExclusiveSkillCondition ?? {};
  const [first] = Object.entries(condition);
  if (!first) return undefined;
  const [quality, count] = first.map(Number);
  const learnt = horse.tlBattleHorseAttachedSkill.filter(
    ({ refId }) => (findRow('battleHorseAttachedSkillRef', refId)?.quality ?? 0) >= quality,
  );
  return learnt.length < count ? { quality, count } : undefined;
}

/** Power that attributes add to the rider. Rounded after each attribute, like on the server. */
export function powerOf(findRow: FindRow, attributes: readonly { type: number; value: number }[]): number {
  return attributes.reduce((sum, { type, value }) => {
    const row = findRow('attributeRef', type);
    return Math.round(sum + (value - (row?.fightPowerValue ?? 0)) * (row?.fightPowerAdd || 1));
  }, 0);
}

function qualityRow(findRow: FindRow, refId: number) {
  const quality = findRow('battleHorseRef', refId)?.quality ?? 0;
  return findRow('battleHorseQualityRef', quality, 'quality');
}

const ownSkill = (findRow: FindRow, { refId }: HorseState) => findRow('battleHorseRef', refId)?.skill;

const skillOf = (findRow: FindRow, attachedId: number) =>
  findRow('battleHorseAttachedSkillRef', attachedId)?.skill;

function effectsOf(findRow: FindRow, skill: number | undefined): readonly AttributeEffect[] {
  return (skill && findRow('skillRef', skill, 'id')?.propertyEffect) || [];
}
