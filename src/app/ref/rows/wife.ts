/*
 * Types the beauties, their talk and teams, and the costs and effects of their levels, grades,
 * stars and skills. Levels, grades and stars have one table each for all beauties, while skill
 * rows belong to a single one.
 */
import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    maidConfigRef: {
      resetConsume: Goods[];
      resetRatio: number;
      maidTeamNumber: Record<number, number>;
      /** Gift with the first beauty, and compensation for one that the player owns already. */
      firstGift: Goods[];
      repeatGift: Goods[];
    };
  }

  interface RefRows {
    /**
     * Extends the common columns of goods, so a change to `GoodsRow` also affects this table.
     */
    maidRef: GoodsRow & {
      txicon: string;
      bone: string;
      talk: string;
      /**
       * `target` is always present, but `subType` may be missing; a new kind of condition must be
       * added to the union.
       */
      openCondition: { type: 'activity' | 'maidGrade'; subType?: number; target: number }[];
    };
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
    /**
     * `refId` is the beauty, not the row: beauty 1 with skill levels 1 and 2 has two rows, told
     * apart only by `skillLevel`.
     */
    maidSkillRef: {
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
  }
}

export const rules: TableRules = {
  maidLevelRef: { id: ['level'] },
  maidGradeRef: { id: ['grade'] },
  maidStarRef: { id: ['star'] },
  maidSkillRef: { id: ['refId', 'skillLevel'], refersTo: { refId: 'maidRef', skillRefId: 'skillRef' } },
};
