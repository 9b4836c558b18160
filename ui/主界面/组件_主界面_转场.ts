import { column, component, part, text } from '#design';

const wait = 0.12;
const time = 0.5;
const outside = -24;

/** Half of the game's name, beside the edge where the gate's halves meet. */
const name = (characters: string, side: 'left' | 'right') =>
  column(
    { [side]: 34, centre: 'y', gap: 4 },
    [...characters].map(character => text.event(character, { size: 150 })),
  );

/** Transition to the city: a gate opens. Its halves reach beyond the display. */
export default component(
  {
    width: 720,
    height: 1280,
    transitions: {
      t0: {
        steps: [
          { child: 'left', at: wait, duration: time, ease: 'cubicIn', from: { x: outside }, to: { x: -400 } },
          { child: 'right', at: wait, duration: time, ease: 'cubicIn', from: { x: 360 }, to: { x: 740 } },
        ],
      },
    },
  },
  [
    part('left', { left: outside, top: outside, bottom: outside, width: 384, skin: 'tealPanel' }, [
      name('关点', 'right'),
    ]),
    part('right', { right: outside, top: outside, bottom: outside, width: 384, skin: 'tealPanel' }, [
      name('山兵', 'left'),
    ]),
  ],
);
