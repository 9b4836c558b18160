/*
 * Describes the player's companions and the lord's mansion: what they are, what each step of their
 * growth costs and which attributes it gives. Most groups have a main table and separate tables
 * for levels, grades or skills. The rules join them: a growth table is identified by its step
 * alone if it serves the whole group, or by the owner's id and the step if each owner grows
 * differently. Costs are lists of goods and gains are lists of attribute effects.
 */
import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    // ---- The divine beast
    magicCubeRef: GoodsRow & { sqicon: string; activeTaskList: string; skillName: string };
    /**
     * Has its own `exp` and activation columns. Its levels are in `magicCubeIllusionLevelRef`, not
     * in `magicCubeLevelRef`.
     */
    magicCubeIllusionRef: GoodsRow & { activeType: number; activeTaskList: string; exp: number };
    /**
     * `id` is the illusion's id and repeats for each of its levels. Only `id` and `level` together
     * are unique: illusion 3 at levels 1 and 2 has two rows.
     */
    magicCubeIllusionLevelRef: { id: number; level: number; basicEffect: AttributeEffect[]; cost: Goods[] };
    /**
     * Identified by `level` alone, so one row applies to the level whichever beast is shown.
     */
    magicCubeLevelRef: {
      level: number;
      playerLevel: number;
      cost: Goods[];
      expCost: Goods[];
      basicEffect: AttributeEffect[];
      oneExpGrowth: AttributeEffect[];
      magicCubeTimes: number;
    };
    magicCubeRefineRef: {
      level: number;
      cost: Goods[];
      magicCubeLevel: number;
      refineEffect: AttributeEffect[];
    };
    magicCubeSkillRef: { level: number; needLevel: number; cost: Goods[] };
    magicCubeSkillExtraEffectRef: {
      /**
       * The beast's id. The column has the same name as the table that it refers to. With
       * `skillLevel` and `type` it forms the id, so a beast can have several effects at one skill
       * level, but only one of each type.
       */
      magicCubeRef: number;
      skillLevel: number;
      /** 1 is the beast's own skill. */
      type: number;
      skillRefId: number;
      skillDesc: string;
    };
    magicCubeSoulRef: { level: number; effect: AttributeEffect[]; cost: Goods[] };
    magicCubeTaskRef: {
      refId: number;
      desc: string;
      finishCondition: { type: string; target: number; condition?: number };
      reward: Goods[];
      /**
       * An id of `functionOpenRef`, unlike the `targetLocation` of other tasks, which refers to
       * `getAwayRef`.
       */
      getAwayId: number;
    };

    // ---- Beauties
    maidRef: GoodsRow & {
      txicon: string;
      bone: string;
      talk: string;
      openCondition: { type: 'activity' | 'maidGrade'; subType?: number; target: number }[];
    };
    /**
     * Has no column for the beauty: beauties share the costs and effects of a level, as they do
     * for grades and stars. Only their skills have rows of their own.
     */
    maidLevelRef: {
      level: number;
      cost: Goods[];
      expNeed: number;
      rewardExp: number;
      levelEffect: AttributeEffect[];
      oneExpEffect: AttributeEffect[];
    };
    maidGradeRef: { grade: number; cost: Goods[]; effect: AttributeEffect[] };
    maidStarRef: { star: number; cost: Goods[]; effect: AttributeEffect[] };
    maidSkillRef: {
      /**
       * The beauty's id, not one of this row. It repeats for each `skillLevel`.
       */
      refId: number;
      skillLevel: number;
      cost: Goods[];
      needLevel: number;
      skillRefId: number;
      assistSkillRefId?: number;
      skillName: string;
      skillDesc: string;
    };
    maidTalkRef: { id: number; content: string };
    maidTeamRef: { refId: number; name: string };

    // ---- War horses
    battleHorseRef: GoodsRow & { quality: number; skill: number; img: string };
    /**
     * Identified by `level`, without a quality: horses of different quality need the same
     * experience. Their quality makes the difference in `battleHorseQualityRef`, through the
     * attributes.
     */
    battleHorseLevelRef: { level: number; levelUpNeedExp: number; levelUpGoodRefId: number };
    battleHorseQualityRef: {
      quality: number;
      cultivateVal: number;
      baseProp: AttributeEffect[];
      levelUpProp: AttributeEffect[];
      cultivateUpProp: AttributeEffect[];
      /** How many horses of each quality open the horse's own skill. */
      unlockExclusiveSkillCondition: Record<number, number>;
    };
    battleHorseAttachedSkillRef: { refId: number; skill: number; quality: number; level: number };

    // ---- The mansion of the city's lord
    compomentRef: GoodsRow & { type: number; order: number; grade: number; price: Goods[] };
    compomentOrderRef: { refId: number; name: string };
    compomentLevelRef: {
      id: number;
      needGoods: Goods[];
      needTime: number;
      makeTimes: number;
      ratio: Record<number, number>[];
      dropReward: Goods[];
    };
    compomentAssistLevelRef: { id: number; needExp: number };
    compomentOfficialRef: {
      id: number;
      icon: string;
      /**
       * A list in spite of its singular name: each element is an id of `taskRef_57`.
       */
      taskRefId: number[];
      /**
       * Refers to `stage`, which isn't the name of one table: stages are spread over the numbered
       * `stageRef_` tables.
       */
      stageRefId: number;
      monsterRefIds: number[];
    };

    // ---- Saints and tactical arrays
    saintRef: {
      refId: number;
      camp: number;
      name: string;
      bgImg: string;
      story: string;
      openNeed: Goods[];
    };
    saintLevelRef: {
      /**
       * The saint's id, repeated for each level. In `saintCasteRef` it is repeated for each caste
       * instead.
       */
      refId: number;
      level: number;
      cost: Goods[];
      needExp: number;
      rewardExp: number;
      basicEffect: AttributeEffect[];
      expBasicEffect: AttributeEffect[];
    };
    saintCasteRef: {
      refId: number;
      caste: number;
      level: number;
      levelLimit: number;
      cost: Goods[];
      effect: AttributeEffect[];
    };
    tacticalRef: { refId: number; name: string; icon: string; textIcon: string };
    tacticalLevellRef: {
      refId: number;
      level: number;
      grade: number;
      effect: AttributeEffect[];
      consume: Goods[];
    };
    /**
     * The id is `refId` with `grade`. `level` isn't part of it, so an array can't have two rows
     * for one grade that differ only in level.
     */
    tacticalGradeRef: { refId: number; grade: number; skill: number[]; consume: Goods[]; level: number };
  }
}

