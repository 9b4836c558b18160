import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { Player } from '#sandbox/core/player';
import { buttonOf, type Display, type Displays } from './activities';
import { runsNow, timeByHand } from './runs';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    /** Whether a player is to find the button of an offer or an event later than it says itself. */
    holdsBack?(player: Player, button: FunctionName): boolean;
  }
}

/**
 * Whether a player finds the button of a function later only, whatever the function itself says. What was opened by hand
 * everybody finds.
 */
export function isHeldBack(player: Player, name: FunctionName): boolean {
  const { rules } = player.world;
  if (!rules.holdsBack.some(holdsBack => holdsBack(player, name))) return false;
  if (timeByHand(player.world, name)) return false;
  return !runsNow(player.world).some(({ isByHand, activity }) => isByHand && buttonOf(activity) === name);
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
