import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Display, Displays, FunctionName } from './activities';
import type { Player } from './player';

/** Whether a player finds the button of a function later only, whatever the function itself says. */
export function isHeldBack(player: Player, name: FunctionName): boolean {
  return player.world.rules.holdsBack.some(holdsBack => holdsBack(player, name));
}

/** Tells a player's client whether a function has a button on the bar of activities now, and until when. */
export function renewDisplay(player: Player, name: keyof Displays): void {
  if (!player.world.rules.displays[name]) return;
  const shown = shownTo(player, name);
  player.records.CmdDisplayVO.put({
    actFunctionOpenRefId: eCARD_FUNCTION_TYPE[name],
    display: !!shown,
    endTime: shown?.endTime,
    extend: shown?.extend,
  });
}

/** The same where a button may have come or gone since: to be called in `afterRequest`. */
export function followDisplay(player: Player, name: keyof Displays): void {
  const { display = false } = player.records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE[name]) ?? {};
  if (display !== !!shownTo(player, name)) renewDisplay(player, name);
}

function shownTo(player: Player, name: keyof Displays): Display | undefined {
  return isHeldBack(player, name) ? undefined : player.world.rules.displays[name]?.(player);
}
