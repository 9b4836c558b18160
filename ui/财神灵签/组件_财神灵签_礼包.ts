/*
 * Fills the shared gift shop template; packs must name the row component's path exactly.
 */
import { picture } from '#design';
import { giftShop } from '../样板/fairs/gift-shop';

export default giftShop({
  title: '灵签礼包',
  description: '心诚则灵，签到财来',
  hue: 4,
  scene: [picture('festival/fortune', { right: -60, top: -12, width: 720, height: 190 })],
  packs: 'ui://财神灵签/组件_财神灵签_礼包_行',
});
