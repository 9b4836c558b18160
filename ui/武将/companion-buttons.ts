import { button, type Element, text } from '#design';

const place = { right: 16, centre: 'y', width: 142 } as const;

/**
 * Buttons to add a supporter to a team or remove him.
 *
 * @param controller - controller with the pages 可上阵, 已上阵 and `outOfReach`
 * @param outOfReach - page and label for supporters that aren't available
 */
export function companionButtons(controller: string, outOfReach: string): Element[] {
  return [
    button('btn_up', '上阵', { ...place, on: { [controller]: '可上阵' } }),
    button.second('btn_down', '下阵', { ...place, on: { [controller]: '已上阵' } }),
    text.second(outOfReach, { ...place, align: 'centre', on: { [controller]: outOfReach } }),
  ];
}
