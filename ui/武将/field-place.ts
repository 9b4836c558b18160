import { button, type Element, part, shape, use } from '#design';

/** Position of a hero's feet, and his scale. */
export interface FieldPlace {
  x: number;
  y: number;
  size: number;
}

/** Pages for free and taken positions, and for the one below a dragged hero. */
export const ringPages = ['空', '有', '目标'];

export function ring(index: number, { x, y, size }: FieldPlace): Element {
  const width = Math.round(128 * size);
  const height = Math.round(42 * size);
  return part(
    `com_ring${index}`,
    {
      left: x - width / 2,
      top: y - height / 2,
      width,
      height,
      pages: { 状态: ringPages },
      untouchable: true,
    },
    [
      shape('placeEmpty', {
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        when: { 状态: { 有: { skin: 'placeOurs' }, 目标: { skin: 'placeTarget' } } },
      }),
    ],
  );
}

export function heroAtPlace(name: string, { x, y, size }: FieldPlace, more: object = {}): Element {
  return use(name, 'ui://武将/组件_武将布阵_站位', {
    left: x - 90,
    top: y - 200,
    hidden: true,
    untouchable: true,
    userData: { size },
    ...more,
  });
}

/** Touch area for dragging a hero. */
export function grip(name: string, { x, y }: FieldPlace): Element {
  return button.ghost(name, { left: x - 70, top: y - 165, width: 140, height: 190 });
}
