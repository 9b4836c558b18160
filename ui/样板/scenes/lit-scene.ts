import { type Element, part, picture, shape, type TransitionStep } from '#design';
import type { Place } from '#design/element';
import { inset } from '../../公用0组件/cell';

const height = 236;
const rays = 760;

const turn: TransitionStep = { child: 'rays', at: 0, duration: 40, ease: 'linear', to: { rotation: 360 } };

/** A framed object in front of turning rays, as header of a window. */
export const litScene = (subject: readonly Element[], place: Place = { self: 'stretch' }): Element =>
  part('', { height, untouchable: true, ...place }, [
    part('', { ...inset(2), overflow: 'hidden', transitions: { turn: { auto: -1, steps: [turn] } } }, [
      shape('store', inset(0)),
      picture('rays', 'fx/rays', {
        centre: 'x',
        top: (height - rays) / 2,
        width: rays,
        height: rays,
        pivot: [0.5, 0.5],
        alpha: 0.6,
        additive: true,
      }),
      shape('halo', { centre: 'x', top: -90, width: 460, height: 420, alpha: 0.9 }),
      ...subject,
    ]),
    shape('artFrame', inset(-2)),
  ]);

/** An open treasure chest, as header of windows that list a chest's content. */
export const hoard = (place?: Place): Element =>
  litScene(
    [
      picture('ground/hoard', { left: -20, right: -20, bottom: -14, height: 130 }),
      picture('field-map/chest-open', { centre: 'x', bottom: 4, width: 236, height: 210 }),
    ],
    place,
  );
