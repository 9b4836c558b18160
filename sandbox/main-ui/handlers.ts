import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import type { Displays } from '#sandbox/events/activities';
import { renewDisplay } from '#sandbox/events/displays';

export function enter(player: Player): void {
  for (const name of Object.keys(player.world.rules.displays)) renewDisplay(player, name as keyof Displays);
}

export default handlers({
  CmdDisplayCheckReqMsg(player, { actFunctionOpenRefId }) {
    renewDisplay(player, eCARD_FUNCTION_TYPE[actFunctionOpenRefId] as keyof Displays);
  },
});
