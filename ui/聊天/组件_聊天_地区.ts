/*
 * Stacks the chat from back to front: background, messages, partner strip, input bar, and last the
 * panel that opens above the bar. Three page settings steer it: 私聊 adds the partner strip and
 * shortens the list, 聊天输入 swaps the input for a note, and 加号页面 opens the panel. Positions are
 * derived from the two heights below, so bar, list and panel stay joined.
 */
import {
  button,
  component,
  customButton,
  type Element,
  emptyNote,
  input,
  list,
  noYes,
  part,
  row,
  shape,
  tab,
  text,
} from '#design';
import { inset } from '../公用0组件/cell';
import { campFire } from './camp-fire';

/**
 * The message list ends at this height and the panel starts there. In a private chat the list also
 * gives up 66 at the top: 1092 - 98 - 66 = 928.
 */
const barHeight = 98;
/**
 * Holds the tabs above the goods. The tabs start at 98 + 346 - 76 = 368 from the bottom, and a
 * goods list ends at 108 + 254 = 362, which leaves a gap of 6.
 */
const panelHeight = 346;
const hiddenShown = ['隐藏', '显示'] as const;
/**
 * The position gives the button's number, btn_1 to btn_3, in the same order as list_add_1 to
 * list_add_3.
 */
const kinds = ['表情', '装备', '道具'];
/**
 * Spread into each element of the panel, including the block over the messages, so that they
 * appear and vanish together.
 */
const adding = { on: { 加号页面: '显示' } };

/**
 * The three lists lie in the same place, and only page 1 starts visible. Each also carries the
 * panel's condition.
 */
const goods = (page: number, item: string, gap: number): Element =>
  list(`list_add_${page}`, item, {
    left: 20,
    right: 20,
    bottom: barHeight + 10,
    height: panelHeight - 92,
    layout: 'wrap',
    align: 'centre',
    gap,
    crossGap: gap,
    padding: [6, 0, 6, 0],
    hidden: page > 1,
    ...adding,
  });

/** Messages of a channel, and an input for new ones. */
export default component(
  {
    width: 720,
    height: 1092,
    pages: {
      加号页面: hiddenShown,

      私聊: noYes,
      聊天输入: ['显示', '隐藏'],
    },
  },
  [
    campFire(barHeight),
    list('list_chat', 'ui://聊天/组件_聊天_左', {
      left: 0,
      right: 0,
      top: 0,
      bottom: barHeight,
      padding: [14, 0, 14, 0],
      header: 'ui://公用0组件/公用_组件_下拉刷新',
      when: { 私聊: { 是: { y: 66, height: 1092 - barHeight - 66 } } },
    }),
    emptyNote('还没有人说话，来开个头吧', { name: 'lb_empty', top: 200, centre: 'x' }),

    part('com_partner', { left: 0, right: 0, top: 0, height: 66, skin: 'strip', on: { 私聊: '是' } }, [
      customButton('btn_contacts', { left: 16, centre: 'y', height: 48, width: 150 }, [
        text.link('title', '全部私聊', { left: 0, centre: 'y', size: 25 }),
      ]),
      text.strongOnTeal('lb_partner', '南风知意', { centre: 'both', size: 28 }),
    ]),

    shape('strip', { left: 0, right: 0, bottom: 0, height: barHeight }),
    row({ left: 16, right: 16, bottom: 14, height: 70, gap: 12, on: { 聊天输入: '显示' } }, [
      customButton('btn_add', { width: 62, height: 62 }, [shape('squarePlus', inset(0))]),
      input('input_send', '说点什么……', { grow: 1, height: 62, maxLength: 80 }),
      button('btn_send', '发送', { width: 138, height: 66 }),
    ]),
    text.secondOnTeal('lb_closed', '这里只有告示', {
      centre: 'x',
      bottom: 32,
      size: 25,
      on: { 聊天输入: '隐藏' },
    }),

    part('block', { left: 0, right: 0, top: 0, bottom: barHeight, ...adding }, []),
    shape('panel', { left: 8, right: 8, bottom: barHeight, height: panelHeight, ...adding }),
    part(
      'com_add_panel_tab',
      {
        left: 24,
        right: 24,
        bottom: barHeight + panelHeight - 76,
        height: 60,
        pages: { 标签: kinds },
        ...adding,
      },
      [
        row(
          { ...inset(0), gap: 10 },
          kinds.map((kind, at) => tab.strip(`btn_${at + 1}`, kind, { picks: ['标签', kind], grow: 1 })),
        ),
      ],
    ),
    text.second('lb_nothing', '行囊中暂无此类物品', {
      centre: 'x',
      bottom: barHeight + 130,
      size: 26,
      hidden: true,
      ...adding,
    }),
    goods(1, 'ui://聊天/组件_聊天_表情', 4),
    goods(2, 'ui://公用0组件/公用_道具_all', 10),
    goods(3, 'ui://公用0组件/公用_道具_all', 10),
  ],
);
