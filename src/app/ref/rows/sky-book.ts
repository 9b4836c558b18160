import type { AttributeEffect, Goods, GoodsRow, HeroStuff } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    skyBookConfigRef: {
      /**
       * Each stratagem comes again after so many rounds. There are four, so that no two of a side come in the same
       * round.
       */
      perRound: number;
      /** All attributes that the book can raise. */
      allAttrType: Required<AttributeEffect>[];
    };
  }

  interface RefRows {
    /** What leads from a level to the next, and what the level adds for all heroes. */
    skyBookLevelRef: { level: number; levelUpCost: Goods[]; effect: AttributeEffect[] };
    skyBookStepRef: { step: number; maxLevel: number; ployNum: number; stepUpCost?: Goods[] };
    /** What leads to a level, and what all heroes have of it. */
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
      /** By its stars. */
      skill: number[][];
      /** What it gives all heroes in the constellation, by its stars. */
      magicEffect: AttributeEffect[][];
    };
    skyBookPloyStarRef: { quality: number; star: number; cost: Goods[] };
    /** What reading a chapter of a quality takes, and what it may yield. */
    skyBookPloyAppreciateProbRef: {
      quality: number;
      cost: Goods[];
      totalAppreciateNum: number;
      pool: { refId: number; weight: number }[];
    };
    skyBookPloyAppreciateSpeedRef: {
      level: number;
      /** Points a second. */
      speed: number;
      vipLevel: number;
      /** Who is used up to reach it. */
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
