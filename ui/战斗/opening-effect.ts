import { type Element, icon, part, shape, text } from '#design';

/** Both sides clash before the battle begins. */
export const openingEffect: Element = part(
  'fightEff',
  {
    left: 0,
    right: 0,
    top: 420,
    height: 300,
    hidden: true,
    untouchable: true,
    transitions: {
      t0: {
        steps: [
          {
            child: 'ours',
            at: 0,
            duration: 0.22,
            ease: 'cubicIn',
            from: { x: -720, alpha: 1 },
            to: { x: 0 },
          },
          {
            child: 'theirs',
            at: 0,
            duration: 0.22,
            ease: 'cubicIn',
            from: { x: 720, alpha: 1 },
            to: { x: 0 },
          },
          {
            child: 'swords',
            at: 0.2,
            duration: 0.2,
            ease: 'backOut',
            from: { scale: 2.4, alpha: 0 },
            to: { scale: 1, alpha: 1 },
          },
          {
            child: 'words',
            sound: 'sound_icon_battle',
            at: 0.24,
            duration: 0.22,
            ease: 'backOut',
            from: { scale: 2.2, alpha: 0 },
            to: { scale: 1, alpha: 1 },
          },
          { child: 'ours', at: 0.95, duration: 0.2, to: { alpha: 0 } },
          { child: 'theirs', at: 0.95, duration: 0.2, to: { alpha: 0 } },
          { child: 'swords', at: 0.95, duration: 0.2, to: { alpha: 0 } },
          { child: 'words', at: 0.95, duration: 0.2, to: { scale: 1.4, alpha: 0 } },
        ],
      },
    },
  },
  [
    shape('skillBand', { name: 'ours', left: 0, right: 0, top: 80, height: 170 }),
    shape('skillBand', {
      name: 'theirs',
      left: 0,
      right: 0,
      top: 80,
      height: 170,
      rotation: 180,
      pivot: [0.5, 0.5],
    }),
    icon('swords', 'crossed-swords steel', { size: 230, centre: 'both', pivot: [0.5, 0.5] }),
    text.event('words', '开战', { centre: 'both', pivot: [0.5, 0.5] }),
  ],
);
