import { column, type Design, icon, row, text } from '#design';
import { head, onOwn, rankRow } from './rank-row';

/** A row with a player's rank, name, power and score. */
export const warRankRow = (score: string): Design =>
  rankRow({ place: 'lb_rank', own: true }, [
    head('com_head', 88),
    column({ grow: 1, gap: 2 }, [
      text.strong('lb_name', '拔山客', {
        self: 'stretch',
        size: 27,
        fit: 'shrink',
        ...onOwn('strongOnTeal'),
      }),
      row({ gap: 4, height: 32, live: true }, [
        icon('战力', { size: 28 }),
        text.power('lb_power', '312.8万', onOwn('value')),
      ]),
    ]),
    text.power('lb_score', score, { width: 170, align: 'right', size: 31, fit: 'shrink', ...onOwn('value') }),
  ]);
