import { hostGift } from './host-gift';

/** Gift for adding the game to the home screen. */
export default hostGift(
  '添加桌面',
  'host/home-screen',
  ['点击下方按钮，将游戏添加到手机桌面', '以后从桌面图标，一键直达战场', '添加后回到此处领取好礼'],
  '添加到桌面',
);
