import { button, column, list, noneSome, paragraph, row, text, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';

/** Details of a vice general. */
export default piecePopup(
  {
    pages: { 按钮: noneSome },
    emblem: use('com_icon', 'ui://公用0组件/公用_道具_all', { width: 150, height: 150 }),
    facts: [fact('lb_type', '蜀 · 3级')],
  },
  [
    column({ skin: 'sunk', padding: [12, 20, 12, 20], gap: 6, live: true }, [
      text.value('为主将增加', { size: 24 }),
      list('list_prop', 'ui://武将副将/组件_武将副将_属性', { hug: true, height: 46, gap: 6 }),
    ]),
    column({ skin: 'sunk', padding: [12, 20, 14, 20], gap: 6, live: true }, [
      text.value('战法', { size: 24 }),
      paragraph('lb_skill', '先登陷阵：主将暴击伤害提高8%', { size: 24, color: '#F8EDD3' }),
    ]),
    paragraph('lb_desc', '关将军青龙刀，皆由我扛。', { size: 23, color: '#D8CFB4' }),
    row({ gap: 14, on: { 按钮: '有' } }, [
      button.second('btn_split', '分解', { size: 'middle', grow: 1 }),
      button('btn_put_on', '出战', { size: 'middle', grow: 1 }),
    ]),
  ],
);
