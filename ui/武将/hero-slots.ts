/*
 * Builds two pages of the controller 标签, each with a heading, three slots and a row of shop
 * buttons at the bottom. Books compute their own positions because the third one depends on 战法位置,
 * while weapons leave theirs to the row.
 */
import { button, column, type Element, row, shape, stack, text, use } from '#design';

/** Pages with the hero's books of war and divine weapons. */
export const heroSlots = (): Element[] => [
  places('兵书', '研读兵书，习得战法', '按钮_战法说明', [
    stack({ height: 252 }, [0, 1, 2].map(book)),
    row({ grow: 1, gap: 12, cross: 'end' }, [
      button.second('btn_see', '战法总览', { size: 'middle', grow: 1, icon: '兵书' }),
      button('btn_shop', '兵书商城', { size: 'middle', grow: 1 }),
    ]),
  ]),
  places('神兵', '佩戴神兵，激发专属之力', '按钮_神兵_说明', [
    row({ gap: 8, main: 'between' }, [0, 1, 2].map(weapon)),
    row({ grow: 1, cross: 'end' }, [
      button('btn_immportals_shop', '神兵商城', { size: 'middle', grow: 1, icon: '商城' }),
    ]),
  ]),
];

/** Two slots are centred. With three slots, they fill the row. */
const book = (at: number): Element =>
  use(`war${at}`, 'ui://武将/组件_武将信息_兵书位', {
    left: 116 + 232 * at,
    top: 0,
    when: { 战法位置: { 三: { x: 16 + 232 * at } } },
    on: { 标签: '兵书', ...(at === 2 && { 战法位置: '三' }) },
  });

const weapon = (at: number): Element => use(`immportals_${at}`, 'ui://武将/组件_武将信息_神兵位');

/**
 * The heading takes 46 of the height of 424, and a gap 12, which leaves 366. On the page of books,
 * 252 for the slots and another gap leave 102 for the buttons.
 */
function places(page: string, subtitle: string, help: string, content: readonly Element[]): Element {
  return column({ left: 16, right: 16, bottom: 116, height: 424, gap: 12, on: { 标签: page } }, [
    row({ height: 46, gap: 12 }, [
      text.title(page, { size: 32 }),
      shape('flankRight', { width: 88, height: 14 }),
      text.secondOnTeal(subtitle, { grow: 1, size: 22 }),
      button.help(help),
    ]),
    ...content,
  ]);
}
