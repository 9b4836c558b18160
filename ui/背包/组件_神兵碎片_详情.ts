import { button, column, noneSome, row, text, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';
import { goodsCell } from './goods';

/** Popup for fragments of a divine weapon. */
export default piecePopup(
  {
    pages: { 技能: noneSome },
    emblem: goodsCell('com_icon', 144),
    name: 'name',
    facts: [fact('type', '关羽专属')],
  },
  [
    text.onTeal('desc', '集齐五十片，可锻造青龙偃月刀。', { self: 'stretch', fit: 'wrap' }),
    row({ skin: 'sunk', padding: [16, 20], gap: 16, cross: 'start', on: { 技能: '有' } }, [
      use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', { width: 84, height: 84 }),
      column({ grow: 1, gap: 4 }, [
        text.value('skillName', '{skillName=青龙斩}', { self: 'stretch', fit: 'shrink' }),
        text.onTeal('skillDesc', '对攻击最高的敌人造成286%攻击的伤害。', {
          self: 'stretch',
          height: 76,
          fit: 'wrap',
          valign: 'top',
        }),
      ]),
    ]),
    row({ gap: 14 }, [
      button.second('按钮_来源', '来源', { grow: 1, height: 72 }),
      button.second('按钮_分解', '分解', { grow: 1, height: 72 }),
      button('按钮_合成', '合成', { grow: 1, height: 72 }),
    ]),
  ],
);
