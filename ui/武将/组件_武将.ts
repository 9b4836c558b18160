/*
 * Shows the player's heroes as a wrapping list below a strip 84 high, which holds the camp filter,
 * the hero count and a menu. State sits in four controllers: 分类 moves the mark of the chosen camp,
 * 更多 opens and folds the menu, 有无 shows the note for an empty list, and 营地 shows the background
 * picture.
 */
import {
  button,
  column,
  component,
  customButton,
  emptyNote,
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
import { campNames, seals } from '../公用0组件/camp-seal';
import { inset } from '../公用0组件/cell';

/**
 * Distance from one camp button to the next. The row's gap is the rest after the button: 54 - 46 =
 * 8.
 */
const pitch = 54;
const size = 46;
/**
 * Position of the mark for each camp. The camp at index 2 gets x = 24 + 2 * 54 = 132, right over
 * the third button. This holds only while `campNames` and `seals` have the same order, and 24
 * equals the left edge of `com_camp`.
 */
const places = Object.fromEntries(campNames.map((camp, at) => [camp, { x: 24 + at * pitch }]));

const pages = { 分类: campNames, 更多: ['收起', '展开'], 有无: noneSome, 营地: noYes };

/** The player's heroes, with a filter for the camps. */
export default component({ width: 720, height: 1092, pages }, [
  shape('air', inset(0)),
  picture('hall/encampment', {
    left: 0,
    bottom: 0,
    width: 720,
    height: 640,
    untouchable: true,
    on: { 营地: '是' },
  }),
  list('list', 'ui://武将/组件_武将_武将', {
    left: 0,
    right: 0,
    top: 84,
    bottom: 0,
    layout: 'wrap',
    gap: 8,
    crossGap: 11,
    padding: [8, 20, 20, 20],
  }),
  shape('strip', { left: 0, right: 0, top: 0, height: 84 }),
  emptyNote('此阵营尚无武将来投', { top: 270, centre: 'x', on: { 有无: '无' } }),
  shape('campChosen', { left: 24, top: 19, width: size, height: size, when: { 分类: places } }),
  part('com_camp', { left: 24, top: 19, width: 7 * pitch, height: size }, [
    row(
      { left: 0, top: 0, gap: pitch - size },
      seals.map((seal, at) =>
        customButton(`btn_${at + 1}`, { width: size, height: size, badge: true }, [shape(seal)]),
      ),
    ),
  ]),
  row({ left: 408, top: 19, height: size, gap: 6, live: true }, [
    text.strongOnTeal('lb_num', '38/120', { size: 24 }),
    customButton('按钮_加', { width: 34, height: 34 }, [
      shape('plus', { width: 30, height: 30, left: 2, top: 2 }),
    ]),
  ]),
  customButton(
    'btn_more',
    { right: 20, top: 17, width: 136, height: 50, skin: 'dropDown', picks: ['更多', '展开'] },
    [text.strongOnTeal('更多', { left: 22, centre: 'y', size: 24 })],
  ),
  stack({ ...inset(0), on: { 更多: '展开' } }, [
    button.ghost('btn_fold', { ...inset(0), picks: ['更多', '收起'] }),
    column({ right: 20, top: 72, width: 184, skin: 'tealPanel', padding: 10, gap: 6 }, [
      choice('btn_recommend', '我要变强'),
      choice('btn_union', '羁绊图鉴'),
      choice('btn_tactical', '战阵'),
      choice('按钮_帮助', '说明'),
    ]),
  ]),
]);

/**
 * Entry of the menu. It has to stay a function declaration: the default export above calls it
 * while the module loads, and a `const` would not be initialised by then.
 */
function choice(name: string, title: string) {
  return customButton(name, { height: 54 }, [
    text.strongOnTeal('title', title, { left: 16, right: 16, centre: 'y' }),
  ]);
}
