/*
 * Dialog with three tabs above two columns, one for each team. The page of 结算 names the winner and
 * thereby sets the mark beside both names, while each tab keeps its own page 选中.
 */
import { column, dialog, type Element, either, list, part, row, shape, text } from '#design';

/**
 * Pages of a tab: '0' is off, '1' is on. The key 1 in `when` below is the same page, as object
 * keys are strings.
 */
const upDown = ['0', '1'];

/** Tab for damage, healing or received damage. */
const kind = (name: string, title: string): Element =>
  part(name, { as: 'button', grow: 1, height: 54, pages: { 选中: upDown } }, [
    shape('tabOff', { on: { 选中: '0' } }),
    shape('tabOn', { on: { 选中: '1' } }),
    text.tabOff('title', title, {
      left: 8,
      right: 8,
      centre: 'y',
      align: 'centre',
      size: 24,
      when: { 选中: { 1: { style: 'tabOn' } } },
    }),
  ]);

/**
 * Equal growth gives both lists the same width, whatever they contain.
 */
const side = (name: string): Element =>
  list(name, 'ui://战斗/组件_伤害统计_单位', { grow: 1, height: 740, gap: 6 });

/**
 * Takes the page on which this side has won and the one on which it has lost. On 左胜, lb_side0
 * shows 胜 and lb_side1 shows 负.
 */
const result = (name: string, pages: { won: string; lost: string }): Element =>
  row({ grow: 1, main: 'centre', gap: 10 }, [
    text.strong(name, '青衫客'),
    either([text.power('胜', { on: { 结算: pages.won } }), text.second('负', { on: { 结算: pages.lost } })]),
  ]);

/** Statistics of a battle, with a column for each team. */
export default dialog('伤害统计', { width: 700, hug: 48, pages: { 结算: ['左胜', '右胜'] } }, [
  column({ gap: 14, padding: [0, 0] }, [
    row({ gap: 8 }, [kind('btn_0', '伤害'), kind('btn_1', '治疗'), kind('btn_2', '承伤')]),
    row({ gap: 8 }, [
      result('lb_side0', { won: '左胜', lost: '右胜' }),
      result('lb_side1', { won: '右胜', lost: '左胜' }),
    ]),
    row({ gap: 8, cross: 'start' }, [side('list_0'), side('list_1')]),
  ]),
]);
