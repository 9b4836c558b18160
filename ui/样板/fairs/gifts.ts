/*
 * Builds a fair's gift page from three designs: the page with two tab strips, the list shown
 * inside it, and the row for one pack. Both strips pick a page of the controller 页签, and the list
 * gets its row design by name through `entry`.
 */
import { component, type Design, list, noneSome, noYes, part, row, stamp, tab, text } from '#design';
import { buyButton, saleMark } from '../offers/buy-button';
import { fairPage } from './fair-page';
import { fairRow } from './fair-row';
import type { Fair } from './fairs';

/** Packs of the whole fair and packs of the day. Each tab shows its list in `tabPage`. */
export const giftPage = (fair: Fair): Design =>
  fairPage(fair, 'gift', { height: 400, pages: { 页签: ['庆典', '每日'] } }, [
    row({ left: 16, right: 16, top: 316, height: 64, gap: 12 }, [
      tab.strip('btn_activity', '庆典礼包', { grow: 1, height: 64, picks: ['页签', '庆典'], badge: true }),
      tab.strip('btn_daily', '每日礼包', { grow: 1, height: 64, picks: ['页签', '每日'], badge: true }),
    ]),
    part('tabPage', { left: 0, right: 0, top: 386, bottom: 134 }, []),
  ]);

/**
 * The height 760 matches `tabPage` in `giftPage` on a screen 1280 high: 1280 − 386 − 134 = 760.
 */
export const giftList = (_fair: Fair, entry: string): Design =>
  component({ width: 720, height: 760 }, [
    list('list', entry, { left: 14, right: 14, top: 0, bottom: 0, gap: 6, padding: [4, 0, 16, 0] }),
  ]);

/**
 * 已购买 swaps the buy button for the stamp. The sale mark needs two conditions, so a discounted pack
 * loses it once bought.
 */
export const giftEntry = ({ entry, hue }: Fair): Design =>
  fairRow({
    skin: entry,
    hue,
    pages: { 已购买: noYes, 折扣: noYes },
    goal: [text.power('text_limitNum', '限购3', { size: 26 })],
    goods: 'list_item',
    buttons: [
      buyButton('btn_buy', '￥30', {
        width: 160,
        centre: 'both',
        sale: false,
        badge: noneSome,
        on: { 已购买: '否' },
      }),
      saleMark({ left: -8, top: -8, on: { 折扣: '是', 已购买: '否' } }),
      stamp.gone('已购买', { centre: 'both', on: { 已购买: '是' } }),
    ],
  });
