import type { ComputerPlayer, RankReward, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    threeVThreeAiRef: ComputerPlayer;
    threeVThreeRankRewardRef: RankReward;
    threeVThreeConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  threeVThreeAiRef: { id: ['index'] },
};
