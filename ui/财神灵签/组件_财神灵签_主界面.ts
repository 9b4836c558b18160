/*
 * Lays out a page of 720 by 1280 with offsets from its edges, over a wide picture that fades out
 * above and below. The offsets depend on each other: the score panel ends at 588, the prizes reach
 * from 602 to 1014, the draw buttons from 1034 to 1158, and the tab bar starts at 1176. Changing
 * one height therefore means moving its neighbours. Both draw buttons come from one helper, whose
 * isBest flag picks the primary look, a larger title and a growth share of 3 against 2. The
 * userData names btn_back as the close button, so it must match the button in the tab bar.
 */
import {
  button,
  component,
  customButton,
  type Element,
  icon,
  list,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';
import { inset } from '../公用0组件/cell';

/**
 * Shared by the page's skin and both fades, so that the picture melts into the background. The
 * odds window, the gift shop and its rows each pass their own literal 4, so a new hue has to be
 * entered there as well.
 */
const hue = 4;

/** A button that draws lots, with its price above. */
const drawButton = (name: string, title: string, isBest = false): Element =>
  customButton(
    name,
    { skin: isBest ? 'primary' : 'secondary', grow: isBest ? 3 : 2, height: 124, badge: true },
    [
      text[isBest ? 'primary' : 'secondary']('title', title, {
        left: 8,
        right: 8,
        top: 14,
        align: 'centre',
        size: isBest ? 42 : 34,
      }),
      row({ left: 0, right: 0, bottom: 18, height: 34, gap: 6, main: 'centre' }, [
        icon('icon', '道具_灵签', { size: 34 }),
        text[isBest ? 'primary' : 'secondary']('lb_consume', '12/10', { size: 26 }),
      ]),
    ],
  );

/** Lottery under a tree of coins, with its prizes below. */
export default component(
  {
    width: 720,
    height: 1280,
    skin: 'offerDeep',
    hue,
    userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
  },
  [
    picture('festival/fortune', { left: -1320, top: 40, width: 2190, height: 578 }),
    shape('fadeTop', { left: 0, right: 0, top: 0, height: 260, hue }),
    shape('fadeBottom', { left: 0, right: 0, top: 400, height: 220, hue }),
    text.event('name', '财神灵签', { left: 22, top: 14, size: 96 }),
    row({ left: 24, top: 126, height: 42, skin: 'pill', padding: [0, 18, 0, 10], gap: 6, live: true }, [
      icon('沙漏', { size: 32 }),
      text.value('lb_time', '3天 05:12:08', { size: 25 }),
    ]),
    button.round('btn_gift', '礼包', { icon: '礼', right: 20, top: 24, badge: true }),
    button.round('btn_probability', '概率', {
      icon: '骰子',
      right: 20,
      top: 132,
    }),

    stack({ left: 16, right: 16, top: 476, height: 112, skin: 'glass' }, [
      shape('halo', { left: -10, top: -20, width: 150, height: 150, alpha: 0.7 }),
      icon('道具_灵签', { size: 76, left: 24, centre: 'y' }),
      text.onTeal('我的财运', { left: 126, top: 18, size: 25 }),
      text.value('lb_score', '1280', { left: 126, top: 52, size: 36 }),
      text.onTeal('lb_rank', '第26名', { left: 300, centre: 'y', size: 30 }),
      button.second('btn_rank', '财运榜', { right: 18, centre: 'y', width: 190, height: 76 }),
    ]),
    stack({ left: 16, right: 16, top: 602, height: 412 }, [
      text.onTeal('每求一签，财运加十。落幕之时，按财运榜送出大礼', { centre: 'x', top: 0, size: 25 }),
      list('list', 'ui://公用0组件/公用_道具图标', {
        ...inset(0),
        top: 40,
        layout: 'wrap',
        gap: 14,
        crossGap: 12,
        align: 'centre',
        padding: [10, 10, 10, 10],
      }),
    ]),
    row({ left: 16, right: 16, bottom: 122, height: 124, gap: 14 }, [
      drawButton('btn_one', '求1签'),
      drawButton('btn_ten', '求10签', true),
    ]),
    row({ left: 0, right: 0, bottom: 0, height: 104, skin: 'tabBar', padding: [0, 24, 0, 20], gap: 14 }, [
      button.back('btn_back', { margin: [0, 8, 0, 0] }),
      text.onTeal('心诚则灵，签签有礼', { grow: 1, size: 25 }),
    ]),
  ],
);
