import { growthPopup } from './growth-popup';
import { skillEmblem } from './skill-emblem';

/** What a hero has learnt from a book, and what comes next. */
export default growthPopup({
  emblem: skillEmblem,
  costs: ['道具_兵书残页', '道具_铜钱'],
  raise: '升级',
  beside: '遗忘',
});
