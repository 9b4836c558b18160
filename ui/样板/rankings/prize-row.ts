import { component, type Design, either, row, shape, text } from '#design';
import { honour, prizes } from './prizes';

/** A row with a range of ranks and their rewards. */
export const prizeRow = ({ goods = 'list_reward', width = 688 } = {}): Design =>
  component({ width, height: 124, pages: { 排名: ['1', '2', '3', '其他'] } }, [
    shape('row', { when: { 排名: { 1: { skin: 'row1' }, 2: { skin: 'row2' }, 3: { skin: 'row3' } } } }),
    ...honour(['1', '2', '3', '其他']),
    row({ left: 12, right: 12, top: 0, bottom: 0, gap: 16 }, [
      either({ width: 96, height: 76 }, [
        text.power('text_rank', '4-10', {
          width: 96,
          align: 'centre',
          fit: 'shrink',
          size: 29,
          on: { 排名: '其他' },
        }),
        shape('medal1', {
          width: 60,
          height: 76,
          on: { 排名: ['1', '2', '3'] },
          when: { 排名: { 2: { skin: 'medal2' }, 3: { skin: 'medal3' } } },
        }),
      ]),
      prizes(goods),
    ]),
  ]);
