/*
 * Row of a task with its reward, progress and claim button, used by the draw task panel and by the
 * rewards tab of the legion screen.
 */
import { bar, claimButtons, column, component, part, picture, row, stack, text } from '#design';

/**
 * The bar's maximum of 10 fits the sample task of ten draws. The order of the states given to
 * `claimButtons` differs from the order of `pages`, so keep the names equal when changing either.
 */
export default component(
  { width: 664, height: 86, skin: 'row', pages: { 状态: ['可领取', '未达成', '已领取'] } },
  [
    row({ padding: [0, 14, 0, 10], gap: 14 }, [
      part('com_cell', { width: 70, height: 70, skin: 'cell', quality: 'purple' }, [
        picture('icon', '道具_兵书', { width: 44, height: 44, centre: 'both' }),
        text.count('text_count', '5', { right: 5, bottom: 1 }),
      ]),
      column({ grow: 1, gap: 2 }, [
        text.strong('text_name', '累计抽奖10次', { size: 24 }),
        bar('bar', '', { max: 10, numbers: true }),
      ]),
      stack(
        { width: 142, height: 64 },
        claimButtons({
          state: ['状态', ['未达成', '可领取', '已领取']],
          wait: 'btn_wait',
          get: 'btn_get',
          isSmall: true,
        }),
      ),
    ]),
  ],
);
