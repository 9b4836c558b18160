import type { AttributeEffect, Goods, GoodsRow, HeroStuff } from '../row-shapes';
import type { TableRules } from '../table-rules';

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

interface EquipmentRow extends GoodsRow, EquipmentAttributes {
  type: number;
  star: number;
  score: number;
  suitRefId: number;
  /** What the place where it is worn gives beside the piece. */
  placeEffect?: AttributeEffect[];
  /** What a merchant gives for it. */
  sale?: Goods[];
}

/** What two, three and four pieces of one suit give. Each step adds to those before it. */
interface SuitRow {
  refId: number;
  name: string;
  desc2?: string;
  desc3?: string;
  desc4?: string;
  effect2?: AttributeEffect[];
  effect3?: AttributeEffect[];
  effect4?: AttributeEffect[];
}

declare module '../ref-rows' {
  interface Settings {
    equipRefineConfigRef: {
      unlockEquipmentStar: number;
      unlockEquipmentPrecious: number;
      startDownLv: number;
      failDownLv: number;
      /** What the player adds for luck: certain success, a better chance, one level less lost. */
      luckyItems: number[];
      /** Each attribute that is kept costs as much once more. */
      washCost: Goods;
      /** The levels of all places together that open the places for skills. */
      skillLevels: number[];
      skillCost: Goods;
      skillResetCost: Goods;
    };
    equipmentCastingConfigRef: {
      unlockMonsterStar: number;
      unlockEquipmentPrecious: number;
      unlockEquipmentStar: number;
      oneResetting: Goods[];
      allResetting: Goods[];
    };
  }

  interface RefRows {
    equipmentRef: EquipmentRow;
    equipmentSuitRef: SuitRow;
    /** What raises a piece by a star, and what becomes of it. */
    equipmentGradeRef: { refId: number; cost: Goods[]; targetRefId: number };
    /** What turns a piece into one of another suit, and which ones there are. */
    equipmentRecastRef: { refId: number; cost: Goods[]; targetRefIds: number[] };
    equipmentCastingRef: {
      camp: number;
      type: number;
      level: number;
      stuff?: HeroStuff[];
      cost: Goods[];
      extraEffect?: AttributeEffect[];
    };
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
  }
}

export const rules: TableRules = {
  equipmentRef: { refersTo: { suitRefId: 'equipmentSuitRef' } },
  equipmentGradeRef: { refersTo: { refId: 'equipmentRef', targetRefId: 'equipmentRef' } },
  equipmentRecastRef: { refersTo: { refId: 'equipmentRef', targetRefIds: 'equipmentRef' } },
  equipmentCastingRef: { id: ['camp', 'type', 'level'] },
  equipRefineRef: { id: ['type', 'level'], refersTo: { extraEffect: 'equipRefineAttrRef' } },
  equipRefineSkillInfoRef: { refersTo: { effectSkill: 'skillRef' } },
};
