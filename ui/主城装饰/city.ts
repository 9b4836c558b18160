import { component, part, use } from '#design';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * The city. The visible layers are in `overLayer`. `city` is an empty scroll area that defines how far the view can
 * move.
 */
export const city = component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  part('city', { ...whole, overflow: 'scroll-x', untouchable: true }, [
    part('allLayer', { left: 0, top: 0, width: 2200, height: 1280 }, []),
  ]),
  use('overLayer', 'ui://主城装饰/组件_城景', whole),
]);
