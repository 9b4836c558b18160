import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { MainUITopRight } from '#app/game/main-ui/main-ui-top-right';
import { screenExample } from '../../design/example';
import { veteran } from '../武将/example-player';
import { prepareHome } from './example-home';

/** What a player finds after some days. */
const open = [
  ...(['YUEQIANDAO', 'HUODONGZHONGXIN', 'Privilege', 'FIRST_CHARGE', 'SIGN_IN_ACT'] as const),
  ...(['SEVEN_DAY_GOAL', 'SUMMON_HUNDRED', 'ACT_SUPER_GOD', 'RECHARGE_PREFERENCE'] as const),
];

for (const name of open) {
  const actFunctionOpenRefId = eCARD_FUNCTION_TYPE[name];
  veteran.player.records.CmdDisplayVO.put({ actFunctionOpenRefId, display: true });
}
veteran.world.settle();

export default screenExample(MainUITopRight, { prepare: prepareHome, typical: undefined });
