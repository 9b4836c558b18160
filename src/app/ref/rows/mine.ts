import type { Goods, SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    mineLevelRef: {
      refId: number;
      level: number;
      name: string;
      cost: number;
      huge: number;
      /** Pictures: common or huge, free or held. */
      mineNLv: string;
      mineNGlv: string;
      mineSlv: string;
      mineSGlv: string;
      mineShowlv: string;
      tipsReward: Goods[];
    };
    mineConfigRef: SettingRow;
  }
}
