import { button, type Element, icon, part, picture, shape, stack, text } from '#design';
import { inset, perQuality, qualityPages } from '../公用0组件/cell';

const size = 80;

interface SlotOptions {
  title: string;
  /** Icon of the empty slot. */
  icon: string;
  place: { left?: number; right?: number; top: number };
  on?: Record<string, string>;
}

/**
 * Slot for a supporter of the team, such as a beast.
 *
 * @param content - returns the element in the filled slot, for a given position
 */
export function sideSlot(
  name: string,
  { title, icon: picture, place, on }: SlotOptions,
  content: (place: object) => Element,
): Element {
  const box = { left: 0, top: 0, width: size, height: size };
  return stack({ ...place, width: size, height: size + 14, on }, [
    shape('slot', box),
    icon(picture, { size: 34, centre: 'x', top: 18, alpha: 0.5 }),
    shape('plus', { width: 24, height: 24, right: 4, top: 4 }),
    content(box),
    stack({ left: 10, right: 10, bottom: 0, height: 28, skin: 'slotLabel' }, [
      text.smallOnTeal(title, { centre: 'both', color: '#F8EDD3' }),
    ]),
    button.ghost(name, inset(0)),
  ]);
}

/** A beauty's head. The pages of `q` are the quality ids. */
export function beautyHead(place: object): Element {
  return part('item7', { ...place, hidden: true, pages: { q: ['无', ...qualityPages] } }, [
    shape('portraitFrame', { ...inset(0), when: { q: perQuality(quality => ({ quality })).品质 } }),
    picture('img_head', '', inset(6)),
  ]);
}
