import { column, component, icon, text } from '#design';

/** An attribute that a beast adds, with its value below. */
export default component({ width: 152, height: 56 }, [
  icon('ld_icon', '属性_攻击', { size: 42, left: 0, centre: 'y' }),
  column({ left: 48, right: 0, top: 0, bottom: 0, main: 'centre' }, [
    text.secondOnTeal('lb_name', '猛将攻击:', { self: 'stretch', size: 20, fit: 'shrink' }),
    text.value('lb_value', '+1,280', { self: 'stretch', size: 26, fit: 'shrink' }),
  ]),
]);
