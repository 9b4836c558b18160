/*
 * Updates the displays of activities: all those in the world's rules when a player enters, and a
 * single one on request.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';

export function enter(player: Player): void {
  for (const name of Object.keys(player.world.rules.displays)) updateDisplay(player, name as keyof Displays);
}

export default handlers({
  CmdDisplayCheckReqMsg(player, { actFunctionOpenRefId }) {
    // The request carries a number, which the enum's reverse mapping turns into the name of the
    // display.
    updateDisplay(player, eCARD_FUNCTION_TYPE[actFunctionOpenRefId] as keyof Displays);
  },
});
