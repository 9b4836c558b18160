import { bar, button, column, component, icon, part, row, text } from '#design';
import { inset } from '../公用0组件/cell';

/** One kind of hero upgrade, with the current progress. */
export default component({ width: 688, height: 116, skin: 'row' }, [
  row({ left: 18, right: 18, centre: 'y', gap: 16 }, [
    icon('sp_icon', '属性_攻击', { size: 72 }),
    column({ grow: 1, gap: 4 }, [
      row({ gap: 12 }, [
        text.strong('lb_title', '等级'),
        text.small('lb_desc', '', { grow: 1, fit: 'shrink' }),
      ]),
      part('pb_bar', { height: 26 }, [
        bar('pb_score', '', { ...inset(0), max: 1 }),
        text.outlined('lb_high_score', '0/0', { centre: 'both', size: 18, untouchable: true }),
      ]),
    ]),
    button.second('btn_goto', '前往'),
  ]),
]);
