import type { AttributeEffect, Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    skyBookLevelRef: { level: number; levelUpCost: Goods[] };
    skyBookStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost?: Goods[] };
    skyBookMagicLevelRef: {
      level: number;
      levelUpCost: Goods[];
      effect: (AttributeEffect & { name?: string })[];
      atk: number;
      hp: number;
    };
    skyBookMagicStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost: Goods[] };
    skyBookPloyRef: GoodsRow & { battleIcon: string; skill: number[][] };
    skyBookPloyAppreciateSpeedRef: { level: number; speed: number; vipLevel: number };
    skyBookPloyAppreciateSpeedUpRef: {
      refId: number;
      type: number;
      itemCost: Goods[];
      treasureCost: Goods[];
    };
    skyBookConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  skyBookLevelRef: { id: ['level'] },
  skyBookStepRef: { id: ['step'] },
  skyBookMagicLevelRef: { id: ['level'] },
  skyBookMagicStepRef: { id: ['step'] },
  skyBookPloyRef: { refersTo: { skill: 'skillRef' } },
  skyBookPloyAppreciateSpeedRef: { id: ['level'] },
};
