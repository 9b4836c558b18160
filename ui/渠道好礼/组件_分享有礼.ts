import { hostGift } from './host-gift';

/** Daily gift for sharing the game with friends. */
export default hostGift(
  '分享有礼',
  'host/share',
  ['点击下方按钮，选择好友或群聊', '邀请好友，一同逐鹿中原', '分享之后即可领取，每日一次'],
  '分享给好友',
);
