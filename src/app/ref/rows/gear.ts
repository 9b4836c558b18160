/*
 * Types the rows of the tables for what strengthens heroes, from equipment, ornaments and
 * gemstones to runes, badges, sky books and beads, and declares their keys and links in `rules`. A
 * piece's own row usually extends `GoodsRow`, while the costs and effects of raising it lie in
 * separate tables, found by such columns as type, star, quality or level. Those combined keys have
 * to match in full, since one part alone can fit many rows. Effects that are skills are given as
 * ids of `skillRef`.
 */
import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { HeroStuff } from './heroes';

/** The attributes that equipment can have. 0 is none. */
export interface EquipmentAttributes {
  hp: number;
  atk: number;
  crit: number;
  pAtkdamage: number;
  def: number;
  mAtkdamage: number;
  pImmunity: number;
  hit: number;
  critDamage: number;
  mImmunity: number;
  control: number;
  resistControl: number;
  treatment: number;
  beTreated: number;
  speed: number;
}

interface OrnamentPartRow extends GoodsRow {
  /** Slot 1 to 4. */
  type: number;
  star: number;
  /**
   * The two `same` columns and the suit columns are plain numbers that `rules` doesn't link to a
   * table.
   */
  sameRefId: number;
  sameLevel: number;
  suitRefId: number;
  suitTip: string;
  suitNameRefId: number;
  baseEffect: AttributeEffect[];
  refine: number;
  swap: number;
  isShow: number;
  underEffect?: string[];
  iconEffect?: string[];
}

declare module '../ref-rows' {
  interface RefRows {
    /**
     * Each attribute is a required column of its own, so a piece without one holds 0 there. Most
     * other tables here list `AttributeEffect` entries instead, and code for one form can't read
     * the other.
     */
    equipmentRef: GoodsRow &
      EquipmentAttributes & { type: number; star: number; score: number; suitRefId: number };
    equipmentSuitRef: { refId: number; name: string; desc2: string; desc3: string; desc4: string };
    equipmentCastingRef: {
      camp: number;
      type: number;
      level: number;
      /**
       * May be absent, unlike `cost`: a level can take goods without heroes.
       */
      stuff?: HeroStuff[];
      cost: Goods[];
      extraEffect?: AttributeEffect[];
    };
    /**
     * One row describes one level of one `type`. A `successRate` of 2,500 means 25%, and 10,000 is
     * certain. As `extraEffect` holds all open ids, don't add those of lower levels to it.
     */
    equipRefineRef: {
      type: number;
      level: number;
      /** In ten-thousandths. */
      successRate: number;
      cost: Goods[];
      effect: AttributeEffect[];
      /** All ids of `equipRefineAttrRef` that are open at this level. */
      extraEffect: number[];
    };
    equipRefineAttrRef: { refId: number; effect: AttributeEffect[] };
    equipRefineSkillInfoRef: { refId: number; icon: string; effectSkill: number[] };
    equipRefineCoreItemRef: GoodsRow;

    decorationRef: OrnamentPartRow;
    /**
     * All four columns form the key: level 10 of the same type and star has a separate row for
     * each quality.
     */
    decorationIntensifyRef: {
      type: number;
      star: number;
      quality: number;
      level: number;
      effect: AttributeEffect[];
      cost: Goods[];
    };
    decorationStarRef: { quality: number; star: number; cost: Goods[] };
    decorationSwapRef: { star: number; type: number; cost: Goods[] };
    /**
     * One `refId` spans several rows, told apart by `star` and `number`. Unlike the skill lists
     * elsewhere, `skill` is a single id.
     */
    decorationSuitRef: {
      refId: number;
      star: number;
      number: number;
      effect: AttributeEffect[];
      skill: number;
      suitNameId: number;
    };
    decorationRefineRef: {
      refId: number;
      type: number;
      star: number;
      attributeType: number;
      incAttribute: number;
      weight: number;
      baseAttribute: AttributeEffect[];
      limitValue: AttributeEffect[];
    };

