import { button, type Design, icon, list, row, shape, stack, text } from '#design';
import { goodsCell } from '../offers/goods';
import { fairPage } from './fair-page';
import type { Fair } from './fairs';

/** The player's fair coins, what they buy, and a button to the shop. */
export const exchangePage = (fair: Fair): Design =>
  fairPage(
    fair,
    'exchange',
    {
      height: 760,
      low: true,
      over: [
        shape('halo', { centre: 'x', bottom: 736, width: 360, height: 360, alpha: 0.95 }),
        icon('loader_res', fair.coin, { size: 180, centre: 'x', bottom: 850 }),
        row({ centre: 'x', bottom: 780, height: 60, skin: 'pill', padding: [0, 30], gap: 10, live: true }, [
          text.onTeal('拥有', { size: 28 }),
          text.number('text_resNum', '3,260', { size: 46 }),
        ]),
      ],
    },
    [
      stack({ left: 16, right: 16, bottom: 278, height: 326, skin: fair.entry }, [
        text.strong('可兑换奖励', { centre: 'x', top: 20, size: 28 }),
        list('list_item', goodsCell, {
          left: 34,
          right: 30,
          top: 58,
          bottom: 20,
          layout: 'wrap',
          gap: 24,
          crossGap: 12,
          padding: [10, 0, 10, 2],
        }),
      ]),
      button('btn_go', '前往兑换', {
        size: 'big',
        centre: 'x',
        bottom: 152,
        width: 460,
        height: 110,
        badge: true,
      }),
    ],
  );
