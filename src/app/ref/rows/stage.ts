/*
 * Adds the types of the idle-fight settings and of the stage, voyage, online reward and talk
 * tables to the shared interfaces of `ref-rows`. These types vanish when compiled; only `rules`
 * exists at run time.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    mainStageConfigRef: {
      noActiveFightTips: string;
      quickFightTips: Record<number, string>;
      quickShowTips: Record<number, string>;
      /**
       * Text, not a number: convert it before comparing, since as strings "900" is greater than
       * "3600".
       */
      onHookMaxSeconds: string;
      onHookBaseRewardInterval: string;
      voyageTaskRefreshCost: Goods[];
    };
  }

  interface RefRows {
    stageRefId: { name: string; subName: string; reward: Goods[] };
    voyageTaskRef: {
      taskRefId: number;
      precious: number;
      taskName: string;
      time: number;
      cost: Goods[];
      reward: Goods[];
      monsterCamp: string;
      monsterStar: number;
      monsterGrid: number;
    };
    voyageTaskPayCompleteRef: { remainTime: string; cost: Goods[] };
    onlineRewardRef: { refId: number; time: number; reward: Goods[] };
    autoTalkRef: { refId: number; content: string };
  }
}

/**
 * These three tables have no `refId`, `id` or `key` column, so each must name its own. The other
 * two are found by `refId` and need no entry.
 */
export const rules: TableRules = {
  stageRefId: { id: ['name'] },
  voyageTaskRef: { id: ['taskRefId'] },
  voyageTaskPayCompleteRef: { id: ['remainTime'] },
};
