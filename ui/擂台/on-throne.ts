import { type Element, icon, shape, text, use } from '#design';

/** A player's avatar on the throne, for a page of standard height. */
export const onThrone = (name: string): readonly Element[] => [
  icon('桂冠', { size: 84, centre: 'x', top: 126 }),
  use(name, 'ui://公用0组件/公用_组件_玩家头像', { centre: 'x', top: 198, width: 136, height: 136 }),
];

/** A label on the throne. */
export const seatPlate = (label: string): readonly Element[] => [
  shape('plate', { centre: 'x', top: 344, width: 130, height: 44 }),
  text.value(label, { centre: 'x', top: 347, size: 28 }),
];
