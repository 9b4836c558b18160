import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import type { RefMgrBase, RefValue } from '#app/ref/ref-mgr-base';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';
import type { BonusSources } from './fight-power-bonuses';
import { FightPowerProperty, type FindRow } from './fight-power-property';

/** Finds a row in the client's tables. */
export const findRow: FindRow = (table, value, column = 'refId') =>
  tableOf(table).getRef(column, value) as never;

/** The client's data for bonuses. */
export const bonusSources: BonusSources = {
  rows(table, where) {
    return tableOf(table).getTlRef(Object.keys(where), ...(Object.values(where) as RefValue[])) as never[];
  },
  findSetting: (table, key) => DI.Ref.findSetting(table, key),
  record: (name, id) => DI.CacheMgr.get(name, id),
  records: name => DI.CacheMgr.getValues(name),
};

/** Attributes of heroes, and how much attributes count for power. */
export class FightPowerUtils {
  static readonly __cname = 'FightPowerUtils';

  /** Returns an attribute's value as the hero's panel shows it. */
  static getPanelValue(type: AttributeType, hero: FightPowerProperty): number {
    return type === AttributeType.levelLimit ? levelLimitOf(hero) : hero.getPanelValue(type);
  }

  /** Returns the amount of an attribute that doesn't count for power. */
  static getAttrTypePowerAdd(type: AttributeType): number {
    return findRow('attributeRef', type)?.fightPowerValue ?? 0;
  }

  /** Returns the power for each unit above that amount. */
  static getAttrTypePowerRate(type: AttributeType): number {
    return findRow('attributeRef', type)?.fightPowerAdd ?? 1;
  }

  /** Returns the power that an attribute of a piece of gear adds. */
  static getScoreValue({ type, incValue = 0, addValue = 0 }: AttributeEffect): number {
    return (incValue + addValue) * FightPowerUtils.getAttrTypePowerRate(type);
  }

  // Attributes of a hero without gear and skills; -1 if there is no such hero.
  static readonly getMonsterAttack = bareAttribute(AttributeType.atk);
  static readonly getMonsterHp = bareAttribute(AttributeType.maxHp);
  static readonly getMonsterDef = bareAttribute(AttributeType.def);
  static readonly getMonsterSpeed = bareAttribute(AttributeType.speed);
}

function bareAttribute(type: AttributeType) {
  return (monsterRefId: number, level: number, star: number, caste: number): number =>
    new FightPowerProperty(monsterRefId, star, level, caste, findRow).getPanelValue(type);
}

/** Returns the hero's maximum level at his current rank and stars. */
export function levelLimitOf(hero: Pick<FightPowerProperty, 'monsterRefId' | 'star' | 'caste'>): number {
  const star = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', hero.star);
  const { monsterRefId, caste } = hero;
  const rank = DI.Ref.RefMgrmonsterRankRef.getRef(['monsterRefId', 'rankRefId'], monsterRefId, caste);
  const ofStar = star?.levelMax ?? 0;
  return caste === star?.rankMax ? ofStar : (rank?.maxLevel ?? ofStar);
}

function tableOf(name: TableName): RefMgrBase {
  return DI.Ref[`RefMgr${name}`] as unknown as RefMgrBase;
}
