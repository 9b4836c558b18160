import { hostGift } from './host-gift';

/** Daily gift for opening the game from the host's sidebar. */
export default hostGift(
  '侧栏好礼',
  'host/sidebar',
  ['点击下方按钮，前往首页侧边栏', '在侧边栏中点击本游戏图标', '返回游戏即可领取，每日一次'],
  '前往侧边栏',
);
