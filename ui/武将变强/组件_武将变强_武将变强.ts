import { bar, column, component, list, part, row, text } from '#design';
import { inset } from '../公用0组件/cell';

/** Progress of the main team's heroes, with the upgrades that would help most. */
export default component({ width: 720, height: 1092 }, [
  column({ ...inset(0), gap: 12, padding: 16 }, [
    list('list_top', 'ui://武将变强/组件_武将变强_武将', {
      height: 110,
      layout: 'row',
      gap: 14,
      align: 'centre',
    }),
    column({ skin: 'well', padding: [12, 20, 16, 20], gap: 8 }, [
      row([text.h2('lb_choosed_role_name', '赵云', { grow: 1 }), text.second('综合评分', { size: 24 })]),
      part('pb_label', { height: 34 }, [
        bar('pb_score', '', { ...inset(0), height: 34, max: 1 }),
        text.outlined('lb_high_score', '0/0', { centre: 'both', untouchable: true }),
      ]),
    ]),
    list('list_middle', 'ui://武将变强/组件_武将变强_评分', { grow: 1, gap: 8 }),
  ]),
]);
