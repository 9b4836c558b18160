/*
 * Lays out the bag's full screen: a scene at the top, a bar of tabs at the bottom and the goods
 * between them. The screen's pages control what joins the goods: 子标签 adds the strip of subtabs,
 * 显示按钮 picks a row of actions and 营地 shows the storehouse behind them. The last child covers
 * everything, so it has to stay last to lie above the buttons it blocks.
 */
import {
  button,
  column,
  component,
  list,
  noneSome,
  noYes,
  part,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';
import { inset } from '../公用0组件/cell';
import { hue } from './goods';

/**
 * These names are both the pages of 显示按钮 and the groups that actions accepts, so a misspelt group
 * fails to compile. 不显示 has no row of its own, which leaves the list without actions.
 */
const groups = ['不显示', '碎片', '宝石', '宝珠', '天命', '战马', '灵饰', '副将', '天书奇策'] as const;
/**
 * The middle part starts where the scene ends, and the gold line covers the scene's last 3 pixels,
 * from 193 to 196.
 */
const sceneHeight = 196;
/**
 * Serves as the footer's height and as the middle part's distance from the bottom, which leaves
 * 1280 - 196 - 104 = 980 for the goods.
 */
const tabsHeight = 104;

/** Actions for all goods of a page. */
function actions(group: (typeof groups)[number], buttons: Parameters<typeof row>[1]) {
  // Ties the row to the page of the same name, so that at most one row of actions shows at a time.
  const on = { 显示按钮: group };
  return row({ skin: 'strip', hue, height: 104, padding: [0, 20], gap: 12, main: 'centre', on }, buttons);
}

/**
 * Also the top of tabPage, which therefore starts right below the subtabs and is 980 - 78 = 902
 * high.
 */
const stripHeight = 78;
/**
 * Two small buttons, a big one and two gaps of 12 take 196 + 196 + 240 + 24 = 656 of the 680 that
 * the row's padding leaves. A wider button or a fourth one wouldn't fit.
 */
const small = { width: 196, height: 72 };
const big = { width: 240, height: 72 };

/** Main screen of the bag, which looks like a cart. */
export default component(
  {
    width: 720,
    height: 1280,
    skin: 'store',
    hue,
    pages: { 可以点击: noYes, 显示按钮: groups, 子标签: noneSome, 营地: noYes },
    userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
  },
  [
    part('', { left: 0, right: 0, top: 0, height: sceneHeight, overflow: 'hidden', untouchable: true }, [
      picture('realm/outskirts', { left: 0, top: -230, width: 720, height: 700 }),
      shape('fadeSide', { left: 0, top: 0, width: 400, height: sceneHeight, hue }),
      picture('hall/baggage-cart', { left: 388, top: 0, width: 304, height: 196 }),
    ]),
    text.event('背包', { left: 24, top: 30, size: 108 }),
    shape('goldLine', { left: 0, right: 0, top: sceneHeight - 3, height: 3 }),

    stack({ left: 0, right: 0, top: sceneHeight, bottom: tabsHeight }, [
      picture('hall/storehouse', {
        left: 0,
        bottom: 0,
        width: 720,
        height: 680,
        untouchable: true,
        on: { 营地: '是' },
      }),
      column({ ...inset(0), live: true }, [
        row({ skin: 'strip', hue, height: stripHeight, padding: [0, 24], on: { 子标签: '有' } }, [
          list('list_tab_sub', 'ui://背包/组件_背包_子标签', {
            grow: 1,
            height: 54,
            layout: 'row',
            gap: 8,
          }),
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
          button.second('btn_decoration_shop', '灵饰商城', small),
          button('btn_decoration_get', '获取', big),
        ]),
        actions('副将', [button('btn_fujiang_one_resolve', '一键分解', big)]),
        actions('天书奇策', [button('按钮_奇策_一键分解', '一键分解', big)]),
      ]),
      part('tabPage', { left: 0, right: 0, top: stripHeight, bottom: 0 }, []),
    ]),

    row({ left: 0, right: 0, bottom: 0, height: tabsHeight, skin: 'tabBar', hue, gap: 8, padding: [0, 20] }, [
      button.back('btn_back', { margin: [0, 12, 0, 0] }),
      list('list_tab', 'ui://背包/组件_背包_标签', {
        grow: 1,
        height: tabsHeight,
        layout: 'row',
        gap: 4,
        padding: [0, 4, 0, 4],
      }),
    ]),
    // Blocks taps until the first page is open.
    button.ghost('shield', { ...inset(0), on: { 可以点击: '否' } }),
  ],
);
