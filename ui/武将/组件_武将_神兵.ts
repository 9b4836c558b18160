import { button, noYes, paragraph, row, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';

/** Details of a divine weapon. */
export default piecePopup(
  {
    pages: { 可操作: noYes, 佩戴: noYes },
    emblem: use('com_icon', 'ui://公用0组件/公用_神兵图标', { width: 150, height: 150 }),
    facts: [fact('lb_kind', '专属:关羽')],
  },
  [
    paragraph('lb_desc', '攻击提高18%', { color: '#F8EDD3', size: 26, height: 80 }),
    row({ height: 96, gap: 12, main: 'centre', live: true, on: { 可操作: '是' } }, [
      button.second('btn_split', '分解', { width: 180, height: 80, on: { 佩戴: '否' } }),
      button.second('btn_off', '卸下', { width: 180, height: 80, on: { 佩戴: '是' } }),
      button.second('btn_change', '更换', { width: 180, height: 80, on: { 佩戴: '是' } }),
      button('btn_up', '升星', { width: 180, height: 80 }),
    ]),
  ],
);
