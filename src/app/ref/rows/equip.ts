import type { AttributeEffect, Goods, GoodsRow, HeroStuff } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** Attributes of equipment; 0 for none. */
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
  /** Additional attributes of the slot. */
  placeEffect?: AttributeEffect[];
  /** Goods for selling it. */
  sale?: Goods[];
}

/** Set bonuses for two, three and four pieces. They add up. */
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
      /** Lucky items: certain success, a better chance, or one level less lost. */
      luckyItems: number[];
      /** Price without locked attributes. Each lock adds it once more. */
      washCost: Goods;
      /** Total levels of all slots that unlock the skill slots. */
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
    /** Cost of another star, and the piece that results. */
    equipmentGradeRef: { refId: number; cost: Goods[]; targetRefId: number };
    /** Cost of changing a piece's suit, and the possible results. */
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
      /** Ids of `equipRefineAttrRef` that are unlocked at this level. */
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
