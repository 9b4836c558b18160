import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Displays } from './activities';
import type { Player } from './player';

/** Tells a player's client whether a function has a button on the bar of activities now, and until when. */
export function renewDisplay(player: Player, name: keyof Displays): void {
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

/** The same where a button may have come or gone since: to be called in `afterRequest`. */
export function followDisplay(player: Player, name: keyof Displays): void {
  const { display = false } = player.records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE[name]) ?? {};
  if (display !== !!player.world.rules.displays[name]?.(player)) renewDisplay(player, name);
}
