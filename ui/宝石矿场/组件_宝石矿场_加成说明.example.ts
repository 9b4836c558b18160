/*
 * Shows the mine bonus tips for two kinds of bonus, special and guild.
 */
import { screenExample } from '#design/example';
import { MineBonus, MineBuffTips } from '#features/mine/mine-buff-tips';
import { prepareMines } from './example-mines';

export default screenExample(MineBuffTips, {
  prepare: prepareMines,
  typical: MineBonus.special,
  fullest: MineBonus.guild,
});
