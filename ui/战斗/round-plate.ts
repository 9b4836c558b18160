import { column, type Element, loader, part, row, shape, stack, text } from '#design';

/** Current round, and the damage bonus that grows with the rounds. */
export const roundPlate: Element[] = [
  stack({ centre: 'x', top: 8, width: 124, height: 92 }, [
    shape('plate', { height: 92 }),
    column({ main: 'centre', cross: 'centre' }, [
      text.secondOnTeal('回合', { size: 20 }),
      text.number('lb_round', '1/20', { size: 38 }),
    ]),
  ]),
  part('com_prop', { centre: 'x', top: 134, width: 340, height: 40, skin: 'pill', on: { 伤害加深: '是' } }, [
    text.value('lab_prop', '', { left: 16, right: 16, centre: 'y', align: 'centre', size: 22, rich: true }),
  ]),
];

/** Comparison of both teams' formations. */
export const tacticalHeader: Element = part(
  'comTactical',
  { centre: 'x', top: 182, width: 300, height: 48, hidden: true },
  [
    row({ skin: 'pill', height: 40, padding: [0, 10], main: 'between' }, [
      loader('iconLeft', { width: 36, height: 36 }),
      loader('nameLeft', { width: 50, height: 30 }),
      text.outlined('title', '', { width: 100, align: 'centre', size: 20 }),
      loader('nameRight', { width: 50, height: 30 }),
      loader('iconRight', { width: 36, height: 36 }),
    ]),
  ],
);
