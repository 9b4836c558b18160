/*
 * Lays out the hero screen on a scene 696 high. Slots, round buttons, arrows and the power plate
 * float over the scene; a strip of seven entrances, four page tabs and a body with level,
 * attributes and the upgrade button complete it. All texts and numbers are samples written in
 * place.
 */
import { bar, button, column, icon, part, row, shape, stage, text } from '#design';

/**
 * Builds one cell of the attribute table. The name also selects the icon, so `attribute('攻击',
 * '12,480')` needs an icon called `属性_攻击`. The name's text grows and pushes the value to the end
 * of the cell.
 */
const attribute = (name: string, value: string) =>
  row({ grow: 1, gap: 8, padding: [0, 16] }, [
    icon(`属性_${name}`),
    text.second(name, { grow: 1 }),
    text.strong(value),
  ]);

/**
 * The level is given twice, as the text '96/100' and as the bar's value 96, so change both
 * together.
 */
export default stage(
  '赵云',
  {
    scene: '武将_背景',
    sceneHeight: 696,
    over: [
      column({ left: 20, top: 84, gap: 12 }, [
        part('slot_weapon', { width: 88, height: 88, skin: 'cell', quality: 'orange' }, [
          icon('装备_剑', { size: 56, centre: 'both' }),
        ]),
        part('slot_armour', { width: 88, height: 88, skin: 'slot' }, [
          icon('装备_甲', { size: 44, centre: 'both' }),
        ]),
        button.round('btn_wear', '一键穿戴', { badge: true }),
      ]),
      column({ right: 20, top: 84, gap: 12 }, [
        button.round('btn_skin', '皮肤'),
        button.round('btn_book', '兵书'),
      ]),
      button.previous('btn_previous', { left: 132, top: 286 }),
      button.next('btn_next', { right: 132, top: 286 }),
      row({ skin: 'plate', centre: 'x', bottom: 10, height: 48, gap: 8, padding: [0, 16] }, [
        icon('战力', { size: 36 }),
        text.value('text_power', '36.8万'),
        text.good('text_gain', '+1,280'),
      ]),
    ],
    strip: ['羁绊', '战马', '宝珠', '副将', '灵饰', '宝石', '熔炼'].map(name =>
      button.plain(name, { badge: true }),
    ),
    pages: { 标签: ['培养', '升星', '兵书', '神兵'] },
    tabs: '标签',
    padding: [14, 16],
    gap: 14,
  },
  [
    row({ gap: 12 }, [
      text.second('等级'),
      text.strong('text_level', '96/100'),
      bar('bar_level', '', { grow: 1, value: 96 }),
    ]),
    column({ skin: 'well', padding: [8, 0], gap: 6 }, [
      row([attribute('攻击', '12,480'), attribute('生命', '98,640')]),
      shape('line', { height: 1, margin: [0, 16] }),
      row([attribute('防御', '6,210'), attribute('速度', '412')]),
    ]),
    button('btn_up', '升级', { size: 'big', self: 'end' }),
  ],
);
