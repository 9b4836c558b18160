/*
 * Builds a row with an icon, a title and the old and new value around an arrow; the value names
 * are the same in each row, so code must look them up inside the part called `name`.
 */
import { type Element, icon, part, row, text } from '#design';

/** An attribute before and after a change. */
export function growthRow(name: string, title: string, iconName: string): Element {
  return part(name, { height: 44 }, [
    row({ left: 16, right: 16, top: 0, bottom: 0, gap: 10 }, [
      icon(iconName, { size: 34 }),
      text.second(title, { grow: 1, size: 24 }),
      text.strong('lb_value_last', '0', { width: 120, align: 'right', size: 24 }),
      icon('金箭头', { size: 22, rotation: -90, pivot: [0.5, 0.5] }),
      text.strong('lb_grow_up', '0', { width: 120, align: 'right', size: 24, color: '#2A7A5C' }),
    ]),
  ]);
}
