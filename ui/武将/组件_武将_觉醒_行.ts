import { column, component, icon, row, shape, text } from '#design';
import { inside } from '../公用0组件/cell';
import { rowButton, trayWidth } from '../穿戴/candidate';
import { talentHue } from './talent-hue';

/** A star of fate: what it gives, and what its next level does. */
export default component({ width: trayWidth, height: 126, hue: talentHue }, [
  shape('tray', inside(0)),
  row({ ...inside(0), padding: [0, 16, 0, 18], gap: 16 }, [
    icon('polar-star gold', { size: 72 }),
    column({ grow: 1, gap: 4 }, [
      row({ height: 40, gap: 12 }, [
        text.strongOnTeal('lb_name', '破军星', { size: 28 }),
        text.value('lb_lv', '2级', { size: 25 }),
      ]),
      row({ height: 36, gap: 16 }, [
        text.onTeal('lb_now', '攻击+8%', { width: 170, height: 34, fit: 'shrink', size: 24 }),
        text.good('lb_next', '攻击+12%', { width: 170, height: 34, fit: 'shrink', size: 24 }),
      ]),
    ]),
    rowButton('btn_awake', '觉醒', { place: {} }),
  ]),
]);
