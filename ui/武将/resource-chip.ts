import { type Element, icon, part, row, shape, text } from '#design';

/** The player's amount of a resource. A tap shows where to get more. */
export function resourceChip(name: string, resource: string, width = 160): Element {
  return part(name, { as: 'button', width, height: 40, skin: 'chip' }, [
    icon('icon', resource, { size: 38, left: 0, centre: 'y' }),
    text.strongOnTeal('title', '0', { left: 40, right: 36, centre: 'y', align: 'centre', size: 24 }),
    shape('plus', { width: 26, height: 26, right: 8, centre: 'y' }),
  ]);
}

/** Amount of a resource that something costs. Code colours it if the player has too little. */
export function resourceCost(picture: string, label: string, resource: string): Element {
  return row({ skin: 'chip', width: 190, height: 40 }, [
    icon(picture, resource, { size: 38 }),
    text.value(label, '0', { grow: 1, align: 'right', size: 25, margin: [0, 14, 0, 0] }),
  ]);
}
