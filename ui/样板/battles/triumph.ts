import { type Element, icon, part, picture, shape, stack, type TransitionStep, text } from '#design';

/** Distance of the ribbon from the upper edge of the result, in pixels. */
export const ribbonTop = 396;
/** Lower end of the hero: the lower edge of the area around the ribbon, with some overlap. */
const foot = ribbonTop + 110;
/** Centre of the laurels. The sparks start here and fly by these distances. */
const middle = { x: 124, y: 306 };
const sparks = [
  [-110, -90],
  [-40, -170],
  [70, -180],
  [180, -130],
  [210, -20],
  [150, 90],
] as const;
const sparkSize = 30;
const laurels = 216;
const aboutMiddle = { left: middle.x - laurels / 2, top: middle.y - laurels / 2 };

/** Begins above the screen's upper edge, for heroes with high hats. */
const hero = { left: 104, top: -14, width: 560, height: foot + 14 };

const comeForward: TransitionStep = {
  child: 'img_hero',
  at: 0,
  duration: 0.35,
  ease: 'cubicOut',
  from: { x: hero.left + 90, scale: 1.16, alpha: 0 },
  to: { x: hero.left, scale: 1, alpha: 1 },
};

/** After the hero's entrance the character 胜 is stamped down, and the laurels open around it. */
const strike: TransitionStep[] = [
  { child: 'laurels', at: 0, to: { alpha: 0 } },
  { child: 'sign', at: 0, to: { alpha: 0 } },
  {
    child: 'sign',
    at: 0.3,
    duration: 0.2,
    ease: 'quadIn',
    from: { scale: 3.2, alpha: 0, rotation: -16 },
    to: { scale: 1, alpha: 1, rotation: -6 },
  },
  {
    child: 'laurels',
    at: 0.46,
    duration: 0.35,
    ease: 'backOut',
    from: { scale: 0.4, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
  ...sparks.map(([x, y], index): TransitionStep => {
    const start = { x: middle.x - sparkSize / 2, y: middle.y - sparkSize / 2 };
    return {
      child: `spark${index}`,
      at: 0.5,
      duration: 0.7,
      ease: 'cubicOut',
      from: { ...start, scale: 2, alpha: 1 },
      to: { x: start.x + x, y: start.y + y, scale: 0.3, alpha: 0 },
    };
  }),
];

const spark = (_way: unknown, index: number): Element =>
  shape('spark', {
    name: `spark${index}`,
    left: 0,
    top: 0,
    width: sparkSize,
    height: sparkSize,
    pivot: [0.5, 0.5],
    alpha: 0,
  });

/** The broken sword falls where the laurels would be. */
const fall: TransitionStep = {
  child: 'sword',
  at: 0.3,
  duration: 0.45,
  ease: 'bounceOut',
  from: { y: middle.y - 300, alpha: 0, rotation: -40 },
  to: { y: middle.y - 90, alpha: 1, rotation: 0 },
};

const room = { left: 0, top: 0, width: 720, height: ribbonTop, untouchable: true } as const;

const victoryMark = (on?: Ending): Element =>
  part('', { ...room, on, transitions: { strike: { auto: 1, steps: strike } } }, [
    icon('laurels', '桂冠', { ...aboutMiddle, size: laurels, pivot: [0.5, 0.5] }),
    text.event('sign', '胜', {
      ...aboutMiddle,
      width: laurels,
      height: laurels,
      align: 'centre',
      size: 118,
      pivot: [0.5, 0.5],
    }),
    ...sparks.map(spark),
  ]);

const brokenSword = (on?: Ending): Element =>
  part('', { ...room, on, transitions: { fall: { auto: 1, steps: [fall] } } }, [
    icon('sword', '断剑', {
      left: middle.x - 90,
      top: middle.y - 90,
      size: 180,
      pivot: [0.5, 0.5],
    }),
  ]);

/** Controller → page. */
type Ending = Record<string, string>;

/** The best hero of a battle. Code sets his picture in `triumph.img_hero`. */
const champion = (marks: readonly Element[], look: object = {}): Element =>
  stack({ centre: 'x', top: 0, width: 720, height: ribbonTop }, [
    part('triumph', { ...room, transitions: { forward: { auto: 1, steps: [comeForward] } }, ...look }, [
      shape('halo', { left: 30, top: -180, width: 720, height: 720 }),
      picture('img_hero', '武将_立绘_赵云', { ...hero, pivot: [0.5, 0.6] }),
    ]),
    ...marks,
  ]);

const ashen = { grayed: true, alpha: 0.75 };

export const triumph = (): Element => champion([victoryMark()]);
export const setback = (): Element => champion([brokenSword()], ashen);
/** For a screen that shows victories and defeats. Takes the page of each. */
export const outcome = (won: Ending, lost: Ending): Element => {
  const [[controller, page]] = Object.entries(lost);
  return champion([victoryMark(won), brokenSword(lost)], { when: { [controller]: { [page]: ashen } } });
};
