/*
 * Selects and orders the horses in the cache for the bag, for pickers and for the screen on which
 * heroes get their horses. Nothing is stored between calls except the wrappers handed to the bag,
 * so each list reflects the cache at the time of the call. Quality isn't part of a horse's record
 * and is looked up in the tables through its refId. The sort helpers at the end are shared by
 * these lists, and power is read the same way for horses and heroes.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO, CmdMonsterVO } from '#app/generated/messages';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import type { Int64 } from '#framework/proto/int64';
import { BattleHorseSkillFilter, type ShowBattleHoreseInfo } from './horse-info';
import { BattleHorseVO } from './horse-vo';

/** Id of the old horse that can only transfer a skill. Most lists omit it. */
export const skillHorse = 2_505_001;

/** Quality of skills for each filter. */
const skillQualities: Readonly<Partial<Record<BattleHorseSkillFilter, number>>> = {
  [BattleHorseSkillFilter.Red]: 5,
  [BattleHorseSkillFilter.Orange]: 4,
  [BattleHorseSkillFilter.Purple]: 3,
};

/** Lists the player's horses and their riders. */
export class Stable extends ModelBehavior {
  /**
   * Owned by this class and reused for each reload of the bag. Wrappers from an earlier call are
   * emptied by the next one.
   */
  readonly #wrappers: BattleHorseVO[] = [];

  /** All horses: ridden ones first, then by power. */
  getAllBattleHorse(withTeacher = false): CmdBattleHorseVO[] {
    // The filter creates a new array, so the in-place sort leaves the cache's own order alone.
    // Each comparison counts only if those before it give 0: powers of 500 and 300 give -200 and
    // put the 500 first, while equal powers go on to quality, then unlocked before locked, then
    // the higher refId.
    return DI.CacheMgr.getTlCmdBattleHorseVO()
      .filter(({ refId }) => withTeacher || refId !== skillHorse)
      .sort(
        (one, other) =>
          Number(!!other.monsterUniqueId) - Number(!!one.monsterUniqueId) ||
          powerOf(other) - powerOf(one) ||
          byQuality(one, other) ||
          Number(one.lock) - Number(other.lock) ||
          other.refId - one.refId,
      );
  }

  /** All horses for the bag. Always returns the same array with new contents. */
  getAllBattleHorseVO(): BattleHorseVO[] {
    // A wrapper still held from the last call now reads as id 0 and level 0, so callers must take
    // the new ones.
    for (const wrapper of this.#wrappers) wrapper.destory();
    const horses = this.getAllBattleHorse(true).map(horse => new BattleHorseVO(horse));
    this.#wrappers.splice(0, this.#wrappers.length, ...horses);
    return this.#wrappers;
  }

  /** Horses without a rider or a lock, highest quality first. */
  getAllFreeBattleHorse(
    exceptId: Int64 = 0,
    filter: BattleHorseSkillFilter = BattleHorseSkillFilter.All,
    withTeacher = false,
  ): CmdBattleHorseVO[] {
    // Undefined for a filter without an entry, such as All, which switches off the skill check
    // below.
    const quality = skillQualities[filter];
    const hasSkill = ({ tlBattleHorseAttachedSkill: skills }: CmdBattleHorseVO) =>
      skills.some(({ refId }) => findRow('battleHorseAttachedSkillRef', refId)?.quality === quality);
    return DI.CacheMgr.getTlCmdBattleHorseVO()
      .filter(({ monsterUniqueId, lock }) => !monsterUniqueId && !lock)
      .filter(({ uniqueId, refId }) => uniqueId !== exceptId && (withTeacher || refId !== skillHorse))
      .filter(horse => !quality || hasSkill(horse))
      .sort((one, other) => byQuality(one, other) || other.refId - one.refId);
  }

  /** Whether one of the others has a higher quality. */
  compareBattleHorseQuality(horse: CmdBattleHorseVO, others: readonly CmdBattleHorseVO[]): boolean {
    // Equal quality doesn't count, and an empty list gives false.
    return others.some(other => qualityOf(other) > qualityOf(horse));
  }

  getHeroBattleHorse(heroId: Int64): CmdBattleHorseVO | undefined {
    const { battleHorseUniqueId } = DI.CacheMgr.getCmdMonsterVO(heroId) ?? {};
    // An id of 0 means that the hero has no horse.
    return battleHorseUniqueId ? DI.CacheMgr.getCmdBattleHorseVO(battleHorseUniqueId) : undefined;
  }

  // ---- State of the stable

  getShowBattleHoreseInfoByCmdMonsterVO(hero: CmdMonsterVO): ShowBattleHoreseInfo {
    const { ModelHero } = DI.ModelMgr;
    const { monsterUniqueId } = hero;
    // This result, with index -1 and no list of riders, stands for a hero outside the main team.
    const info = { cmdMonsterVO: hero, selectMonsterUniqueId: monsterUniqueId, showFormationIndex: -1 };
    const mainTeam = ModelHero.getTypes().find(type => type?.key === 'Main');
    if (!mainTeam) return info;
    // A place whose hero isn't found yields an empty array, which flatMap drops.
    const team = ModelHero.getBattleInfosByType(mainTeam.refId).flatMap(
      place => ModelHero.getInfoByUid(place.monsterUniqueId) ?? [],
    );
    if (!team.some(member => member.monsterUniqueId === monsterUniqueId)) return info;
    const fromStar = DI.Ref.setting('battleHorseConfigRef', 'unlockMonsterStar');
    const riders = team
      .filter(({ star }) => star >= fromStar)
      .sort((one, other) => powerOf(one) - powerOf(other));
    // The index refers to the sorted riders, weakest first: with powers 300, 500 and 900, the hero
    // with 500 gets 1. A team member with too few stars isn't among them and gets -1, but the list
    // is still returned.
    const showFormationIndex = riders.findIndex(rider => rider.monsterUniqueId === monsterUniqueId);
    return { ...info, showFormationIndex, tlCmdMonsterVOInfo: riders };
  }

  /**
   * Changes the given object in place and leaves its selected hero id as it is. The method below
   * does the reverse, so the two values can differ until both are set.
   */
  updateShowBattleHorseInfoSelectHeroIndex(info: ShowBattleHoreseInfo, index: number): void {
    info.showFormationIndex = index;
  }

  updateShowBattleHorseInfoSelectMonsterUniqueId(info: ShowBattleHoreseInfo, heroId: Int64): void {
    info.selectMonsterUniqueId = heroId;
  }
}

const powerOf = ({ configInfo }: CmdBattleHorseVO | CmdMonsterVO): number =>
  Number(configInfo?.monsterPower ?? 0);

const qualityOf = ({ refId }: CmdBattleHorseVO): number => findRow('battleHorseRef', refId)?.quality ?? 0;

const byQuality = (one: CmdBattleHorseVO, other: CmdBattleHorseVO): number =>
  qualityOf(other) - qualityOf(one);
