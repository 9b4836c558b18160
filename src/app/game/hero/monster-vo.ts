import { DI } from '#app/controller/di';
import type { AttributeType } from '#app/enum/fight';
import type { EquipData } from '#app/game/equip/equip-data';
import type {
  CmdEquipmentVO,
  CmdMonsterPanelConfigInfo,
  CmdMonsterSkillVO,
  CmdMonsterVO,
} from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { bonusesOf } from '#app/utils/attributes/fight-power-bonuses';
import { FightPowerProperty, skillRow } from '#app/utils/attributes/fight-power-property';
import { bonusSources, FightPowerUtils, findRow } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Func } from '#framework/func';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';

/** An attribute for display. */
export interface MonsterBasicAttrVO {
  attrType: AttributeType;
  /** An integer, or a text such as "12.34%". */
  value: number | string;
  icon: string;
  name: string;
}

/**
 * A hero with everything that determines his attributes. The player needn't own him. Use it to calculate values for
 * another state without asking the server:
 *
 * ```ts
 * MonsterVO.of(hero, { star: hero.star + 1 }).getFightValue();
 * new MonsterVO(monsterRefId, 1, 6).getFightValue();
 * ```
 */
export class MonsterVO {
  static readonly __cname = 'MonsterVO';

  readonly fightPowerProperty: FightPowerProperty;
  /** Attributes from the server, in its order. */
  readonly prosDic: ReadonlyMap<AttributeType, MonsterBasicAttrVO>;

  private equipment: EquipData | undefined;

  /** Creates a hero from a record, optionally with another star or rank. */
  static of(hero: CmdMonsterVO, change: Partial<Pick<CmdMonsterVO, 'star' | 'caste'>> = {}): MonsterVO {
    const { monsterRefId, level, star, skill, caste } = { ...hero, ...change };
    return new MonsterVO(monsterRefId, level, star, Func.deepClone(skill), hero, caste);
  }

  /** @param serverVO - the record, if the hero belongs to a player */
  constructor(
    readonly monsterRefId: number,
    level = 1,
    star = 1,
    readonly serverSkills: CmdMonsterSkillVO[] = [],
    readonly serverVO?: CmdMonsterVO,
    caste = 0,
  ) {
    this.fightPowerProperty = new FightPowerProperty(monsterRefId, star, level, caste, findRow);
    this.fightPowerProperty.setSkillProperty(serverSkills);
    this.fightPowerProperty.setRuneProperty(serverVO?.rune ?? []);
    this.fightPowerProperty.setEquipProperty(this.getCmdEquipList());
    this.fightPowerProperty.setSuitProperty(this.getCmdEquipList());
    if (serverVO) this.fightPowerProperty.setBonuses(bonusesOf(serverVO, bonusSources));
    const infos = serverVO?.configInfo?.configInfos ?? [];
    this.prosDic = new Map(infos.map(info => [info.refId, panelAttribute(info)]));
  }

  /** The hero's equipment. Changes also affect his record, so use a copy of the record to try something. */
  get equipData(): EquipData {
    this.equipment ??= DI.ModelMgr.ModelEquip.equipDataOf(this);
    return this.equipment;
  }

  // ---- State

  get level(): number {
    return this.fightPowerProperty.level;
  }
  set level(level: number) {
    this.fightPowerProperty.level = level;
  }

  get star(): number {
    return this.fightPowerProperty.star;
  }
  set star(star: number) {
    this.fightPowerProperty.star = star;
  }

  get caste(): number {
    return this.fightPowerProperty.caste;
  }
  set caste(caste: number) {
    this.fightPowerProperty.caste = caste;
  }

  /** 0 for heroes without a record. */
  get monsterUniqueId(): Int64 {
    return this.serverVO?.monsterUniqueId ?? 0;
  }

  /** Class of the hero: a `type` of `monsterJobRef`. */
  get job(): number | undefined {
    return findRow('monsterRef', this.monsterRefId)?.type;
  }

  get casteCfg(): RefRow<'monsterRankRef'> | undefined {
    const { monsterRefId, caste } = this;
    return DI.Ref.RefMgrmonsterRankRef.getRef(['monsterRefId', 'rankRefId'], monsterRefId, caste);
  }

  getCmdEquipList(): readonly CmdEquipmentVO[] {
    return this.serverVO?.equipments ?? [];
  }

  /** Returns the level of a skill; 0 if the hero doesn't have it. */
  getLvBySkillId(skillRefId: number): number {
    return this.serverSkills.find(skill => skill.skillRefId === skillRefId)?.level ?? 0;
  }

  changeSkillLv(skillRefId: number, level: number): void {
    const skill = this.serverSkills.find(each => each.skillRefId === skillRefId);
    if (skill) skill.level = level;
    else this.serverSkills.push({ skillRefId, level });
    this.fightPowerProperty.setSkillProperty(this.serverSkills);
  }

  // ---- Calculated values

  /** Calculates the power in the same way as the server. */
  getFightValue(): number {
    return this.fightPowerProperty.getFightValue();
  }

  get fightValue(): number {
    return this.getFightValue();
  }

  /** Calculates an attribute. */
  getBaseProByType(type: AttributeType): number {
    return FightPowerUtils.getPanelValue(type, this.fightPowerProperty);
  }

  /** Returns the power from the server; 0 for heroes without a record. */
  getPower(): Int64 {
    return this.serverVO?.configInfo?.monsterPower ?? 0;
  }

  /** Returns an attribute from the server. */
  getProOfType(type: AttributeType): MonsterBasicAttrVO | undefined {
    return this.prosDic.get(type);
  }

  /**
   * Returns the power of all skills, including those of runes. Of several runes with the same skill, only the best
   * counts.
   */
  getSkillPower(): number {
    const ofRunes = new Map<number, number>();
    for (const { skillRefId, level } of this.serverVO?.rune.flatMap(({ skill }) => skill) ?? []) {
      ofRunes.set(skillRefId, Math.max(level, ofRunes.get(skillRefId) ?? 0));
    }
    const skills = [...this.serverSkills.map(skill => [skill.skillRefId, skill.level] as const), ...ofRunes];
    return skills
      .filter(([, level]) => level > 0)
      .reduce((sum, [id, level]) => sum + (skillRow(findRow, id, level)?.combat ?? 0), 0);
  }
}

/** Formats an attribute for display. */
export function panelAttribute({ refId, value }: CmdMonsterPanelConfigInfo): MonsterBasicAttrVO {
  return {
    attrType: refId,
    value: GameConsts.isPercent(undefined, refId)
      ? `${StringUtil.numbebrToFloatStr(value / 100, 2, true)}%`
      : Math.round(value),
    icon: GameConsts.getAttrIcon(refId),
    name: GameConsts.getAttrName(refId),
  };
}
