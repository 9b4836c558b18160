import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fillCell, showGoods } from '../goods/show-goods';

type DayState = 'closed' | 'open' | 'taken';

/** A day of something that pays out day by day. */
interface Day {
  /** 1 for the first. */
  day: number;
  goods: readonly Goods[];
  state: DayState;
  /** Where a tap on a day chooses it: whether the screen tells more of this one now. */
  isChosen?: boolean;
  /** What it is called: "第{0}天" unless it is said. */
  title?: string;
}

/** What designs call the parts of a day. */
const names = { title: ['lb_day', 'text_day'], goods: ['com_icon', 'list_item', 'list'] };
const pages = { closed: '不可领取', open: '可领取', taken: '已领取' } as const;

/**
 * Fills the cell of a day: which one it is, what it brings, and whether that can be taken.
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

/** How a day stands when so many days are due, and so many of them taken. They are taken in their order. */
export function dayState(day: number, due: number, taken: number): DayState {
  if (day <= taken) return 'taken';
  return day <= due ? 'open' : 'closed';
}
