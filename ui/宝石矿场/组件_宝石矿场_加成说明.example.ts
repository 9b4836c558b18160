import { screenExample } from '#design/example';
import { MineBonus, MineBuffTips } from '#features/mine/mine-buff-tips';
import { takeOver } from './example-mines';

export default screenExample(MineBuffTips, {
  prepare: takeOver,
  typical: MineBonus.special,
  fullest: MineBonus.guild,
});
