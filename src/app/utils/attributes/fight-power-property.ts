import { AttributeType } from '#app/enum/fight';
import type { CmdEquipmentVO, CmdMonsterSkillVO, CmdRuneVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { EquipmentAttributes } from '#app/ref/rows/equip';
import type { TableName } from '#app/ref/table-names';

/** Attributes that count for a hero's power. */
export const fightValueAttributes = [
  AttributeType.atk,
  AttributeType.def,
  AttributeType.speed,
  AttributeType.maxHp,
  AttributeType.control,
  AttributeType.critDamage,
  AttributeType.critRate,
  AttributeType.dodgeRate,
  AttributeType.hitRate,
  AttributeType.damageAdd,
  AttributeType.damageDel,
  AttributeType.resistControl,
  AttributeType.resistCrit,
  AttributeType.treatment,
  AttributeType.beTreated,
  AttributeType.pAtkdamage,
  AttributeType.mAtkdamage,
  AttributeType.pImmunity,
  AttributeType.mImmunity,
] as const;

/** Attributes by their column in `equipmentRef`, in the order in which screens list them. */
export const equipmentAttributes: Readonly<Record<keyof EquipmentAttributes, AttributeType>> = {
  hp: AttributeType.maxHp,
  atk: AttributeType.atk,
  crit: AttributeType.critRate,
  pAtkdamage: AttributeType.pAtkdamage,
  def: AttributeType.def,
  mAtkdamage: AttributeType.mAtkdamage,
  pImmunity: AttributeType.pImmunity,
  hit: AttributeType.hitRate,
  critDamage: AttributeType.critDamage,
  mImmunity: AttributeType.mImmunity,
  control: AttributeType.control,
  resistControl: AttributeType.resistControl,
  treatment: AttributeType.treatment,
  beTreated: AttributeType.beTreated,
  speed: AttributeType.speed,
};

/** Sum of the effects on an attribute. */
interface Sum {
  addValue: number;
  incValue: number;
}

type Sums = ReadonlyMap<AttributeType, Sum>;

const nothing: Sum = { addValue: 0, incValue: 0 };

const growthPerLevel = 0.04;
const growthPerStar = 0.25;
const growthPerRank = 0.1;

/** Finds a table's row by the value of a column. Default: `refId`. */
export type FindRow = <Name extends TableName>(
  table: Name,
  value: number,
  column?: string,
) => RefRow<Name> | undefined;

/**
 * Calculates a hero's attributes and power from the tables. The stand-in server uses it, too, so both get the same
 * results; each passes its own `findRow`.
 *
 * ```ts
 * const property = new FightPowerProperty(monsterRefId, star, level, caste, findRow);
 * property.setSkillProperty(hero.skill);
 * property.getFightValue();
 * ```
 */
export class FightPowerProperty {
  static readonly __cname = 'FightPowerProperty';

  /** Attributes beside the hero's own, by source. */
  private readonly otherEffects: Record<string, readonly AttributeEffect[]> = {};
  /** Cached sums of the hero's own attributes and of all others. */
  private sums: { own: Sums; gained: Sums } | undefined;

  constructor(
    readonly monsterRefId: number,
    public star: number,
    public level: number,
    public caste: number,
    private readonly findRow: FindRow,
  ) {}

  setSkillProperty(skills: readonly CmdMonsterSkillVO[]): void {
    const learnt = skills.filter(({ level }) => level > 0);
    const rows = learnt.map(({ skillRefId, level }) => skillRow(this.findRow, skillRefId, level));
    this.setGained(
      'skills',
      rows.flatMap(row => row?.propertyEffect ?? []),
    );
  }

  setRuneProperty(runes: readonly CmdRuneVO[]): void {
    const ids = runes.flatMap(({ propertyRefId }) => propertyRefId);
    this.setGained(
      'runes',
      ids.flatMap(id => this.findRow('runePropertyRef', id)?.effect ?? []),
    );
  }

  setEquipProperty(pieces: readonly CmdEquipmentVO[]): void {
    const effects = pieces.flatMap(({ equipmentRefId }) => {
      const row = this.findRow('equipmentRef', equipmentRefId);
      return row ? [...equipmentEffects(row), ...(row.placeEffect ?? [])] : [];
    });
    this.setGained('equipment', effects);
  }

  /** Adds the set bonuses of the worn pieces, beyond their own attributes. */
  setSuitProperty(pieces: readonly CmdEquipmentVO[]): void {
    const suits = pieces.map(({ equipmentRefId }) => this.findRow('equipmentRef', equipmentRefId)?.suitRefId);
    const effects = [...new Set(suits)].flatMap(suit =>
      suitEffects(
        suit ? this.findRow('equipmentSuitRef', suit) : undefined,
        suits.filter(other => other === suit).length,
      ),
    );
    this.setGained('suits', effects);
  }

  /** Adds the attributes that features give: see `HeroBonus`. */
  setBonuses(bonuses: readonly AttributeEffect[]): void {
    this.setGained('bonuses', bonuses);
  }

  /** Returns an attribute's value as the hero's panel shows it; -1 if there is no such hero. */
  getPanelValue(type: AttributeType): number {
    const hero = this.findRow('monsterRef', this.monsterRefId);
    if (!hero) return -1;
    const isPercentage = this.findRow('attributeRef', type)?.special === 1;
    this.sums ??= { own: sumsOf(hero.baseEffect), gained: sumsOf(Object.values(this.otherEffects).flat()) };
    const own = this.sums.own.get(type) ?? nothing;
    const gained = this.sums.gained.get(type) ?? nothing;
    const value = own.incValue * (isPercentage ? 1 : this.growth) + gained.incValue;
    return value * (1 + gained.addValue / 10_000);
  }

  getFightValue(): number {
    const powers = fightValueAttributes.map(type => {
      const { fightPowerValue = 0, fightPowerAdd = 1 } = this.findRow('attributeRef', type) ?? {};
      return (Math.max(this.getPanelValue(type), 0) - fightPowerValue) * fightPowerAdd;
    });
    return Math.round(powers.reduce((sum, power) => sum + power, 0));
  }

  private setGained(source: string, effects: readonly AttributeEffect[]): void {
    this.otherEffects[source] = effects;
    this.sums = undefined;
  }

  private get growth(): number {
    const { level, star, caste } = this;
    return (1 + (level - 1) * growthPerLevel) * (1 + star * growthPerStar) * (1 + caste * growthPerRank);
  }
}

/** Returns the attributes of a piece of equipment. */
export function equipmentEffects(row: EquipmentAttributes): AttributeEffect[] {
  return Object.entries(equipmentAttributes)
    .map(([column, type]) => ({ type, incValue: row[column as keyof EquipmentAttributes] }))
    .filter(({ incValue }) => incValue);
}

/** Returns the set bonuses for this number of pieces. Each piece from the second on adds one. */
export function suitEffects(suit: RefRow<'equipmentSuitRef'> | undefined, count: number): AttributeEffect[] {
  const steps = suit ? [suit.effect2, suit.effect3, suit.effect4] : [];
  return steps.slice(0, Math.max(count - 1, 0)).flatMap(effects => effects ?? []);
}

/** Returns the row of a skill at a level. Rows of one skill have consecutive ids. */
export function skillRow(
  findRow: FindRow,
  skillRefId: number,
  level: number,
): RefRow<'skillRef'> | undefined {
  return findRow('skillRef', skillRefId + level - 1, 'id');
}

function sumsOf(effects: readonly AttributeEffect[]): Sums {
  const sums = new Map<AttributeType, Sum>();
  for (const { type, addValue = 0, incValue = 0 } of effects) {
    const sum = sums.get(type) ?? nothing;
    sums.set(type, { addValue: sum.addValue + addValue, incValue: sum.incValue + incValue });
  }
  return sums;
}
