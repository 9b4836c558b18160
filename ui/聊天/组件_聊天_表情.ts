/*
 * Draws one emote as a button, its picture centred in a 76-pixel square.
 */
import { component, picture } from '#design';

export default component({ width: 76, height: 76, as: 'button' }, [
  picture('icon', '表情_1', { left: 10, top: 8, width: 56, height: 60, fit: 'contain' }),
]);
