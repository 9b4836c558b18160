import type { Element, Place, ShownOn } from '../element';
import { column, part } from './flows';
import { picture, text } from './leaves';

interface NoteOptions extends Place {
  on?: ShownOn;
  /** Name by which code shows the note and sets its text. A named note is hidden at first. */
  name?: string;
  isOnTeal?: boolean;
  /** Button below the message. */
  action?: Element;
}

/**
 * Message in place of an empty list, with a picture of a sleeping cat. Centred in its container unless it has a
 * position.
 *
 * ```ts
 * emptyNote('还没有找到联盟', { on: { 有无: '无' }, action: button('btn_create', '创建联盟') })
 * ```
 */
export function emptyNote(message: string, options: NoteOptions = {}): Element {
  const { name, isOnTeal = false, action, on, ...place } = options;
  const isPlaced = Object.keys(place).some(key => key !== 'width' && key !== 'height');
  const middle: Place = isPlaced ? {} : { centre: 'both' };
  const properties = {
    main: 'centre',
    cross: 'centre',
    gap: 12,
    width: 540,
    height: action ? 300 : 200,
    ...middle,
    ...place,
  } as const;
  const look = { self: 'stretch', align: 'centre', size: 26, fit: 'shrink' } as const;
  const style = text[isOnTeal ? 'secondOnTeal' : 'second'];
  const children = [
    picture('note/sleeping-cat', { width: 216, height: 94 }),
    name ? style('title', message, look) : style(message, look),
    action,
  ];
  return name
    ? part(
        name,
        { ...properties, as: 'button', direction: 'column', hidden: true, untouchable: !action },
        children,
      )
    : column({ ...properties, on }, children);
}
