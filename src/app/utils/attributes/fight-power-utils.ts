import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import type { RefMgrBase, RefValue } from '#app/ref/ref-mgr-base';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';
import type { BonusSources } from './fight-power-bonuses';
import { FightPowerProperty, type FindRow } from './fight-power-property';

/** The client's way to the tables. */
export const findRow: FindRow = (table, value, column = 'refId') =>
  tableOf(table).getRef(column, value) as never;

/** The client's way to all that bonuses are counted from. */
export const bonusSources: BonusSources = {
  rows(table, where) {
    return tableOf(table).getTlRef(Object.keys(where), ...(Object.values(where) as RefValue[])) as never[];
  },
  findSetting: (table, key) => DI.Ref.findSetting(table, key),
  record: (name, id) => DI.CacheMgr.get(name, id),
  records: name => DI.CacheMgr.getValues(name),
};

/** Answers what attributes a hero has in some state, and what attributes are worth. */
export class FightPowerUtils {
  static readonly __cname = 'FightPowerUtils';

  /** What the panel of a hero shows of an attribute. */
  static getPanelValue(type: AttributeType, hero: FightPowerProperty): number {
    return type === AttributeType.levelLimit ? levelLimitOf(hero) : hero.getPanelValue(type);
  }

  /** So much of an attribute adds nothing to the power. */
  static getAttrTypePowerAdd(type: AttributeType): number {
    return findRow('attributeRef', type)?.fightPowerValue ?? 0;
  }

  /** What each unit above that adds. */
  static getAttrTypePowerRate(type: AttributeType): number {
    return findRow('attributeRef', type)?.fightPowerAdd ?? 1;
  }

  /** What an attribute that a piece of gear gives adds to the power. */
  static getScoreValue({ type, incValue = 0, addValue = 0 }: AttributeEffect): number {
    return (incValue + addValue) * FightPowerUtils.getAttrTypePowerRate(type);
  }

  // What a hero without gear and skills has; -1 when there is no such hero.
  static readonly getMonsterAttack = bareAttribute(AttributeType.atk);
  static readonly getMonsterHp = bareAttribute(AttributeType.maxHp);
  static readonly getMonsterDef = bareAttribute(AttributeType.def);
  static readonly getMonsterSpeed = bareAttribute(AttributeType.speed);
}

function bareAttribute(type: AttributeType) {
  return (monsterRefId: number, level: number, star: number, caste: number): number =>
    new FightPowerProperty(monsterRefId, star, level, caste, findRow).getPanelValue(type);
}

/** The level at which a hero needs another rank or, with the highest rank of his star, another star. */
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