    gemstoneRef: GoodsRow & {
      gemstoneName: string;
      level: number;
      gemstoneType: number;
      subType: number;
      type: number;
      extraEffect: AttributeEffect[];
    };
    gemstoneSystemRef: {
      type: number;
      level: number;
      number: number;
      cost: Goods[];
      extraEffect: AttributeEffect[];
    };
    gemstoneAttributeRef: {
      refId: number;
      request: number;
      extraEffect: AttributeEffect[];
      skillRefId: number;
    };
    /**
     * A map from number to number, not a list. Its keys are strings at run time, so convert what
     * `Object.keys` returns before comparing it with numbers.
     */
    gemstoneConditionRef: { refId: number; condition: Record<number, number> };

    runeRef: GoodsRow & {
      key: string;
      refineCost: Goods[];
      /** What it may turn out to have. */
      possibleAttributes?: string;
      possibleSkills?: string;
    };
    /**
     * `number` is the key, and `refId` merely names the rune in `runeRef`, so one rune can have
     * several rows here.
     */
    runeLevelUpRef: { number: number; refId: number; cost: Goods[]; desc: string; nameSuffix: string };
    runePropertyRef: { refId: number; effect: AttributeEffect[]; dec: string };
    /**
     * `skillId` is both the key and the link to `skillRef`, which leaves room for one row per
     * skill.
     */
    runeSkillRef: { skillId: number; score: number; level: number };

    /**
     * A list of skills despite the singular name.
     */
    tacticsRef: GoodsRow & { skillId: number[] };
    badgeRef: GoodsRow;
    badgeIconRef: { refId: number; rank: number; name: string; precious: number };
    /**
     * Keyed by badge and level, while `badgeIconRef` is keyed by badge and rank: the second number
     * is not interchangeable.
     */
    badgeGrowUpRef: { refId: number; level: number; skillDesc: string };
    assistantMonsterRef: GoodsRow & { camp: number };
    assistantMonsterLevelRef: {
      quality: number;
      type: number;
      level: number;
      sameNum: number;
      cost: Goods[];
    };
    catillaRef: GoodsRow & { baseEffect: AttributeEffect[] };
    catillaIntensifyRef: {
      intensify: number;
      quality: number;
      baseEffect: AttributeEffect[];
      cost: Goods[];
    };
    /**
     * `refId` is matched with the `quality` of a `catillaRef` row, not with that row's own id.
     */
    catillaQualityRef: { refId: number; intensify: number; refine: number };
    immortalsRef: GoodsRow & { skill: number[] };

    skyBookLevelRef: { level: number; levelUpCost: Goods[] };
    /**
     * `stepUpCost` can be missing here but is required in `skyBookMagicStepRef`, so code shared by
     * both has to handle its absence.
     */
    skyBookStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost?: Goods[] };
    skyBookMagicLevelRef: {
      level: number;
      levelUpCost: Goods[];
      effect: (AttributeEffect & { name?: string })[];
      atk: number;
      hp: number;
    };
    skyBookMagicStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost: Goods[] };
    /**
     * `skill` is a list of lists. The ids of `skillRef` lie in the inner ones, so flatten it or
     * loop twice to reach them.
     */
    skyBookPloyRef: GoodsRow & { battleIcon: string; skill: number[][] };
    skyBookPloyAppreciateSpeedRef: { level: number; speed: number; vipLevel: number };
    skyBookPloyAppreciateSpeedUpRef: {
      refId: number;
      type: number;
      itemCost: Goods[];
      treasureCost: Goods[];
    };

    /**
     * The three `NextRefId` columns point back into this table, one for each way of improving a
     * bead. Bead 101 with `enhanceNextRefId` 102 and no `smeltNextRefId` has a next row for
     * enhancing and none for smelting, so check for undefined before looking one up.
     */
    preciousBeadRef: GoodsRow & {
      beadOrder: number;
      /** 1 to 4. */
      type: number;
      enhanceStage: number;
      beadCost: { order: number; num: number; sameType: number }[];
      itemCost: Goods[];
      enhanceNextRefId?: number;
      enhanceAddFixedVal: number;
      smeltNextRefId?: number;
      fixedAttributeRefId: number;
      compoundNextRefId?: number;
      compoundCost: Goods[];
    };
    preciousBeadAttributeRef: {
      refId: number;
      name: string;
      /** 1 fixed, 2 extra. */
      type: number;
      attributeType: number;
      attributeOrder: number;
      /** The class of the heroes that it is for, -1 for all. */
      monsterType: number;
      fixedVal: number;
      randomMinVal: number;
      randomMaxVal: number;
      inheritCost: Goods[];
    };
    /**
     * The name is the key, so changing its text changes how the row is found.
     */
    preciousBeadGuardRef: { name: string; activateEnhanceNum: number; extraEffect: AttributeEffect[] };
    /** What an item holds of which the player chooses one thing: so many of some goods, or one. */
    itemRewardRef: { id: number; itemRefId: number; rewardId: number; number?: number };
  }
}

