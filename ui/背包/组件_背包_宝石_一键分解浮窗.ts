import { button, column, dialog, list, paragraph, row } from '#design';
import { qualityPages } from '../公用0组件/cell';
import { goodsHead } from './goods';

/** A gem of the player. */
export default dialog('宝石详情', { pages: { 品质: qualityPages }, gap: 20, live: true }, [
  goodsHead({ cell: 'com_icon', name: 'lb_name', note: 'lb_type' }, '5级赤焰宝石', '类型：宝石'),
  column({ skin: 'well', padding: [14, 22, 14, 22], gap: 6, live: true }, [
    list('list_prop', 'ui://背包/组件_背包_属性', { hug: true, height: 44 }),
    paragraph('lb_desc', '镶嵌后提升武将攻击。', { size: 24 }),
  ]),
  row({ main: 'between' }, [
    button.second('btn_split', '分解', { width: 176, height: 72 }),
    button.second('btn_convert', '转换', { width: 176, height: 72 }),
    button('btn_put_on', '镶嵌', { width: 176, height: 72 }),
  ]),
]);
