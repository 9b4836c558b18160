import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Displays } from '../activities';
import type { Player } from '../player';
import { handlers } from '../rules';

export function enter(player: Player): void {
  for (const name of Object.keys(player.world.rules.displays)) renew(player, name as keyof Displays);
}

export default handlers({
  CmdDisplayCheckReqMsg(player, { actFunctionOpenRefId }) {
    renew(player, eCARD_FUNCTION_TYPE[actFunctionOpenRefId] as keyof Displays);
  },
});

function renew(player: Player, name: keyof Displays): void {
  const tell = player.world.rules.displays[name];
  if (!tell) return;
  const shown = tell(player);
  player.records.CmdDisplayVO.put({
    actFunctionOpenRefId: eCARD_FUNCTION_TYPE[name],
    display: !!shown,
    endTime: shown?.endTime,
    extend: shown?.extend,
  });
}
