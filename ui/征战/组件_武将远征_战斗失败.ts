import { button, column, component, icon, picture, row, shape, stack, text } from '#design';

const ash = '#D3DADC';

/** A defeat on the map of the expedition. Wounds stay, so the way leads back to where they heal. */
export default component({ width: 720, height: 1280, skin: 'dim', userData: { isToFull: 1 } }, [
  picture('field-map/enemy-camp', { left: 210, top: 130, width: 300, height: 240, fit: 'contain' }),
  icon('shattered-sword steel', { size: 140, centre: 'x', top: 210 }),
  column({ left: 0, right: 0, top: 360, gap: 24, cross: 'centre' }, [
    stack({ width: 400, height: 86 }, [
      shape('ribbon', { grayed: true }),
      text.ribbon('远征受挫', { centre: 'both', color: ash }),
    ]),
    column({ self: 'stretch', skin: 'band', padding: [28, 0, 32, 0], gap: 22, cross: 'centre' }, [
      text.onTeal('武将带伤而归，敌军亦有折损'),
      text.secondOnTeal('可寻灵泉疗伤，或换将再战'),
      button('btn_backEpic', '返回远征', { size: 'big' }),
      row({ width: 560, main: 'between' }, [
        button.second('btn_statistics', '伤害统计', { size: 'middle' }),
        button.second('btn_confirm', '暂离远征', { size: 'middle' }),
      ]),
    ]),
  ]),
]);
