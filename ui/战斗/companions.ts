import { type Element, loader, part, picture, shape, type TransitionStep, text } from '#design';

const middle = 360;

/** y of supporters who act in front of the battlefield. */
const stageTop = 560;

/** Moves a child across the screen: it enters fast, continues slowly and leaves. */
function pass(child: string, from: number, to: number): TransitionStep[] {
  const step = (to - from) / 10;
  const [near, far] = [middle - step, middle + step];
  return [
    { child, at: 0, duration: 0.3, ease: 'cubicOut', from: { x: from, alpha: 0 }, to: { x: near, alpha: 1 } },
    { child, at: 0.3, duration: 1.15, ease: 'linear', to: { x: far } },
    { child, at: 1.45, duration: 0.3, ease: 'cubicIn', to: { x: to, alpha: 0 } },
  ];
}

const fade = (child: string, until: number): TransitionStep[] => [
  { child, at: 0, duration: 0.2, from: { alpha: 0 }, to: { alpha: 0.55 } },
  { child, at: until - 0.25, duration: 0.25, to: { alpha: 0 } },
];

const veil = (): Element =>
  shape('dim', { name: 'veil', left: 0, right: 0, top: -160, bottom: -160, alpha: 0 });

/** Appearance of a beauty: from the left with `t0`, from the right with `t1`. */
export function beautyStage(): Element {
  const transition = (from: number, to: number) => ({
    steps: [...fade('veil', 1.8), ...pass('pos', from, to)],
  });
  const transitions = { t0: transition(-200, 920), t1: transition(920, -200) };
  return part('posWifeM', { left: 0, top: 0, width: 720, height: 1280, hidden: true, transitions }, [
    veil(),
    picture('fx/rays', {
      left: middle - 300,
      top: stageTop - 300,
      width: 600,
      height: 600,
      alpha: 0.25,
      additive: true,
    }),
    part('pos', { left: middle, top: stageTop + 260, width: 1, height: 1 }, []),
  ]);
}

const cardWidth = 210;
const cardHeight = 330;

/** Portraits of several beauties before one of them acts: `t0` for two, `t1` for three. */
export function beautiesStage(): Element {
  const cards = ['com0', 'com1', 'com2'];
  const transition = (count: number) => ({
    steps: [
      ...fade('veil', 1.6),
      ...cards.flatMap((card, place) => (place < count ? deal(card, place, count) : hide(card))),
    ],
  });
  const transitions = { t0: transition(2), t1: transition(3) };
  return part('skillHeart', { left: 0, top: 0, width: 720, height: 1280, hidden: true, transitions }, [
    veil(),
    ...cards.map(card =>
      part(
        card,
        { left: 0, top: stageTop - cardHeight / 2, width: cardWidth, height: cardHeight, alpha: 0 },
        [
          shape('card', { quality: 'red' }),
          loader('img_wife', { left: 7, right: 7, top: 7, bottom: 46, fit: 'cover' }),
          text.onTeal('lb_name', '', { left: 8, right: 8, bottom: 6, height: 36, align: 'centre' }),
        ],
      ),
    ),
  ]);
}

/** Moves the cards in one after the other. */
function deal(child: string, place: number, count: number): TransitionStep[] {
  const gap = 16;
  const x = middle - (count * (cardWidth + gap) - gap) / 2 + place * (cardWidth + gap);
  const y = stageTop - cardHeight / 2;
  const from = { x, y: y + 120, alpha: 0 };
  return [
    { child, at: 0, to: { alpha: 0 } },
    { child, at: 0.1 * place, duration: 0.3, ease: 'backOut', from, to: { x, y, alpha: 1 } },
    { child, at: 1.35, duration: 0.25, to: { alpha: 0 } },
  ];
}

const hide = (child: string): TransitionStep[] => [{ child, at: 0, to: { alpha: 0 } }];

const ploy = { size: 160, top: stageTop - 90 };
const book = { width: 520, height: 383 };
/** Horizontal distance of each star from the middle of the book. */
const stars = [-60, 150, -190, 40, 210, -120, 90, -20];
const starSize = 38;

/** Appearance of a stratagem above the sky book. */
export function ployStage(): Element {
  const steps = [...fade('veil', 1.6), ...shine('rays', 0.15), ...shine('book', 0), ...rise('skill_icon')];
  steps.push({
    child: 'rays',
    at: 0,
    duration: 1.6,
    ease: 'linear',
    from: { rotation: -15 },
    to: { rotation: 30 },
  });
  steps.push(...stars.flatMap((_, index) => ascend(`star${index}`, 0.3 + 0.08 * index)));
  const round = (size: number) => ({
    left: middle - size / 2,
    top: ploy.top - size / 2,
    width: size,
    height: size,
    pivot: [0.5, 0.5] as const,
  });
  return part(
    'skyBook',
    { left: 0, top: 0, width: 720, height: 1280, hidden: true, transitions: { t0: { steps } } },
    [
      veil(),
      picture('rays', 'fx/rays', { ...round(640), additive: true }),
      picture('book', 'altar/sky-book', {
        ...book,
        left: middle - book.width / 2,
        top: stageTop - 40,
        pivot: [0.5, 0.5],
      }),
      ...stars.map((x, index) =>
        picture(`star${index}`, 'fx/star', {
          left: middle + x - starSize / 2,
          top: stageTop + 40,
          width: starSize,
          height: starSize,
          alpha: 0,
        }),
      ),
      loader('skill_icon', round(ploy.size)),
    ],
  );
}

/** Fades a child out while it grows. */
const leave = (child: string): TransitionStep => ({
  child,
  at: 1.3,
  duration: 0.3,
  ease: 'cubicIn',
  to: { scale: 1.5, alpha: 0 },
});

/** Shows a child with a bounce. */
function shine(child: string, at: number): TransitionStep[] {
  const to = { scale: 1, alpha: 1 };
  return [
    { child, at: 0, to: { alpha: 0 } },
    { child, at, duration: 0.3, ease: 'backOut', from: { scale: 0.3, alpha: 0 }, to },
    leave(child),
  ];
}

/** Moves a child up out of the book, where it floats for a moment. */
function rise(child: string): TransitionStep[] {
  const y = ploy.top - ploy.size / 2;
  const from = { y: y + 200, scale: 0.2, alpha: 0 };
  return [
    { child, at: 0, to: { alpha: 0 } },
    { child, at: 0.2, duration: 0.35, ease: 'backOut', from, to: { y, scale: 1, alpha: 1 } },
    { child, at: 0.55, duration: 0.75, ease: 'sineInOut', to: { y: y - 14, scale: 1.14 } },
    leave(child),
  ];
}

/** Moves a star up out of the book and fades it out. */
function ascend(child: string, at: number): TransitionStep[] {
  const y = stageTop + 40;
  return [
    { child, at: 0, to: { alpha: 0 } },
    { child, at, duration: 0.75, ease: 'quadOut', from: { y }, to: { y: y - 330 } },
    { child, at, duration: 0.1, to: { alpha: 1 } },
    { child, at: at + 0.35, duration: 0.4, to: { alpha: 0 } },
  ];
}
