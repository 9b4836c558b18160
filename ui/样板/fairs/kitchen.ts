/*
 * Builds the cooking page of a fair, the tab where a dish is made, and the window that previews
 * its possible rewards. The page only reserves `tabPage`; `cookingTab` has the same height of 626,
 * so the two numbers must change together. The page's parts are placed from the lower edge:
 * `tabPage` ends at 134 + 626 = 760, the tab strips reach from 766 to 830, and the steamer stands
 * at 834. A taller tab therefore moves the strips and the steamer too. Name and title come from
 * the fair's `dumplings` entry, which is optional, hence the fallbacks.
 */
import {
  button,
  column,
  component,
  type Design,
  dialog,
  list,
  part,
  picture,
  row,
  slider,
  stack,
  tab,
  text,
  use,
} from '#design';
import { goodsCell } from '../offers/goods';
import { fairPage } from './fair-page';
import type { Fair } from './fairs';

/** Page for cooking. The tabs 制作 and 材料 show their content in `tabPage`. */
export const kitchenPage = (fair: Fair): Design =>
  fairPage(
    fair,
    'dumplings',
    {
      height: 540,
      low: true,
      pages: { 页签: ['制作', '材料'] },
      over: [picture(fair.steamer, { centre: 'x', bottom: 834, width: 420, height: 290 })],
    },
    [
      row({ left: 16, right: 16, bottom: 766, height: 64, gap: 12 }, [
        tab.strip('btn_make', fair.pages.dumplings?.name ?? '', {
          grow: 1,
          height: 64,
          picks: ['页签', '制作'],
          badge: true,
        }),
        tab.strip('btn_get', '获取材料', { grow: 1, height: 64, picks: ['页签', '材料'], badge: true }),
      ]),
      part('tabPage', { left: 0, right: 0, bottom: 134, height: 626 }, []),
    ],
  );

/** Ingredients, amount and a preview of what the dish may contain. */
export const cookingTab = (fair: Fair): Design =>
  component({ width: 720, height: 626, hue: fair.hue }, [
    stack({ left: 16, right: 16, top: 6, height: 412, skin: fair.entry }, [
      text.strong('所需材料', { centre: 'x', top: 22, size: 28 }),
      list('list_item', goodsCell, {
        left: 40,
        right: 40,
        top: 66,
        height: 126,
        layout: 'row',
        align: 'centre',
        gap: 30,
      }),
      row({ left: 40, right: 40, top: 204, height: 64, gap: 16 }, [
        button.minus('btn_less'),
        slider('slider', { grow: 1, value: 5, max: 12 }),
        button.plus('btn_more'),
        row({ skin: 'input', width: 110, height: 52, main: 'centre' }, [
          text.strong('lb_num', '5', { size: 30 }),
        ]),
      ]),
      row({ left: 36, right: 36, top: 290, height: 100, gap: 16 }, [
        use('com_item', goodsCell, { width: 92, height: 92 }),
        text.strong('text_name', fair.pages.dumplings?.title ?? '', { grow: 1, size: 28 }),
        button.second('btn_preview', '奖励预览', { width: 180, height: 72 }),
      ]),
    ]),
    row({ left: 24, right: 24, bottom: 44, height: 112, gap: 16 }, [
      button.second('btn_open', '打开', { size: 'middle', width: 210, height: 98, badge: true }),
      button('btn_make', '制作', { size: 'big', grow: 1, height: 112, badge: true }),
    ]),
  ]);

/**
 * Takes only the hue and the steamer from the fair, so it works without a `dumplings` page. The
 * steamer is the picture of `kitchenPage` at a smaller size: 420 × 290 scaled to a width of 260
 * gives a height of about 179. Change both sizes in the same ratio.
 */
export const previewWindow = ({ hue, steamer }: Fair): Design =>
  dialog('奖励预览', { hue, live: true, gap: 14, padding: [14, 34, 34, 34] }, [
    picture(steamer, { self: 'centre', width: 260, height: 179 }),
    text('text_tips', '打开后随机获得以下奖励之一', { self: 'stretch', align: 'centre', size: 26 }),
    column({ skin: 'well', live: true }, [
      list('list_item', goodsCell, {
        height: 284,
        layout: 'wrap',
        align: 'centre',
        gap: 32,
        crossGap: 20,
        padding: [20, 12, 16, 12],
        shrinks: true,
      }),
    ]),
  ]);
