import { type Element, icon, part, picture, shape, type TransitionStep, text } from '#design';

/** Wider than the display, since the armies move sideways. */
const band = { left: -40, right: -40, height: 170 };
/** Rotation of the leader's portrait in degrees, to match the slanted band. */
const bust = { width: 460, height: 400 };
const slant = 3;

/** An army's band with the portrait of its leader. Code sets `img_bust`. */
function army(side: 'ours' | 'theirs', top: number): Element {
  const isOurs = side === 'ours';
  return part(side, { left: 0, right: 0, top, height: bust.height, alpha: 0 }, [
    shape(isOurs ? 'skillBandOurs' : 'skillBandTheirs', {
      ...band,
      bottom: 0,
      scale: [isOurs ? 1 : -1, 1],
      pivot: [0.5, 0.5],
    }),
    picture('img_bust', '', {
      ...bust,
      [isOurs ? 'left' : 'right']: -60,
      bottom: 14,
      rotation: isOurs ? -slant : slant,
      pivot: [0.5, 1],
    }),
  ]);
}

/** Distance from which the bands come, in pixels. It leaves a part of them visible from the start. */
const coming = 380;

const storm = (child: string, from: number): TransitionStep[] => [
  { child, at: 0, duration: 0.2, ease: 'cubicIn', from: { x: from, alpha: 1 }, to: { x: 0, alpha: 1 } },
  // The armies collide and move back slightly.
  { child, at: 0.2, duration: 0.07, ease: 'quadOut', to: { x: from / 20 } },
  { child, at: 0.27, duration: 0.6, ease: 'quadOut', to: { x: from / 45 } },
];

/** Seconds before the bands leave. The armies aren't visible earlier. */
const marchUnseen = 0.2;

const leave = (child: string, to: number): TransitionStep => {
  return { child, at: marchUnseen, duration: 0.16, ease: 'cubicIn', to: { x: to, alpha: 0 } };
};

const strike = (child: string, at: number, size: number): TransitionStep[] => [
  { child, at, duration: 0.18, ease: 'backOut', from: { scale: size, alpha: 0 }, to: { scale: 1, alpha: 1 } },
];

const fade = (child: string): TransitionStep => {
  return { child, at: marchUnseen, duration: 0.16, to: { scale: 1.5, alpha: 0 } };
};

/** Opening of a battle: `t0` shows both armies, `t1` removes them. */
export const openingEffect: Element = part(
  'fightEff',
  {
    left: 0,
    right: 0,
    centre: 'y',
    height: 620,
    hidden: true,
    untouchable: true,
    transitions: {
      t0: {
        steps: [
          ...storm('ours', -coming),
          ...storm('theirs', coming),
          ...strike('swords', 0.2, 2.4),
          { child: 'words', at: 0.24, to: {}, sound: 'sound_icon_battle' },
          ...strike('words', 0.24, 2.2),
          { at: 0.92, to: {} },
        ],
      },
      t1: { steps: [leave('ours', -720), leave('theirs', 720), fade('swords'), fade('words')] },
    },
  },
  [
    army('ours', 0),
    army('theirs', 200),
    icon('swords', '交锋', { size: 250, centre: 'x', top: 270, pivot: [0.5, 0.5], alpha: 0 }),
    text.event('words', '开战', { centre: 'x', top: 310, pivot: [0.5, 0.5], alpha: 0 }),
  ],
);
