import { type Element, stack, use } from '#design';

/** A skill's picture at the head of a float. */
export const skillEmblem: Element = stack({ width: 150, height: 150 }, [
  use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', {
    left: 0,
    top: 0,
    scale: [150 / 88, 150 / 88],
  }),
]);
