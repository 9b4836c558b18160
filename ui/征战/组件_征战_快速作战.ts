/*
 * Lays out the quick battle window: a header, the possible loot, two rows of attempts and an offer
 * panel. Each attempts row comes from chance, which embeds a button from speedUp. That button
 * declares its own 免费 controller, so the two can show different states at the same time. The first
 * row passes no condition and stays visible; the second appears only on page 显示 of the dialog's
 * controller. In the loot area, the note about stage 1 shows on page 无 of 收获, in the same space as
 * the list.
 */
import {
  button,
  column,
  customButton,
  dialog,
  type Element,
  either,
  icon,
  list,
  noneSome,
  noYes,
  row,
  shape,
  stack,
  stamp,
  text,
} from '#design';
import { saleMark } from '../样板/offers/buy-button';
import { sceneHeader } from '../样板/scene-header';

/**
 * Limits the currency icon and the price to page 否. On 是 the word 免费 takes their place on the same
 * background, and on 不足 the disabled background appears with its own text.
 */
const paid = { 免费: '否' };
/**
 * Leaves out 不展示, so the offer panel is hidden on that page. Within the panel, 可激活 and 待激活 show
 * the buy button with its sale mark, while 已激活 shows the stamp instead. A new state must be added
 * both here and in the dialog's pages.
 */
const offered = { 状态: ['可激活', '待激活', '已激活'] };

/** A button with its price, or 免费 while it is free. */
const speedUp = (name: string): Element =>
  customButton(name, { width: 272, height: 92, pages: { 免费: ['是', '否', '不足'] } }, [
    shape('primary', { on: { 免费: ['是', '否'] } }),
    shape('disabled', { on: { 免费: '不足' } }),
    icon('icon', '货币_元宝', { size: 44, left: 28, top: 20, on: paid }),
    text.primary('title', '50加速', { left: 78, right: 14, top: 22, size: 32, on: paid }),
    text.primary('title2', '免费', {
      left: 20,
      right: 20,
      top: 22,
      size: 34,
      align: 'centre',
      on: { 免费: '是' },
    }),
    text.disabled('次数已用完', {
      left: 20,
      right: 20,
      top: 24,
      size: 28,
      align: 'centre',
      on: { 免费: '不足' },
    }),
  ]);

/** Remaining attempts, with the button that uses one. */
const chance = (title: string, count: string, keyName: string, on = {}): Element =>
  row({ gap: 16, padding: [0, 12], on }, [
    column({ grow: 1 }, [text.small(title), text.strong(count, '1次', { size: 30 })]),
    speedUp(keyName),
  ]);

/** Gives the idle rewards of two hours at once. An offer adds more attempts. */
export default dialog(
  '快速作战',
  {
    hug: 40,
    padding: [20, 30, 30, 30],
    pages: {
      次数: noYes,
      收获: noneSome,
      折扣: noYes,
      显示世界次数按钮: ['隐藏', '显示'],
      状态: ['不展示', '可激活', '待激活', '已激活'],
    },
  },
  [
    column({ gap: 14, live: true }, [
      sceneHeader(
        { height: 176, art: { name: 'ground/copy-ride', left: 0, top: -16, width: 582, height: 200 } },
        [
          shape('fadeSide', { left: 3, top: 3, bottom: 3, width: 470 }),
          column({ left: 24, centre: 'y', gap: 6 }, [
            text.value('立即获得2小时挂机收益', { size: 27 }),
            text.onTeal('通关越远，收益越丰厚', { size: 22 }),
          ]),
          button.help('btn_help', { right: 14, top: 14 }),
        ],
      ),
      column({ skin: 'well', padding: [10, 16, 14, 16], gap: 8 }, [
        text.small('概率获得'),
        stack({ height: 88 }, [
          text.second('通关第1关后，部队开始搜集战利品', { centre: 'both', on: { 收获: '无' } }),
          list('list_item', 'ui://征战/组件_征战_物品', {
            left: 0,
            right: 0,
            height: 88,
            layout: 'row',
            gap: 12,
          }),
        ]),
      ]),
      chance('今日剩余', 'text_count', 'btn_speedUp'),
      chance('世界等级加赠', 'text_count2', 'btn_speedUp2', { 显示世界次数按钮: '显示' }),
      column({ skin: 'tealPanel', padding: [16, 20], gap: 12, on: offered }, [
        row({ gap: 14 }, [
          icon('按钮_特权', { size: 52 }),
          column({ grow: 1 }, [
            text.value('lb_glory', '激活后，每日多1次免费快速作战', { self: 'stretch', size: 24 }),
            text.smallOnTeal('text_tips', '激活扫荡特权，每日多一次免费快速作战', { self: 'stretch' }),
          ]),
        ]),
        row({ gap: 12 }, [
          list('list_item2', 'ui://征战/组件_征战_物品', { grow: 1, layout: 'row', gap: 10, height: 88 }),
          either({ width: 150 }, [
            stack({ width: 150, height: 64, on: { 状态: ['可激活', '待激活'] } }, [
              button('btn_buy', '30', { width: 150 }),
              saleMark(),
            ]),
            stamp('已激活', { on: { 状态: '已激活' } }),
          ]),
        ]),
      ]),
    ]),
  ],
);