/**
 * Tables whose rows aren't identified by a single `id` or `refId` need an `id` entry here. A new
 * column that tells rows apart must be added to that entry too, or several rows would share one
 * id.
 */
export const rules: TableRules = {
  magicCubeIllusionLevelRef: { id: ['id', 'level'], refersTo: { id: 'magicCubeIllusionRef' } },
  magicCubeLevelRef: { id: ['level'] },
  magicCubeRefineRef: { id: ['level'] },
  magicCubeSkillRef: { id: ['level'] },
  magicCubeSkillExtraEffectRef: {
    id: ['magicCubeRef', 'skillLevel', 'type'],
    refersTo: { magicCubeRef: 'magicCubeRef', skillRefId: 'skillRef' },
  },
  magicCubeSoulRef: { id: ['level'] },
  magicCubeTaskRef: { refersTo: { getAwayId: 'functionOpenRef' } },
  maidLevelRef: { id: ['level'] },
  maidGradeRef: { id: ['grade'] },
  maidStarRef: { id: ['star'] },
  maidSkillRef: { id: ['refId', 'skillLevel'], refersTo: { refId: 'maidRef', skillRefId: 'skillRef' } },
  battleHorseRef: { refersTo: { skill: 'skillRef' } },
  battleHorseLevelRef: { id: ['level'], refersTo: { levelUpGoodRefId: 'goods' } },
  battleHorseQualityRef: { id: ['quality'] },
  battleHorseAttachedSkillRef: { refersTo: { skill: 'skillRef' } },
  compomentRef: { refersTo: { order: 'compomentOrderRef' } },
  compomentOfficialRef: {
    refersTo: { taskRefId: 'taskRef_57', stageRefId: 'stage', monsterRefIds: 'monsterRef' },
  },
  saintLevelRef: { id: ['refId', 'level'], refersTo: { refId: 'saintRef' } },
  saintCasteRef: { id: ['refId', 'caste'], refersTo: { refId: 'saintRef' } },
  tacticalLevellRef: { id: ['refId', 'level'], refersTo: { refId: 'tacticalRef' } },
  tacticalGradeRef: { id: ['refId', 'grade'], refersTo: { refId: 'tacticalRef', skill: 'skillRef' } },
  tacticalRestrainRef: { refersTo: { refId: 'tacticalRef' } },
};
