import { component, part, row, text } from '#design';
import { campPages, seal } from './camp-seal';

/** Number of heroes of each camp in a team, and the bonus for it. */
export default component({ width: 308, height: 54, skin: 'plate' }, [
  row({ left: 10, right: 10, centre: 'y', main: 'centre', gap: 5, live: true }, [
    ...[2, 1, 1, 0, 0, 0].map((heroes, place) =>
      part(`com_camp${place}`, { width: 43, height: 30, pages: campPages, hidden: !heroes }, [
        seal({ width: 27, height: 27, left: 0, top: 1 }),
        text.strongOnTeal('lb_num', String(heroes), { left: 29, centre: 'y', size: 23 }),
      ]),
    ),
    text.good('lb_bonus', '攻击+8%', { size: 21 }),
  ]),
]);
