import type { AttributeEffect, Goods, GoodsRow, HeroStuff } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    skyBookConfigRef: {
      /** Rounds between two uses of a stratagem. A side has up to four, so that each round has at most one. */
      perRound: number;
      /** All attributes that the book can raise. */
      allAttrType: Required<AttributeEffect>[];
    };
  }

  interface RefRows {
    /** Cost of the next level, and the attributes that this level adds for all heroes. */
    skyBookLevelRef: { level: number; levelUpCost: Goods[]; effect: AttributeEffect[] };
    skyBookStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost?: Goods[] };
    /** Cost of this level, and its total attributes for all heroes. */
    skyBookMagicLevelRef: {
      level: number;
      levelUpCost: Goods[];
      effect: (AttributeEffect & { name?: string })[];
      atk: number;
      hp: number;
    };
    skyBookMagicStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost: Goods[] };
    skyBookPloyRef: GoodsRow & {
      battleIcon: string;
      /** Skills by stars. */
      skill: number[][];
      /** Attributes for all heroes while it is in the constellation, by stars. */
      magicEffect: AttributeEffect[][];
    };
    skyBookPloyStarRef: { quality: number; star: number; cost: Goods[] };
    /** Cost of reading a chapter of each quality, and its possible results. */
    skyBookPloyAppreciateProbRef: {
      quality: number;
      cost: Goods[];
      totalAppreciateNum: number;
      pool: { refId: number; weight: number }[];
    };
    skyBookPloyAppreciateSpeedRef: {
      level: number;
      /** Points per second. */
      speed: number;
      vipLevel: number;
      /** Heroes that reaching the level consumes. */
      costMonster: HeroStuff;
    };
    skyBookPloyAppreciateSpeedUpRef: {
      refId: number;
      type: number;
      points: number;
      itemCost: Goods[];
      treasureCost: Goods[];
    };
  }
}

export const rules: TableRules = {
  skyBookLevelRef: { id: ['level'] },
  skyBookStepRef: { id: ['step'] },
  skyBookMagicLevelRef: { id: ['level'] },
  skyBookMagicStepRef: { id: ['step'] },
  skyBookPloyRef: { refersTo: { skill: 'skillRef' } },
  skyBookPloyStarRef: { id: ['quality', 'star'] },
  skyBookPloyAppreciateProbRef: { id: ['quality'] },
  skyBookPloyAppreciateSpeedRef: { id: ['level'] },
};
