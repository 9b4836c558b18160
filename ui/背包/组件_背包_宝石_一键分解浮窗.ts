import { button, column, list, row, text } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';
import { goodsCell } from './goods';

/** Popup for a gem in the bag. */
export default piecePopup({ emblem: goodsCell('com_icon', 144), facts: [fact('lb_type', '类型：宝石')] }, [
  column({ skin: 'sunk', padding: [14, 22, 16, 22], gap: 6, live: true }, [
    list('list_prop', 'ui://背包/组件_背包_属性', { hug: true, height: 44 }),
    text.onTeal('lb_desc', '镶嵌后提升武将攻击。', { self: 'stretch', fit: 'wrap' }),
  ]),
  row({ gap: 14 }, [
    button.second('btn_split', '分解', { grow: 1, height: 72 }),
    button.second('btn_convert', '转换', { grow: 1, height: 72 }),
    button('btn_put_on', '镶嵌', { grow: 1, height: 72 }),
  ]),
]);
