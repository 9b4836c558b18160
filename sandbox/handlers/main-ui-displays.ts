import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Player } from '../player';
import { handlers } from '../rules';
import { encode } from '../wire';

const day = 86_400;

/** The offers and events for which the main screen has a button now. */
const shown = [
  eCARD_FUNCTION_TYPE.FIRST_CHARGE,
  eCARD_FUNCTION_TYPE.SEVEN_DAY_GOAL,
  eCARD_FUNCTION_TYPE.SIGN_IN_ACT,
];

export function enter(player: Player): void {
  for (const actFunctionOpenRefId of shown) {
    player.records.CmdDisplayVO.put({ actFunctionOpenRefId, display: true });
  }
  renewSuperGift(player);
}

export default handlers({
  CmdDisplayCheckReqMsg(player, { actFunctionOpenRefId }) {
    if (actFunctionOpenRefId === eCARD_FUNCTION_TYPE.SUPER_GIFT) renewSuperGift(player);
  },
});

/** Two packs are on sale, one for a day and one for three. When the later one is over, there are new ones. */
function renewSuperGift({ records, world }: Player): void {
  const last = records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE.SUPER_GIFT);
  if (last && last.endTime > world.seconds) return;
  const items = [1, 3].map((days, index) => ({ refId: index + 1, endTime: world.seconds + days * day }));
  records.CmdDisplayVO.put({
    actFunctionOpenRefId: eCARD_FUNCTION_TYPE.SUPER_GIFT,
    display: true,
    endTime: items[1].endTime,
    extend: {
      clazzName: 'CmdDisplayExtendTehuilibao',
      message: encode('CmdDisplayExtendTehuilibao', { items }),
    },
  });
}
