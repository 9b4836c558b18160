import { button, type Element, text } from '#design';

const place = { right: 16, centre: 'y', width: 142 } as const;

/**
 * What the player can do with somebody who could stand behind a team.
 *
 * @param controller - its pages are 可上阵, 已上阵 and the one for who is out of reach
 */
export function companionButtons(controller: string, outOfReach: string): Element[] {
  return [
    button('btn_up', '上阵', { ...place, on: { [controller]: '可上阵' } }),
    button.second('btn_down', '下阵', { ...place, on: { [controller]: '已上阵' } }),
    text.second(outOfReach, { ...place, align: 'centre', on: { [controller]: outOfReach } }),
  ];
}
