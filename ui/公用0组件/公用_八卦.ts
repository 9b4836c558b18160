import { component, part, row, text } from '#design';
import { campPages, seal } from './camp-seal';

/** The camps in a team by their numbers, and what their unity gives. */
export default component({ width: 308, height: 54, skin: 'plate' }, [
  row({ left: 14, right: 14, centre: 'y', gap: 12, live: true }, [
    ...[2, 1, 1, 0, 0, 0].map((heroes, place) =>
      part(`com_camp${place}`, { width: 46, height: 30, pages: campPages, hidden: !heroes }, [
        seal({ width: 30, height: 30, left: 0, top: 0 }),
        text.strongOnTeal('lb_num', String(heroes), { left: 34, centre: 'y', size: 24 }),
      ]),
    ),
    text.good('lb_bonus', '攻击+8%', { size: 22 }),
  ]),
]);
