import type { Condition, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { TaskRow } from './task';

/** A function of the client, and the conditions that unlock it. */
interface FunctionRow {
  refId: number;
  key: string;
  name: string;
  openNeed: Condition[];
  desc?: string;
  tips?: string;
  rewardIds?: number[];
}

declare module '../ref-rows' {
  interface RefRows {
    functionOpenRef: FunctionRow;
    /** Jumps to a function. */
    getAwayRef: { id: number; name: string; jumpClass: number };
    /** Chapters of the manual, sorted by `order`. `manualTask` lists their tasks, separated by commas. */
    manualRef: {
      refId: number;
      order: number;
      functionOpenId: number;
      icon: string;
      desc: string;
      nameUrl: string;
      banner: string;
      manualTask: string;
    };
    manualTaskRef: {
      taskRefId: number;
      desc: string;
      finishCondition: NonNullable<TaskRow['finishCondition']>;
      reward: Goods[];
      getAwayId: number;
    };
  }
}

export const rules: TableRules = {
  getAwayRef: { refersTo: { jumpClass: 'functionOpenRef' } },
  manualRef: { refersTo: { functionOpenId: 'functionOpenRef' } },
  manualTaskRef: { id: ['taskRefId'], refersTo: { getAwayId: 'getAwayRef' } },
  functionOpenRef: { refersTo: { rewardIds: 'goods' } },
};
