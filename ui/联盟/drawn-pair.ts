/*
 * Draws two opposing guilds as mirrored halves, with an emblem between them and the state of their
 * war at the bottom. drawnPair calls side once for each half and passes both the same form, so
 * that names, servers and ranks line up.
 */
import { type Element, either, shape, stack, text } from '#design';
import { inset } from '../公用0组件/cell';

/**
 * The state labels in drawnPair select by these page names, so a renamed page has to change there
 * too.
 */
export const pairPages = { 状态: ['进行中', '未开始', '已结束'] };

interface Form {
  height: number;
  /** Font size of the guilds' names. */
  size: number;
  /** Size of the emblem between them. */
  token: number;
}

const side = (at: 1 | 2, { height, size, token }: Form): Element => {
  const align = at === 1 ? 'left' : 'right';
  // In a component 688 wide the halves meet in the middle. An emblem of 80 reaches 40 into each
  // half, and inner = 48 stops the text 8 before it.
  const [outer, inner] = [22, token / 2 + 8];
  const textPlace = at === 1 ? { left: outer, right: inner } : { left: inner, right: outer };
  // The name's box ends at middle - size * 1.3 + size * 1.4, which is middle + size * 0.1, just
  // where the server's box begins. Change these factors together.
  const middle = height / 2;
  return stack({ ...(at === 1 ? { left: 0 } : { right: 0 }), top: 0, width: 344, height }, [
    shape('contestHeader', { ...inset(0), hue: at === 1 ? 205 : 4 }),
    text.card(`lb_name_${at}`, '常山义从', {
      ...textPlace,
      top: middle - size * 1.3,
      height: size * 1.4,
      align,
      size,
    }),
    text.onTeal(`lb_server_${at}`, '【S12】', {
      ...textPlace,
      top: middle + size * 0.1,
      height: 34,
      align,
      size: 22,
    }),
    text.value(`lb_rank_${at}`, '', { ...textPlace, bottom: 4, height: 24, align, size: 20 }),
  ]);
};

/**
 * Two guilds that are matched against each other, with the state of their war. The component needs {@link pairPages}.
 */
export const drawnPair = (form: Form): readonly Element[] => {
  const { height, token } = form;
  // The pill and its labels share this box, which keeps the text on the pill.
  const state = { centre: 'x', bottom: 0, width: 104, height: 32 } as const;
  return [
    side(1, form),
    side(2, form),
    shape('versus', { centre: 'x', top: height / 2 - token / 2 - 8, width: token, height: token }),
    text.title('战', { centre: 'x', top: height / 2 - token * 0.28 - 8, size: Math.round(token * 0.4) }),
    shape('pill', state),
    either(state, [
      text.good('进行中', { size: 20, on: { 状态: '进行中' } }),
      text.value('未开始', { size: 20, on: { 状态: '未开始' } }),
      text.onTeal('已结束', { size: 20, on: { 状态: '已结束' } }),
    ]),
  ];
};
