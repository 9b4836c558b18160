/*
 * Lays out the dialog for a new name, with a scene on top, the input, a hint about the price and
 * two buttons.
 */
import { button, dialog, either, input, row, text } from '#design';
import { sceneHeader } from '../样板/scene-header';

/**
 * The hints below refer to these page names by the same strings, so rename them together.
 */
const pages = { 首次: ['免费', '付费'] };

export default dialog('修改名字', { pages, gap: 24 }, [
  sceneHeader({ height: 220, art: { name: 'days/stele', left: -44, top: -26, width: 612, height: 255 } }, []),
  input('文本_名字', '请输入新的名字', { height: 68 }),
  either({ self: 'centre' }, [
    text.small('首次改名免费，最多12个字', { on: { 首次: '免费' } }),
    text.small('改名需消耗改名卡或元宝', { on: { 首次: '付费' } }),
  ]),
  row({ main: 'between' }, [
    button.second('btn_cancel', '取消', { size: 'middle' }),
    button('btn_ok', '确定', { size: 'middle' }),
  ]),
]);
