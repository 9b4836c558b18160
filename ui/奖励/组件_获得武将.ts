/*
 * Lays out a full screen that introduces one hero, from the background and rays up to the
 * portrait, name, stars, job and skill. `arrive` runs once: flag, type, name and stars are hidden
 * at 0 while the portrait settles and the flash fades; the first three pop up at 0.25, and the
 * stars land between 0.45 and 0.75. `turn` repeats, taking 60 seconds for each round of the rays.
 * The flash is the last child so that it covers the others, and it is untouchable so that it
 * doesn't catch taps. Steps find children by name, so a renamed child needs the same change there.
 */
import { component, icon, picture, row, shape, type TransitionStep, text } from '#design';
import { campSeal } from '../公用0组件/camp-seal';
import { inQuality, inset, qualityPages } from '../公用0组件/cell';
import { starRow } from '../武将/star-row';

/**
 * Pins both sides and leaves the height to each shape. Measured from the bottom, the fade covers 0
 * to 720 and the halo 550 to 1270, so they overlap by 170.
 */
const wide = { left: 0, right: 0 };

/** Steps that show the hero, his name, stars and skills one after the other. */
const arrivals: TransitionStep[] = [
  ...['flag', 'com_type', 'lb_name', 'com_star'].map(
    (child): TransitionStep => ({ child, at: 0, to: { alpha: 0 } }),
  ),
  {
    child: 'img_hero',
    at: 0,
    duration: 0.35,
    ease: 'sineOut',
    from: { scale: 1.12, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
  { child: 'flash', at: 0, duration: 0.5, ease: 'sineOut', from: { alpha: 1 }, to: { alpha: 0 } },
  ...['flag', 'com_type', 'lb_name'].map(child => ({
    child,
    at: 0.25,
    duration: 0.3,
    ease: 'backOut' as const,
    from: { scale: 0.6, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  })),
  {
    child: 'com_star',
    at: 0.45,
    duration: 0.3,
    ease: 'backOut',
    from: { scale: 2, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
];

/** Introduces a new hero. A tap anywhere closes the screen. */
export default component(
  {
    width: 720,
    height: 1280,
    pages: { 品质: qualityPages },
    userData: { isToFull: 1 },
    transitions: {
      arrive: { auto: 1, steps: arrivals },
      turn: {
        auto: -1,
        steps: [{ child: 'rays', at: 0, duration: 60, ease: 'linear', to: { rotation: 360 } }],
      },
    },
  },
  [
    shape('heroBackground', { ...inset(0), when: inQuality }),
    picture('rays', 'fx/rays', {
      width: 1700,
      height: 1700,
      left: -490,
      bottom: 60,
      pivot: [0.5, 0.5],
      alpha: 0.4,
      additive: true,
    }),
    shape('halo', { ...wide, bottom: 550, height: 720, alpha: 0.75 }),
    picture('img_hero', '武将_立绘_关羽', {
      left: -40,
      right: -40,
      bottom: 380,
      height: 840,
      pivot: [0.5, 0.6],
    }),
    shape('heroFade', { ...wide, bottom: 0, height: 720, when: inQuality }),
    shape('nameFlag', {
      name: 'flag',
      left: 28,
      top: 54,
      width: 124,
      height: 420,
      pivot: [0.5, 0],
      when: inQuality,
    }),
    campSeal(52, { left: 64, top: 76, pivot: [0.5, 0] }),
    text.skill('lb_name', '关羽', {
      left: 36,
      width: 108,
      top: 136,
      height: 290,
      size: 88,
      fit: 'wrap',
      align: 'centre',
      pivot: [0.5, 0],
    }),
    starRow('com_star', 62, { left: 60, right: 60, bottom: 402, pivot: [0.5, 0.5] }),
    row({ centre: 'x', bottom: 346, height: 40, skin: 'pill', gap: 6, padding: [0, 20, 0, 12], live: true }, [
      icon('img_job', '职业_攻击', { size: 32 }),
      text.name('lb_job', '猛将', { size: 24 }),
    ]),
    row({ centre: 'x', bottom: 232, height: 88, gap: 18, live: true }, [
      picture('img_skill', '技能_斩', { width: 88, height: 88 }),
      text.title('lb_skill', '青龙偃月斩', { size: 44 }),
    ]),
    text.onTeal('lb_desc', '万军之中取上将首级。', {
      left: 40,
      right: 40,
      bottom: 172,
      height: 40,
      align: 'centre',
      size: 26,
    }),
    text.secondOnTeal('lb_go_on', '点击任意处继续', { centre: 'x', bottom: 72, size: 24 }),
    shape('dimDeep', { name: 'flash', ...inset(0), alpha: 0, untouchable: true }),
  ],
);
