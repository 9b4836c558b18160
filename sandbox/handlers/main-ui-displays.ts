/*
 * Renews all displays that the rules know when a player enters, and a single one when the client
 * asks. The client sends a number, which the enum turns back into the display's name.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Displays } from '../activities';
import type { Player } from '../core/player';
import { handlers } from '../core/rules';
import { renewDisplay } from '../displays';

export function enter(player: Player): void {
  for (const name of Object.keys(player.world.rules.displays)) renewDisplay(player, name as keyof Displays);
}

export default handlers({
  CmdDisplayCheckReqMsg(player, { actFunctionOpenRefId }) {
    renewDisplay(player, eCARD_FUNCTION_TYPE[actFunctionOpenRefId] as keyof Displays);
  },
});
