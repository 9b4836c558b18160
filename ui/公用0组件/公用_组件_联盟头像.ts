/*
 * Draws a blue cell and over it an emblem, inset by 14 and fitted without cropping.
 */
import { component, picture, shape } from '#design';
import { inset } from './cell';

export default component({ width: 92, height: 92 }, [
  shape('cell', { ...inset(0), quality: 'blue' }),
  picture('icon', '联盟_龙魂', { ...inset(14), fit: 'contain' }),
]);
