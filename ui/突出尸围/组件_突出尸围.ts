import { part, picture } from '#design';
import { smallGame } from '../样板/small-game';

const length = 1280;
/** Wider than the display, because the field shakes. */
const tile = { left: -16, width: 752, height: length };

/** Mini-game on a bridge that scrolls by. Its tile repeats seamlessly. */
export default smallGame({
  name: '突出尸围',
  hint: '左右滑动，穿过增益之门，躲开尸群',
  hand: 'across',
  lives: 3,
  goal: '突围进度',
  background: [
    part('road', { left: 0, top: -length, width: 720, height: 3 * length }, [
      picture('field-map/lane-road', { ...tile, top: 0 }),
      picture('field-map/lane-road', { ...tile, top: length }),
      picture('field-map/lane-road', { ...tile, top: 2 * length }),
    ]),
  ],
});
