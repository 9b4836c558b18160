import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Displays } from '../activities';
import { renewDisplay } from '../displays';
import type { Player } from '../player';
import { handlers } from '../rules';

export function enter(player: Player): void {
  for (const name of Object.keys(player.world.rules.displays)) renewDisplay(player, name as keyof Displays);
}

export default handlers({
  CmdDisplayCheckReqMsg(player, { actFunctionOpenRefId }) {
    renewDisplay(player, eCARD_FUNCTION_TYPE[actFunctionOpenRefId] as keyof Displays);
  },
});
