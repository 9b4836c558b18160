import { button, column, dialog, noneSome, paragraph, row, text, use } from '#design';
import { qualityPages } from '../公用0组件/cell';
import { goodsHead } from './goods';

/** Fragments of a divine weapon, and the weapon that they make. */
export default dialog('碎片详情', { pages: { 品质: qualityPages, 技能: noneSome }, gap: 20, live: true }, [
  goodsHead({ cell: 'com_icon', name: 'name', note: 'type' }, '青龙偃月刀碎片', '关羽专属'),
  paragraph('desc', '集齐五十片，可锻造青龙偃月刀。', { size: 24 }),
  row({ skin: 'well', padding: [16, 20], gap: 16, cross: 'start', on: { 技能: '有' } }, [
    use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', { width: 84, height: 84 }),
    column({ grow: 1, gap: 4 }, [
      text.strong('skillName', '{skillName=青龙斩}', { self: 'stretch', fit: 'shrink' }),
      text('skillDesc', '对攻击最高的敌人造成286%攻击的伤害。', {
        self: 'stretch',
        size: 24,
        height: 76,
        fit: 'wrap',
        valign: 'top',
      }),
    ]),
  ]),
  row({ main: 'between' }, [
    button.second('按钮_来源', '来源', { width: 176, height: 72 }),
    button.second('按钮_分解', '分解', { width: 176, height: 72 }),
    button('按钮_合成', '合成', { width: 176, height: 72 }),
  ]),
]);
