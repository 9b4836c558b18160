/*
 * Builds a band across the whole width that slides in from the team's side with a bust and the
 * skill's text. Each side has its own page, 喊招左 or 喊招右, which the battle component must declare.
 * Both bands occupy the same area, and neither takes touches.
 */
import { type Element, part, picture, shape, text } from '#design';

/** Announces a hero's skill, with his portrait. */
export function skillBand(side: 'L' | 'R'): Element {
  const isLeft = side === 'L';
  const digit = isLeft ? 0 : 1;
  // Used as computed keys: the text starts 240 from the team's edge and ends 20 before the
  // opposite one.
  const edge = isLeft ? 'left' : 'right';
  const other = isLeft ? 'right' : 'left';
  // The transition moves the child `band`, not this part, by the display's width of 720. The
  // background is mirrored about its centre, so a scale of -1 leaves it in place. At 325 pixels
  // the bust is taller than the part and rises 97 above it.
  return part(
    `com_skill${digit}`,
    {
      left: 0,
      right: 0,
      top: 100,
      height: 232,
      untouchable: true,
      on: { [isLeft ? '喊招左' : '喊招右']: '显示' },
      transitions: {
        t0: {
          steps: [
            {
              child: 'band',
              at: 0,
              duration: 0.16,
              ease: 'cubicOut',
              from: { x: isLeft ? -720 : 720, alpha: 0.3 },
              to: { x: 0, alpha: 1 },
            },
          ],
        },
      },
    },
    [
      part('band', { left: 0, right: 0, top: 0, bottom: 0 }, [
        shape(isLeft ? 'skillBandOurs' : 'skillBandTheirs', {
          left: 0,
          right: 0,
          bottom: 0,
          height: 170,
          scale: [isLeft ? 1 : -1, 1],
          pivot: [0.5, 0.5],
        }),
        picture('img_bust', '', {
          [edge]: -54,
          bottom: 4,
          width: 370,
          height: 325,
          pivot: [0.5, 0.5],
          untouchable: true,
        }),
        text.skill(`lb_skill${digit}`, '', {
          [edge]: 240,
          [other]: 20,
          top: 82,
          height: 130,
          align: 'centre',
          valign: 'middle',
          fit: 'shrink',
        }),
      ]),
    ],
  );
}
