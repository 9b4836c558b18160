/*
 * Draws a crossbow on a fixed post, with the bow as a separate child so that it can turn and
 * recoil alone.
 */
import { component, picture, type TransitionStep } from '#design';

const width = 278;
const height = 300;
/** Lower centre of the post. */
const foot = { x: width / 2, y: height - 18 };
/** Point around which the crossbow turns. */
const swivel = { x: foot.x, y: foot.y - 84 };

/**
 * With a height of 300 the foot is at y = 282 and the swivel at 198; a shot pushes the bow to 208
 * and back.
 */
const recoil: TransitionStep[] = [
  { child: 'bow', at: 0, duration: 0.05, from: { y: swivel.y }, to: { y: swivel.y + 10 } },
  { child: 'bow', at: 0.05, duration: 0.14, ease: 'backOut', to: { y: swivel.y } },
];

export default component({ width, height, transitions: { shoot: { steps: recoil } } }, [
  picture('field-map/crossbow-post', { left: foot.x - 102, top: foot.y - 99, width: 196, height: 122 }),
  picture('bow', 'field-map/crossbow-post-bow', {
    left: swivel.x,
    top: swivel.y,
    width: 278,
    height: 247,
    pivot: [139 / 278, 192 / 247],
    pivotAsAnchor: true,
  }),
]);
