import { type Element, use } from '#design';

/** Icon of a skill, in the header of a popup. */
export const skillEmblem: Element = use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', {
  width: 150,
  height: 150,
});
