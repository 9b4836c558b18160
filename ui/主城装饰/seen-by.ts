import { type Element, part } from '#design';

/** Elements that are only visible by day or at night. They fade in and out. */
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
