import { component, icon, row, text } from '#design';

/** An additional attribute of a core. */
export default component({ width: 588, height: 40 }, [
  row({ left: 0, right: 0, top: 0, bottom: 0, gap: 8 }, [
    icon('icon', '属性_暴击率', { size: 32 }),
    text.onTeal('lb_attr', '暴击率+3%', { grow: 1, height: 34, fit: 'shrink', size: 24 }),
  ]),
]);