/**
 * `id` names the columns that identify a row together, and `refersTo` the table that a column's
 * ids belong to. A column may appear in both, as `refId` does in `badgeIconRef`. Columns holding
 * lists are linked just like single ids.
 */
export const rules: TableRules = {
  equipmentRef: { refersTo: { suitRefId: 'equipmentSuitRef' } },
  equipmentCastingRef: { id: ['camp', 'type', 'level'] },
  equipRefineRef: { id: ['type', 'level'], refersTo: { extraEffect: 'equipRefineAttrRef' } },
  equipRefineSkillInfoRef: { refersTo: { effectSkill: 'skillRef' } },
  decorationIntensifyRef: { id: ['type', 'star', 'quality', 'level'] },
  decorationStarRef: { id: ['quality', 'star'] },
  decorationSwapRef: { id: ['star', 'type'] },
  decorationSuitRef: { id: ['refId', 'star', 'number'], refersTo: { skill: 'skillRef' } },
  gemstoneSystemRef: { id: ['type', 'level'] },
  gemstoneAttributeRef: { refersTo: { skillRefId: 'skillRef' } },
  runeLevelUpRef: { id: ['number'], refersTo: { refId: 'runeRef' } },
  runeSkillRef: { id: ['skillId'], refersTo: { skillId: 'skillRef' } },
  tacticsRef: { refersTo: { skillId: 'skillRef' } },
  badgeIconRef: { id: ['refId', 'rank'], refersTo: { refId: 'badgeRef' } },
  badgeGrowUpRef: { id: ['refId', 'level'], refersTo: { refId: 'badgeRef' } },
  assistantMonsterLevelRef: { id: ['quality', 'type', 'level'] },
  catillaRef: { refersTo: { quality: 'catillaQualityRef' } },
  catillaIntensifyRef: { id: ['intensify', 'quality'] },
  immortalsRef: { refersTo: { skill: 'skillRef' } },
  skyBookLevelRef: { id: ['level'] },
  skyBookStepRef: { id: ['step'] },
  skyBookMagicLevelRef: { id: ['level'] },
  skyBookMagicStepRef: { id: ['step'] },
  skyBookPloyRef: { refersTo: { skill: 'skillRef' } },
  skyBookPloyAppreciateSpeedRef: { id: ['level'] },
  preciousBeadRef: {
    refersTo: {
      enhanceNextRefId: 'preciousBeadRef',
      smeltNextRefId: 'preciousBeadRef',
      compoundNextRefId: 'preciousBeadRef',
      fixedAttributeRefId: 'preciousBeadAttributeRef',
    },
  },
  preciousBeadGuardRef: { id: ['name'] },
  itemRewardRef: { refersTo: { itemRefId: 'goods', rewardId: 'goods' } },
};
