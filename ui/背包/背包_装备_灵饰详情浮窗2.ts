import { button, column, customButton, icon, list, noneSome, noYes, row, shape, text, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';
import { suitIcons } from '../样板/gear/suit-icons';
import { goodsCell } from './goods';

const attribute = 'ui://背包/组件_背包_属性';

const withButtons = { 界面类型: ['按钮', '按钮和技能'] };
const withSkill = { 界面类型: ['技能', '按钮和技能'] };

const random = (number: 1 | 2) =>
  use(`com_random_prop${number}`, attribute, { on: { [`随机属性${number}`]: '有' } });

const small = { width: 124, height: 64 };
const inBag = { 按钮类型: '背包' };
const worn = { 按钮类型: '已穿戴' };

/** Bonus for wearing several ornaments of a suit, highlighted while it is active. */
const step = (label: string, pieces: 2 | 4, line: 1 | 2) => [
  row({ height: 34, gap: 10, margin: [line === 1 ? 6 : 0, 0, 0, 0] }, [
    text.secondOnTeal(label, { size: 22 }),
    text.good('已激活', { size: 22, on: { [`激活套装${pieces}`]: '是' } }),
  ]),
  use(`com_suit_prop${line}`, attribute),
];

/** Popup for an ornament and its suit. */
export default piecePopup(
  {
    pages: {
      套装: ['0', ...Object.keys(suitIcons)],
      可洗: noYes,
      随机属性1: noneSome,
      随机属性2: noneSome,
      激活套装2: noYes,
      激活套装4: noYes,
      界面类型: ['无', '按钮', '技能', '按钮和技能'],
      按钮类型: ['背包', '已穿戴'],
    },
    emblem: goodsCell('com_icon', 144),
    facts: [fact('lb_type', '青龙套装')],
    beside: button.help('btn_help', { right: 18, top: 136 }),
  },
  [
    text.onTeal('com_desc', '青龙四件灵饰之一，集齐可得其护佑。', { self: 'stretch', fit: 'wrap' }),
    column({ skin: 'sunk', padding: [10, 22], live: true }, [
      list('list_base_prop', attribute, { hug: true, height: 44 }),
      row({ height: 44, on: { 可洗: '是' } }, [
        text.secondOnTeal('随机属性', { grow: 1, size: 22 }),
        customButton('btn_skill_preview', { width: 140, height: 44 }, [
          text.link('可洗属性 >', { right: 0, centre: 'y', size: 22 }),
        ]),
      ]),
      random(1),
      random(2),
    ]),
    column({ skin: 'sunk', padding: [10, 22, 14, 22], live: true }, [
      row({ height: 46, gap: 10 }, [
        icon('icon_suit', '攻击', { size: 34, when: { 套装: suitIcons } }),
        text.strongOnTeal('lb_suit_name', '青龙套装', {}),
        text.value('lb_suit_num', '2/4', { grow: 1, size: 24 }),
      ]),
      shape('thread', { height: 2 }),
      ...step('二件', 2, 1),
      ...step('四件', 4, 2),
      row({ gap: 16, cross: 'start', on: withSkill }, [
        use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', { width: 84, height: 84 }),
        text.onTeal('com_skill_desc', '对攻击最高的敌人造成286%攻击的伤害。', {
          grow: 1,
          height: 84,
          size: 22,
          fit: 'wrap',
        }),
      ]),
    ]),
    column({ gap: 14, live: true, on: withButtons }, [
      row({ main: 'centre', gap: 14, live: true }, [
        button.second('btn_split', '出售', { ...small, on: inBag }),
        button.second('btn_wash', '洗炼', { ...small, on: inBag }),
        button.second('btn_convert', '转换', small),
        button.second('btn_stronger', '强化', small),
      ]),
      button('btn_put_on', '穿戴', { size: 'middle', self: 'centre', height: 72, on: inBag }),
      row({ gap: 14, on: worn }, [
        button.second('btn_wash2', '洗炼', { height: 72, grow: 1 }),
        button.second('btn_put_off', '卸下', { height: 72, grow: 1 }),
        button('btn_change', '更换', { height: 72, grow: 1 }),
      ]),
    ]),
  ],
);
