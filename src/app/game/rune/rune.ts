import { DI } from '#app/controller/di';
import type { CmdRuneVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FightPowerUtils } from '#app/utils/attributes/fight-power-utils';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';

/** Snapshot of a rune's record. After a change, `getRuneVo` returns a new object. */
export class Rune {
  static readonly __cname = 'Rune';

  /** Indices match those of the record. Unknown ids are `undefined`. */
  readonly skillRefs: readonly (RefRow<'skillRef'> | undefined)[];
  readonly propRefs: readonly (RefRow<'runePropertyRef'> | undefined)[];
  /** Score for comparing runes of one order. */
  readonly score: number;

  constructor(readonly data: CmdRuneVO) {
    this.skillRefs = data.skill.map(({ skillRefId }) => runeSkill(skillRefId));
    this.propRefs = data.propertyRefId.map(runeAttribute);
    const ofSkills = data.skill.map(
      ({ skillRefId }) => DI.Ref.RefMgrruneSkillRef.getRef('skillId', skillRefId)?.score ?? 0,
    );
    const ofAttributes = this.propRefs.map(row => (row ? FightPowerUtils.getScoreValue(row.effect[0]) : 0));
    this.score = Math.round([...ofSkills, ...ofAttributes].reduce((sum, score) => sum + score, 0));
  }

  get vo(): CmdRuneVO {
    return this.data;
  }

  get runeUniqueId(): Int64 {
    return this.data.runeUniqueId;
  }

  get runeRefId(): number {
    return this.data.runeRefId;
  }

  get itemRefId(): number {
    return this.data.runeRefId;
  }

  get runeRef(): RefRow<'runeRef'> | undefined {
    return DI.Ref.RefMgrruneRef.getRef('refId', this.data.runeRefId);
  }

  get order(): number {
    return this.runeRef?.order ?? 0;
  }

  get new(): boolean {
    return this.data.new;
  }

  /** The hero who wears the rune; 0 if there is none. */
  get monsterUniqueId(): Int64 {
    return this.data.monsterUniqueId?.value ?? 0;
  }

  get hadPutOn(): boolean {
    return !!this.monsterUniqueId;
  }

  /** Name with the step of refining: "贪狼天命+3". */
  get runeName(): string {
    const suffix = this.refiningStep;
    return FW.G_W(this.runeRef?.name ?? '') + (suffix && `+${suffix}`);
  }

  get runeNameColor(): string | undefined {
    return Utils.getItemColor(this.order);
  }

  /** Whether the rune is between two steps of refining. It can't be recast or split then. */
  get isBeingRefined(): boolean {
    return !!this.refiningStep;
  }

  private get refiningStep(): string {
    const { levelUpTimes } = this.data;
    if (!levelUpTimes) return '';
    return DI.Ref.RefMgrruneLevelUpRef.getRef('number', levelUpTimes)?.nameSuffix ?? '';
  }
}

export function runeSkill(skillRefId: number): RefRow<'skillRef'> | undefined {
  const known = DI.Ref.RefMgrruneSkillRef.getRef('skillId', skillRefId);
  return known && DI.Ref.RefMgrskillRef.getRef('id', known.skillId);
}

export function runeAttribute(refId: number): RefRow<'runePropertyRef'> | undefined {
  return DI.Ref.RefMgrrunePropertyRef.getRef('refId', refId);
}
