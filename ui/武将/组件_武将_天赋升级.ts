import { growthPopup } from './growth-popup';
import { skillEmblem } from './skill-emblem';

/** Upgrade of a talent. */
export default growthPopup({
  emblem: skillEmblem,
  costs: ['道具_悟道果', '道具_铜钱'],
  raise: '升级',
  beside: '重置',
});
