import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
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
    mainStageConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  stageRefId: { id: ['name'] },
  voyageTaskRef: { id: ['taskRefId'] },
  voyageTaskPayCompleteRef: { id: ['remainTime'] },
};
