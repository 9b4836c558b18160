import { component, type Design, picture, shape } from '#design';
import type { Quality } from '#platform/look/colours';

/** Size of the drawing, which points to the right. */
const drawn = { width: 145, height: 24 };

/** An arrow that flies upwards, with a glow in the colour of its quality. */
export function arrow(quality: Quality, size = 0.8): Design {
  const [width, height] = [drawn.width * size, drawn.height * size];
  const box = { width: 60, height: 120 };
  return component(box, [
    shape('aura', { left: -6, top: -6, width: 72, height: 96, quality, alpha: 0.8 }),
    picture('fx/arrow', {
      left: (box.width - width) / 2,
      top: (box.height - height) / 2,
      width,
      height,
      rotation: -90,
      pivot: [0.5, 0.5],
    }),
  ]);
}
