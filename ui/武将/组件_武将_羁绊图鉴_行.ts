/*
 * Lays out one row of the bond codex: the hero's portrait and name on the left, four condition
 * slots to their right.
 */
import { component, shape, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';
import { trayWidth } from '../样板/gear/candidate';

const size = 88;

/**
 * Slots advance by 104 (88 plus a gap of 16): `at` 0 gives `item_1` at 176, `at` 3 gives `item_4`
 * at 488.
 */
const place = (at: number) =>
  use(`item_${at + 1}`, 'ui://武将/组件_武将_羁绊图鉴_位', {
    left: 176 + at * (size + 16),
    top: 16,
    untouchable: true,
  });

/** A hero with the conditions of his bonds. */
export default component({ width: trayWidth, height: 150, hue: 345, as: 'button' }, [
  shape('tray', inset(0)),
  use('com_hero', 'ui://公用0组件/公用_武将头像框', { left: 24, top: 10, untouchable: true }),
  stack({ left: 10, width: 132, bottom: 4, height: 32 }, [
    text.strongOnTeal('lb_name', '赵云', { ...inset(0), align: 'centre', fit: 'shrink', size: 24 }),
  ]),
  ...[0, 1, 2, 3].map(place),
]);
