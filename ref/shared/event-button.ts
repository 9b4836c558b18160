import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';

type ButtonRow = RefRow<'functionActOpenRef'>;

/** Button of an event or offer. It is visible while the server displays it. */
export function eventButton(name: FunctionName, icon: string, order: number): ButtonRow {
  return button(name, icon, { order, tip: 0, disappear: 1 });
}

/** Button among those of the events that is always visible. */
export function serviceButton(name: FunctionName, icon: string, order: number): ButtonRow {
  return button(name, icon, { order, tip: 0, disappear: 0 });
}

/** Button that stays visible once the server has displayed it. It is below the button that collapses the others. */
export function lastingButton(name: FunctionName, icon: string, order: number): ButtonRow {
  return button(name, icon, { order, tip: 1, disappear: 1 });
}

function button(
  name: FunctionName,
  icon: string,
  place: Pick<ButtonRow, 'order' | 'tip' | 'disappear'>,
): ButtonRow {
  return { refId: eCARD_FUNCTION_TYPE[name], key: name, icon: `活动_${icon}`, ...place };
}
