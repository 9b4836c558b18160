import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { Player } from '#sandbox/core/player';
import { buttonOf, type Display, type Displays } from './activities';
import { manualRunTime, runsNow } from './runs';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    /** Returns whether to hide a button of the bar of activities from the player, although `displays` shows it. */
    hidesButton?(player: Player, button: FunctionName): boolean;
  }
}

/** Returns whether any feature hides a button from the player. Events that were opened manually are never hidden. */
export function isButtonHidden(player: Player, name: FunctionName): boolean {
  const { rules } = player.world;
  if (!rules.hidesButton.some(hidesButton => hidesButton(player, name))) return false;
  if (manualRunTime(player.world, name)) return false;
  return !runsNow(player.world).some(({ isByHand, activity }) => isByHand && buttonOf(activity) === name);
}

/** Updates the client's record of a button on the bar of activities: whether it is displayed, and until when. */
export function updateDisplay(player: Player, name: keyof Displays): void {
  if (!player.world.rules.displays[name]) return;
  const shown = displayFor(player, name);
  player.records.CmdDisplayVO.put({
    actFunctionOpenRefId: eCARD_FUNCTION_TYPE[name],
    display: !!shown,
    endTime: shown?.endTime,
    extend: shown?.extend,
  });
}

/** Updates the record only if the button has appeared or disappeared. Meant for `afterRequest`. */
export function updateChangedDisplay(player: Player, name: keyof Displays): void {
  const { display = false } = player.records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE[name]) ?? {};
  if (display !== !!displayFor(player, name)) updateDisplay(player, name);
}

function displayFor(player: Player, name: keyof Displays): Display | undefined {
  return isButtonHidden(player, name) ? undefined : player.world.rules.displays[name]?.(player);
}
