import { component, picture, shape } from '#design';
import { inside } from './cell';

/** A guild's emblem on its ground. */
export default component({ width: 92, height: 92 }, [
  shape('cell', { ...inside(0), quality: 'blue' }),
  picture('icon', '联盟_龙魂', { ...inside(14), fit: 'contain' }),
]);
