import { component, picture, shape, text } from '#design';
import { campSeal } from '../公用0组件/camp-seal';
import { inQuality, inset, stars } from '../公用0组件/cell';
import { heroPages } from '../公用0组件/hero';

/** The hero's picture, lit in the colour of the hero's quality. It fills the screen. */
export default component(
  {
    width: 720,
    height: 1280,
    pages: heroPages,
    transitions: {
      turn: {
        auto: -1,
        steps: [{ child: 'rays', at: 0, duration: 60, ease: 'linear', to: { rotation: 360 } }],
      },
      arrive: {
        auto: 1,
        steps: [
          {
            child: 'icon',
            at: 0,
            duration: 0.35,
            ease: 'sineOut',
            from: { scale: 1.12, alpha: 0 },
            to: { scale: 1, alpha: 1 },
          },
          {
            child: 'stars',
            at: 0.35,
            duration: 0.3,
            ease: 'backOut',
            from: { scale: 2.4, alpha: 0 },
            to: { scale: 1, alpha: 1 },
          },
        ],
      },
    },
  },
  [
    shape('heroBackground', { ...inset(0), when: inQuality }),
    picture('rays', 'fx/rays', {
      width: 1700,
      height: 1700,
      left: -490,
      bottom: 80,
      pivot: [0.5, 0.5],
      alpha: 0.42,
      additive: true,
    }),
    shape('halo', { left: 0, right: 0, bottom: 560, height: 720, alpha: 0.75 }),
    picture('icon', '武将_立绘_甘宁', { left: -40, right: -40, bottom: 440, height: 840, pivot: [0.5, 0.6] }),
    shape('heroFade', { left: 0, right: 0, bottom: 0, height: 860, when: inQuality }),
    shape('nameFlag', { left: 28, top: 54, width: 112, height: 330, when: inQuality }),
    campSeal(48, { left: 60, top: 74 }),
    text.skill('lb_name', '甘宁', {
      left: 34,
      width: 100,
      top: 126,
      height: 220,
      size: 80,
      fit: 'wrap',
      align: 'centre',
    }),
    stars(72, { centre: 'x', bottom: 636, pivot: [0.5, 0.5] }),
  ],
);
