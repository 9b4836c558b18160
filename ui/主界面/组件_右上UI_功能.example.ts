import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { MainUITopRight } from '#app/game/main-ui/main-ui-top-right';
import { screenExample } from '#design/example';
import { veteran } from '../武将/example-player';
import { prepareHome } from './example-home';

/** What a player finds on a busy day. */
const open = [
  ...(['YUEQIANDAO', 'HUODONGZHONGXIN', 'Privilege', 'FIRST_CHARGE', 'SIGN_IN_ACT'] as const),
  ...(['SEVEN_DAY_GOAL', 'SUMMON_HUNDRED', 'ACT_SUPER_GOD', 'RECHARGE_PREFERENCE'] as const),
  ...(['Silk_Boss', 'BossServer', 'Weekend', 'DUOBAO', 'RED_GIFT', 'WUSHENJIANGLIN'] as const),
  ...(['RECHARGE_FUND', 'dailyRecharge', 'WineHero', 'RECHARGE_RANK'] as const),
];

/** Pictures are drawn at 1_800_000_000. */
const endTime = 1_800_100_000;
for (const name of open) {
  const actFunctionOpenRefId = eCARD_FUNCTION_TYPE[name];
  veteran.player.records.CmdDisplayVO.put({ actFunctionOpenRefId, display: true, endTime });
}
veteran.world.settle();

export default screenExample(MainUITopRight, { prepare: prepareHome, typical: undefined });
