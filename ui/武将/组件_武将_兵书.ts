import { growthPopup } from './growth-popup';
import { skillEmblem } from './skill-emblem';

/** Upgrade of a hero's skill from a book of war. */
export default growthPopup({
  emblem: skillEmblem,
  costs: ['道具_兵书残页', '道具_铜钱'],
  raise: '升级',
  beside: '遗忘',
});
