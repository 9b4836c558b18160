/*
 * Lays out a popup for one stratagem: an emblem with its type, two sunken boxes of effects, and a
 * row of three buttons that appears only on page 有 of 按钮.
 */
import { button, column, noneSome, paragraph, row, text, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';

/**
 * Puts a fixed title over a paragraph. `name` is the child's name and `label` the text it starts
 * with.
 */
const told = (title: string, name: string, label: string) =>
  column({ skin: 'sunk', padding: [12, 20, 14, 20], gap: 6, live: true }, [
    text.value(title, { size: 24 }),
    paragraph(name, label, { size: 24, color: '#F8EDD3' }),
  ]);

/** Details of a stratagem, with its effects in the book and in star slots. */
export default piecePopup(
  {
    pages: { 按钮: noneSome },
    emblem: use('com_icon', 'ui://公用0组件/公用_道具_all', { width: 150, height: 150 }),
    facts: [fact('lb_type', '3星')],
  },
  [
    told('装配天书', 'lb_skill', '对敌方全体造成50%攻击的伤害，并使其灼烧两回合，每回合再受15%攻击的伤害'),
    told('附魔星位', 'lb_magic', '全体武将攻击+2%'),
    row({ gap: 14, live: true, on: { 按钮: '有' } }, [
      button.second('btn_split', '分解', { size: 'middle', grow: 1 }),
      button.second('btn_reset', '重置', { size: 'middle', grow: 1 }),
      button('btn_starUp', '升星', { size: 'middle', grow: 1 }),
    ]),
  ],
);
