import { effect, overSide } from '../普攻/effect';
import { stormCloud } from './side-shapes';

/** Clouds gather over the enemies as the dragon comes. */
export default effect(
  ...overSide(
    'other',
    stormCloud.map(layer => ({ ...layer, at: 0.3 })),
  ),
);
