/*
 * Lays out a panel with two rows of round buttons, which is shown while the controller 设置显示 is on
 * 展开. Both rows are `live`, and names such as `btn_tanlent` are what code looks for, so their
 * spelling has to stay.
 */
import { button, column, type Element, part, row, stack } from '#design';
import { campPages, seal } from '../公用0组件/camp-seal';
import { inset } from '../公用0组件/cell';

/** Menu with rarely used buttons. Code hides those that a hero has no use for. */
export function moreButtons(): Element {
  // The ghost button fills the whole area and comes before the panel, so a touch beside the panel
  // picks 收起 and folds the menu, while the panel's own buttons stay in reach.
  return stack({ ...inset(0), on: { 设置显示: '展开' } }, [
    button.ghost('btn_fold', { ...inset(0), picks: ['设置显示', '收起'] }),
    column({ right: 16, top: 78, width: 400, skin: 'tealPanel', padding: [16, 14], gap: 14 }, [
      row({ height: 94, gap: 10, main: 'centre', live: true }, [
        button.round('btn_rank', '排行', { icon: '排行' }),
        button.round('btn_discuss', '评论', { icon: '聊天' }),
        button.round('btn_share', '分享', { icon: '分享' }),
        button.round('btn_say', '语音', { icon: '语音' }),
      ]),
      row({ height: 94, gap: 10, main: 'centre', live: true }, [
        stack({ width: 66, height: 94 }, [
          button.round('btn_qh', '转阵营', { icon: '刷新' }),
          part(
            'com_joined',
            { right: -6, top: -4, width: 30, height: 30, pages: campPages, untouchable: true },
            [seal(inset(0))],
          ),
        ]),
        button.round('btn_goto_up_star', '升星厅', { icon: '升星' }),
        button.round('btn_reset', '重置', { icon: '重置' }),
        button.round('btn_tanlent', '天赋', { icon: '天赋', badge: true }),
        button.round('btn_awake', '觉醒', { icon: '觉醒' }),
      ]),
    ]),
  ]);
}
