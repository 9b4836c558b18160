import { component, icon, row, text } from '#design';

/** An attribute or skill of a piece of gear. */
export default component({ width: 544, height: 44 }, [
  row({ gap: 10 }, [
    icon('ld_icon', '属性_攻击', { size: 34 }),
    text.onTeal('lb_title', '攻击:'),
    text.value('lb_value', '+260', { grow: 1, align: 'right', size: 25 }),
  ]),
]);
