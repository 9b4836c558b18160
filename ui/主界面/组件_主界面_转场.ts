import { component, part } from '#design';

const wait = 0.12;
const time = 0.5;
const outside = -24;

/** A gate that opens onto the city. Of each half, only the edge where they meet can be seen. */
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
    part('left', { left: outside, top: outside, bottom: outside, width: 384, skin: 'tealPanel' }, []),
    part('right', { right: outside, top: outside, bottom: outside, width: 384, skin: 'tealPanel' }, []),
  ],
);
