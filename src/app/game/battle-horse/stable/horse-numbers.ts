import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import {
  attributesOf,
  type HorseState,
  type HorseTerms,
  missingForOwnSkill,
  newHorse,
  powerOf,
  termsOf,
} from './horse-attributes';
import { emptySlot, type HorseAttribute, type HorseInfo, type HorseSkillSlot } from './horse-info';

const qualityName: Readonly<Record<number, string>> = { 3: '紫色', 4: '橙色', 5: '红色' };
/** Horses of this quality can be awakened, which unlocks another slot. */
export const awakenableQuality = 6;

/** Calculates attributes, skill slots and power of horses for screens. */
export class HorseNumbers extends ModelBehavior {
  override readonly tables = [
    'battleHorseConfigRef',
    'battleHorseRef',
    'battleHorseQualityRef',
    'battleHorseLevelRef',
    'battleHorseAttachedSkillRef',
    'attributeRef',
    'skillRef',
  ] as const;

  maxLv = 0;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    const levels = DI.Ref.RefMgrbattleHorseLevelRef.getRefAll().map(({ level }) => level);
    this.maxLv = Math.max(this.maxLv, ...levels);
  }

  isMaxlv(level: number): boolean {
    return level === this.maxLv;
  }

  /**
   * Horse data for screens. Without a record, that of a new horse.
   *
   * @param skipOwnSkill - omits slot 0
   */
  getBattleHorseInfo(refId: number, horse?: CmdBattleHorseVO, skipOwnSkill = false): HorseInfo {
    const { quality = 0, skill = 0 } = findRow('battleHorseRef', refId) ?? {};
    const level = horse?.level ?? 1;
    const slots: HorseSkillSlot[] = skipOwnSkill
      ? []
      : [{ cmd: { index: 0, refId: skill }, isunlock: false }];
    slots.push(...learningSlots(level, quality));
    for (const cmd of horse?.tlBattleHorseAttachedSkill ?? []) {
      const slot = slots.find(each => each.cmd.index === cmd.index);
      if (slot) Object.assign(slot, { cmd, isunlock: false });
    }
    const att: HorseAttribute[] = [];
    this.calculateBattleHorseAttr(refId, att, horse);
    return { refId, level, quality, att, tlBattleHorseSkillInfo: slots };
  }

  // ---- Attributes. Battles use the server's values, so differences are logged.

  /** Appends a horse's attributes to a list. */
  calculateBattleHorseAttr(refId: number, list: HorseAttribute[], horse?: CmdBattleHorseVO): void {
    const attributes = attributesOf(findRow, horse ?? newHorse(findRow, refId));
    for (const attribute of attributes) compare(attribute, horse, `id：${refId}战马`);
    list.push(...attributes);
  }

  /**
   * Appends a horse's attributes with the gain from more cultivation. Here cultivation isn't multiplied by the level.
   */
  calculateBattleHorseAttr2(
    refId: number,
    list: (HorseAttribute & { addAttValue: number })[],
    horse: CmdBattleHorseVO,
    extraCultivation: number,
  ): void {
    const { level, cultivation } = horse;
    const valueWith = (grown: number, { base, perLevel, perCultivation, share, amount }: HorseTerms) =>
      Math.floor((base + perLevel * level + perCultivation * grown) * (1 + share)) + amount;
    for (const terms of termsOf(findRow, { ...horse, refId })) {
      const value = valueWith(cultivation, terms);
      const more = valueWith(cultivation + Math.max(extraCultivation, 0), terms);
      compare({ type: terms.type, value }, horse);
      list.push({ type: terms.type, value, addAttValue: more - value });
    }
  }

  /** Value of one attribute, rounded before the bonus of skills. 0 if horses of this quality don't have it. */
  calculateBattleHorseAttr3(refId: number, horse: CmdBattleHorseVO, type: number): number {
    const terms = termsOf(findRow, { ...horse, refId }).find(each => each.type === type);
    if (!terms) return 0;
    const { base, perLevel, perCultivation, share, amount } = terms;
    const grown = Math.round(base + (perLevel + perCultivation * horse.cultivation) * horse.level);
    const value = Math.round(grown * (1 + share)) + amount;
    compare({ type, value }, horse);
    return value;
  }

  /** Attributes and their differences after a change of the horse. */
  attributesAfter(horse: HorseState, change: Partial<HorseState>): (HorseAttribute & { added: number })[] {
    const after = attributesOf(findRow, { ...horse, ...change });
    return attributesOf(findRow, horse).map(({ type, value }, at) => {
      return { type, value, added: after[at].value - value };
    });
  }

  /** Estimated power. The server's exact value is in the horse's record. */
  calculateBattleHorseFighting(refId: number, horse?: CmdBattleHorseVO): number {
    const attributes: HorseAttribute[] = [];
    this.calculateBattleHorseAttr(refId, attributes, horse);
    return powerOf(findRow, attributes);
  }

  /** Cultivation that these horses give another one. */
  calculateCultivateVal(ids: readonly Int64[]): number {
    return ids.reduce<number>((sum, id) => {
      const { refId = 0 } = DI.CacheMgr.getCmdBattleHorseVO(id) ?? {};
      const quality = findRow('battleHorseRef', refId)?.quality ?? 0;
      return sum + (findRow('battleHorseQualityRef', quality, 'quality')?.cultivateVal ?? 0);
    }, 0);
  }

  // ---- Skills

  /**
   * Whether the exclusive skill is unlocked. `lock` is true if it is, in spite of the name; else `str` is the
   * condition.
   */
  analysisBattleMailSkill(horse: CmdBattleHorseVO | undefined): { lock: boolean; str: string } {
    const missing = horse && missingForOwnSkill(findRow, horse);
    if (!missing) return { lock: true, str: '' };
    const { quality, count } = missing;
    const str = `${FW.G_W('拥有')}${count}${FW.G_W('个')}${FW.G_W(qualityName[quality])}${FW.G_W('品质的技能解锁')}`;
    return { lock: false, str };
  }

  /** Ids of all skills that horses can learn. */
  getAllBattleHorseMainSkill(): number[] {
    const skills = DI.Ref.RefMgrbattleHorseAttachedSkillRef.getRefAll().map(({ skill }) => skill);
    return [...new Set(skills)].sort((one, other) => one - other);
  }
}

/** Empty slots for learnt skills. */
function learningSlots(level: number, quality: number): HorseSkillSlot[] {
  const levels = DI.Ref.setting('battleHorseConfigRef', 'unlockBattleHorseSkillLevel');
  const slots = [1, 2, 3, 4, 5].map(index => ({
    cmd: { index, refId: emptySlot },
    isunlock: level < levels[index],
    unlockTip: StringUtil.format(FW.G_W('{0}级解锁'), levels[index]),
  }));
  if (quality < awakenableQuality) return slots;
  const cmd = { index: 6, refId: emptySlot };
  return [...slots, { cmd, isunlock: quality === awakenableQuality, unlockTip: FW.G_W('觉醒解锁') }];
}

function compare({ type, value }: HorseAttribute, horse?: CmdBattleHorseVO, whose = ''): void {
  const told = horse?.configInfo?.configInfos.find(({ refId }) => refId === type);
  if (told && told.value !== value) FW.Log.log(`${whose}${type}属性计算错误,s${told.value}=>c${value}`);
}
