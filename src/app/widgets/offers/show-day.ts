import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fillCell, showGoods } from '../goods/show-goods';

type DayState = 'closed' | 'open' | 'taken';

/** A day of a reward calendar, such as daily sign-in rewards. */
interface Day {
  /** From 1. */
  day: number;
  goods: readonly Goods[];
  state: DayState;
  /** For calendars where a tap selects a day: whether this one is selected. */
  isChosen?: boolean;
  /** Default: "第{0}天". */
  title?: string;
}

/** Names of a day's parts in the designs. */
const names = { title: ['lb_day', 'text_day'], goods: ['com_icon', 'list_item', 'list'] };
const pages = { closed: '不可领取', open: '可领取', taken: '已领取' } as const;

/**
 * Fills the cell of a day with its number, its rewards and their state.
 *
 * ```ts
 * showDay(this.com.tm2(`com_node${day}`), { day, goods: card.perDayReward[day], state: dayState(day, due, taken) });
 * ```
 */
export function showDay(com: Component, shown: Day): void {
  const { day, goods, state, isChosen, title = '第{0}天' } = shown;
  const child = (part: keyof typeof names) => names[part].map(name => com.find(name)).find(Boolean);
  const words = child('title');
  if (words) words.text = StringUtil.format(FW.G_W(title), day);
  const cell = child('goods');
  if (cell instanceof List) showGoods(cell, goods);
  else if (cell && goods[0]) fillCell(cell, goods[0], isChosen === undefined);

  com.controllers.get('状态')?.setSelectedPage(pages[state]);
  const turn = (name: string, isOn: boolean) => com.controllers.get(name)?.setSelectedPage(isOn);
  turn('选中', !!isChosen);
  turn('红点', state === 'open');
  turn('可领取', state === 'open');
  for (const name of ['已领取', '已购买']) turn(name, state === 'taken');
}

/**
 * Returns the state of a day's reward. Days are claimed in order.
 *
 * @param due - number of days whose rewards are unlocked
 * @param taken - number of claimed rewards
 */
export function dayState(day: number, due: number, taken: number): DayState {
  if (day <= taken) return 'taken';
  return day <= due ? 'open' : 'closed';
}
