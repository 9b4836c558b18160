import type { Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    compomentRef: GoodsRow & { type: number; order: number; grade: number; price: Goods[] };
    compomentOrderRef: { refId: number; name: string };
    compomentLevelRef: {
      id: number;
      needGoods: Goods[];
      needTime: number;
      makeTimes: number;
      ratio: Record<number, number>[];
      dropReward: Goods[];
    };
    compomentAssistLevelRef: { id: number; needExp: number };
    compomentOfficialRef: {
      id: number;
      icon: string;
      taskRefId: number[];
      stageRefId: number;
      monsterRefIds: number[];
    };
    compomentConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  compomentRef: { refersTo: { order: 'compomentOrderRef' } },
  compomentOfficialRef: {
    refersTo: { taskRefId: 'taskRef_57', stageRefId: 'stage', monsterRefIds: 'monsterRef' },
  },
};
