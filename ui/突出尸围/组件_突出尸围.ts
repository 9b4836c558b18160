import { part, picture } from '#design';
import { smallGame } from '../样板/small-game';

const length = 1280;
/** A little wider than the display: it shakes. */
const tile = { left: -16, width: 752, height: length };

/** A bridge that passes by. Its drawing follows itself without a seam. */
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
