/*
 * Gives the shared `veteran` player a display record for each open event, then shows
 * MainUITopRight with them. The records are put once, when the module loads, before `prepare` can
 * run.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { MainUITopRight } from '#app/game/main-ui/main-ui-top-right';
import { screenExample } from '#design/example';
import { encode } from '#sandbox/core/wire';
import { veteran } from '../武将/example-player';
import { prepareHome } from './example-home';

/** Events and offers of a busy day. */
const open = [
  ...(['YUEQIANDAO', 'HUODONGZHONGXIN', 'Privilege', 'FIRST_CHARGE', 'SIGN_IN_ACT'] as const),
  ...(['SEVEN_DAY_GOAL', 'SUMMON_HUNDRED', 'ACT_SUPER_GOD', 'RECHARGE_PREFERENCE'] as const),
  ...(['Weekend', 'DUOBAO', 'RED_GIFT', 'WUSHENJIANGLIN'] as const),
  ...(['RECHARGE_FUND', 'dailyRecharge', 'WineHero', 'RECHARGE_RANK'] as const),
];

/** Later than the time at which pictures are taken, which is 1_800_000_000. */
const endTime = 1_800_100_000;
for (const name of open) {
  const actFunctionOpenRefId = eCARD_FUNCTION_TYPE[name];
  veteran.player.records.CmdDisplayVO.put({ actFunctionOpenRefId, display: true, endTime });
}

/** Two adjacent events whose countdown is followed by a word. */
const [begins, ends] = [1_799_999_000_000, 1_800_004_348_000];
/**
 * These times are in milliseconds. The phase began 1000 seconds before the pictures are taken and
 * ends 4348 seconds after, so 1:12:28 remains.
 */
const phases = encode('CmdJiuZhouAllIconStatus', {
  status: [{ status: 2, beginTime: begins, endTime: ends }],
});
const war = encode('CmdDisplayExtendGuildwar', { status: 20 });
for (const [name, clazzName, message] of [
  ['jiuzhouzhulu', 'CmdJiuZhouAllIconStatus', phases],
  ['Guildwar', 'CmdDisplayExtendGuildwar', war],
] as const) {
  // Unlike the records above, these carry an encoded message in `extend`, with the name of its
  // class. `endTime` is in seconds, hence the division by 1000.
  veteran.player.records.CmdDisplayVO.put({
    actFunctionOpenRefId: eCARD_FUNCTION_TYPE[name],
    display: true,
    endTime: ends / 1000,
    extend: { clazzName, message },
  });
}
// Comes after the last `put`, so that one flush covers both loops.
veteran.world.flush();

export default screenExample(MainUITopRight, { prepare: prepareHome, typical: undefined });
