/*
 * Types the rows of the tables for the kylin's board, a few single events and the small games, and
 * gives the keys and links of some of them in `rules`. Tables of equal form share `PointReward` or
 * `ZombieRow`, so a changed field there affects both tables that use it.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface PointReward {
  refId: number;
  point: number;
  reward: Goods[];
}

/** What stands in the two lanes of a row of the field. Its id says what it is. */
interface ZombieRow {
  stage: number;
  order: number;
  /**
   * Either lane may be missing, so a row can hold something on one side and leave the other empty.
   */
  left?: { id: number };
  right?: { id: number };
}

declare module '../ref-rows' {
  interface RefRows {
    // ---- The kylin's board
    kyLinExploreRef: { refId: number; stageRefId?: number; reward: Goods[] };
    kyLinLotteryRef: { refId: number; reward: Goods[] };
    kyLinTaskAccumulateRewardRef: PointReward;
    kyLinSkinAccumulateRewardRef: PointReward;
    kyLinTaskAdditionalRewardRef: { refId: number; reward: Goods[] };

    tongQuePictureRef: { refId: number; maidRefId: number };
    riseOfHeroRef: { refId: number; rewardIds: number[] };

    // ---- Small games
    zombieGameStageRef: ZombieRow;
    /**
     * Has the same key as `zombieGameStageRef`, so stage 1, order 3 can exist in both: a lookup
     * must name the right table.
     */
    zombieGameStage_tishenRef: ZombieRow;
    zombieGameMonsterRef: { id: number; boss?: number };
    zombieGameBuffRef: { id: number; effect: { type: number; number: number } };
    zombieGameItemRef: {
      id: number;
      name: string;
      atk: number;
      atkSpeed: number;
      atkNum: number;
      icon: string;
      qualityUrl: string;
      bulletUrl: string;
    };
    /**
     * `defend-zombie.ts` declares this table too. Merged interfaces accept a repeated property
     * just with the same type, so change both together.
     */
    defendZombieMonster: { id: number; boss?: number; atk: number; icon: string };
  }
}

export const rules: TableRules = {
  kyLinExploreRef: { refersTo: { stageRefId: 'stage' } },
  tongQuePictureRef: { refersTo: { maidRefId: 'maidRef' } },
  zombieGameStageRef: { id: ['stage', 'order'] },
  zombieGameStage_tishenRef: { id: ['stage', 'order'] },
};
