export const loadingText = '正在加载中，请稍后...\nLoading...';
export const failureText = '加载失败，请检查网络后点击屏幕重试\nLoading failed. Tap to try again.';

const firstRunText = '首次加载时间较长，请主公耐心等待';
const tips = [
  '主城正在搭建中',
  '武将摸鱼状态正在解除',
  '沉睡的武将正在苏醒',
  '赤兔马正在热身',
  '美人正在化妆中',
];

/** Returns the text for a first run, with a random tip. */
export function pickFirstRunText(): string {
  return `${firstRunText}\n${tips[Math.round(Math.random() * (tips.length - 1))]}`;
}
