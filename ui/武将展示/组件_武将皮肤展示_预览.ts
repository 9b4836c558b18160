import { dialog, picture, stack } from '#design';
import { skinBonuses } from './skin-bonuses';
import { stage } from './stage';

/** Preview of a skin with max-level bonuses. */
export default dialog('赵云·龙胆', { width: 700 }, [
  stage(
    '展示_文字_龙胆战铠',
    picture('img_hero', '', { left: -150, top: -292, width: 300, height: 344, fit: 'contain' }),
  ),
  stack({ height: 176, skin: 'tealPanel' }, [skinBonuses({ left: 8, right: 8, top: 8, bottom: 8 })]),
]);
