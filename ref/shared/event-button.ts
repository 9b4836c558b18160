import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';

type ButtonRow = RefRow<'functionActOpenRef'>;

/** The button of an offer or an event, which the bar of activities has while the server says so. */
export function eventButton(name: FunctionName, icon: string, order: number): ButtonRow {
  return button(name, icon, { order, tip: 0, disappear: 1 });
}

/** One that is always there, among those of the events. */
export function serviceButton(name: FunctionName, icon: string, order: number): ButtonRow {
  return button(name, icon, { order, tip: 0, disappear: 0 });
}

/** One that stays once the server has opened it, below the key that folds the buttons away. */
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
