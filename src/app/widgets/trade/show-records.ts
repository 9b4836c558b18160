import type { CmdShopRecord } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

const lineHeight = 40;

interface Day {
  moment: number;
  lines: string[];
}

/**
 * Shows a history of the player's rewards, grouped by day. The list's rows are designed like `recordDay` of
 * ui/商店/record-day.ts.
 *
 * @param write - returns the text for an entry, which follows the time
 */
export function showRecords(
  list: List,
  records: readonly CmdShopRecord[],
  write: (goods: Goods, record: CmdShopRecord) => string,
): void {
  const days = new Map<number, Day>();
  for (const record of records) {
    const moment = TimeUtil.getNowDayZero(record.time * 1000);
    const day = days.get(moment) ?? { moment, lines: [] };
    const time = TimeUtil.timeStringHourMin(record.time * 1000);
    const goods = record.reward.tlCmdGoods;
    day.lines.push(...goods.map(entry => `${time} ${write(entry, record)}`));
    days.set(moment, day);
  }
  list.init(undefined, showDay);
  list.update([...days.values()]);
}

/** Fits the height of a day to its lines. */
function showDay(_index: number, row: Component, { moment, lines }: Day): void {
  row.tm('lb_date').text = TimeUtil.time3String(moment);
  const list = row.tm('list', List);
  list.setSize(list.width, lines.length * lineHeight);
  list.init(undefined, (_index, line: Component, text: string) => {
    line.tm('lb_text').text = text;
  });
  list.update(lines);
}
