/*
 * Shop dialog of a caravan: the goods on offer, a box with the amount, the ticket switch and the
 * price, and the two buttons below. The amount has the skin of an input but is a plain text,
 * changed with the minus and plus buttons rather than typed.
 */
import { button, column, dialog, icon, list, row, shape, text, toggle } from '#design';

/**
 * Used twice in the box below, to divide its three rows.
 */
const rule = shape('line', { height: 1, margin: [0, 20] });

export default dialog('商队补给', { close: 'btn_close' }, [
  text('text_desc', '北地商队入城，今日可换购三次。', { align: 'centre' }),
  list('list_goods', 'ui://示例/组件_商队补给_货物', { layout: 'row', gap: 8 }),
  column({ skin: 'well' }, [
    row({ height: 66, gap: 8, padding: [0, 24] }, [
      text.second('换购份数', { grow: 1 }),
      button.minus('btn_less'),
      row({ skin: 'input', width: 96, height: 46, main: 'centre' }, [text.strong('text_count', '1')]),
      button.plus('btn_more'),
    ]),
    rule,
    row({ height: 66, padding: [0, 24] }, [
      text.second('优先使用粮券', { grow: 1 }),
      toggle('toggle_ticket'),
    ]),
    rule,
    row({ height: 66, gap: 8, padding: [0, 24] }, [
      text.second('花费'),
      text.small('text_owned', '持有 3,680', { width: 200, margin: [0, 0, 0, 12] }),
      row({ grow: 1, main: 'end', gap: 8 }, [icon('img_price', '元宝'), text.h2('text_price', '680')]),
    ]),
  ]),
  row({ main: 'between', margin: [14, 10, 0, 10] }, [
    button.second('btn_later', '再看看', { size: 'middle' }),
    button('btn_buy', '换购', { size: 'middle' }),
  ]),
]);
