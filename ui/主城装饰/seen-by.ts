import { type Element, part } from '#design';

/** What is seen by day or at night only. It fades into the other as the light does. */
export const seenBy = (time: 'day' | 'night', children: readonly Element[], more: object = {}): Element =>
  part(
    '',
    {
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      untouchable: true,
      hidden: time === 'night',
      userData: { shines: time },
      ...more,
    },
    [...children],
  );
