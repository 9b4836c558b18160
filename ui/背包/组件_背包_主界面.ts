import { button, column, list, noneSome, noYes, page, part, picture, row } from '#design';
import { inside } from '../公用0组件/cell';

const groups = ['不显示', '碎片', '宝石', '宝珠', '天命', '战马', '灵饰', '副将', '天书奇策'] as const;

/** What can be done with all goods of a page. */
function actions(group: (typeof groups)[number], buttons: Parameters<typeof row>[1]) {
  const on = { 显示按钮: group };
  return row({ skin: 'strip', height: 104, padding: [0, 20], gap: 12, main: 'centre', on }, buttons);
}

const stripHeight = 78;
const small = { width: 196, height: 72 };
const big = { width: 240, height: 72 };

/** All that the player owns. */
export default page(
  '背包',
  {
    pages: { 可以点击: noYes, 显示按钮: groups, 子标签: noneSome },
    tabs: [
      list('list_tab', 'ui://背包/组件_背包_标签', {
        grow: 1,
        height: 104,
        layout: 'row',
        gap: 4,
        padding: [0, 4, 0, 4],
      }),
    ],
  },
  [
    picture('ld_bg', '背包_背景_展示底01', { ...inside(0), fit: 'cover' }),
    column({ grow: 1, live: true }, [
      row({ skin: 'strip', height: stripHeight, padding: [0, 12], on: { 子标签: '有' } }, [
        list('list_tab_sub', 'ui://背包/组件_背包_子标签', { grow: 1, height: 54, layout: 'row', gap: 8 }),
      ]),
      list('list', 'ui://背包/组件_背包_物品', {
        grow: 1,
        layout: 'wrap',
        gap: 15,
        crossGap: 16,
        padding: [20, 30, 20, 30],
      }),
      actions('碎片', [button('btn_one_compose', '一键合成', big)]),
      actions('宝石', [
        button.second('btn_gem_convert', '转换', small),
        button.second('btn_gem_one_resolve', '一键分解', small),
        button('btn_gem_compose', '合成', big),
      ]),
      actions('宝珠', [
        button.second('btn_jewel_resolve', '分解', small),
        button.second('btn_jewel_compound', '合成', small),
        button('btn_jewel_get', '获取', big),
      ]),
      actions('天命', [button('按钮_天命_一键分解', '一键分解', big)]),
      actions('战马', [button('按钮_战马_返回', '返回战马', big)]),
      actions('灵饰', [
        button.second('btn_decoration_sell_all', '批量出售', small),
        button.second('btn_decoration_shop', '灵饰商店', small),
        button('btn_decoration_get', '获取', big),
      ]),
      actions('副将', [button('btn_fujiang_one_resolve', '一键分解', big)]),
      actions('天书奇策', [button('按钮_奇策_一键分解', '一键分解', big)]),
    ]),
    part('tabPage', { left: 0, right: 0, top: stripHeight, bottom: 0 }, []),
    // Nothing can be tapped before there is a page.
    button.ghost('shield', { ...inside(0), on: { 可以点击: '否' } }),
  ],
);
