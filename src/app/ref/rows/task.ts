import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** A task, for all lists. */
export interface TaskRow {
  taskRefId: number;
  /** `TaskShowType` of its list, and the number of its table. */
  type: number;
  name: string;
  reward: Goods[];
  /** Condition for completing it. Only the server evaluates the kind; players see `target`. */
  finishCondition?: {
    type?: number | string;
    condition?: number | string;
    subCondition?: number | string;
    target: number;
  };
  /** Same as `target`, for screens that read it here. */
  count?: number;
  desc?: string;
  icon?: string;
  sort?: number;
  playerLevel?: number;
  /** Where the task is done: an id of `getAwayRef`. */
  targetLocation?: number;
  fullScaleRecord?: number;
  /** Additional rewards of the paid track of a pass. */
  highReward?: Goods[];
  signDesc?: string;
}

declare module '../ref-rows' {
  interface RefRows {
    [tasks: `taskRef_${number}`]: TaskRow;
    taskTypeRef: { refId: number; key: string };
    activeRewardRef: { activeRewardRefId: number; needActive: Goods[]; reward: Goods[] };
    advancedTargetModelRef: { modelRefId: number; name: string; labelRefId: number[] };
    advancedTargetLabelRef: { labelRefId: number; typeName: string };
    advancedTargetTaskRef: {
      advancedTargetTaskRefId: number;
      labelRefId: number;
      name: string;
      finishCondition: NonNullable<TaskRow['finishCondition']>;
      reward: Goods[];
      targetLocation?: number;
      playerLevel?: number;
    };
  }
}

export const rules: TableRules = {
  taskRef: { id: ['taskRefId'], refersTo: { targetLocation: 'getAwayRef' } },
  activeRewardRef: { id: ['activeRewardRefId'] },
  advancedTargetModelRef: { id: ['modelRefId'], refersTo: { labelRefId: 'advancedTargetLabelRef' } },
  advancedTargetLabelRef: { id: ['labelRefId'] },
  advancedTargetTaskRef: {
    id: ['advancedTargetTaskRefId'],
    refersTo: { labelRefId: 'advancedTargetLabelRef', targetLocation: 'getAwayRef' },
  },
};
