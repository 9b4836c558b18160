import { component, icon, noneSome, picture, shape, text } from '#design';

const pages = { 特效: ['0', '1'], 倒计时: noneSome, 红点: noneSome };

/** Button of an offer or event, with its countdown. */
export default component({ width: 90, height: 100, as: 'button', pages, transitions: { shine: shining() } }, [
  picture('img_rays', 'fx/rays', {
    width: 132,
    height: 132,
    left: -21,
    top: -35,
    pivot: [0.5, 0.5],
    alpha: 0.7,
    additive: true,
    untouchable: true,
    on: { 特效: '1' },
  }),
  shape('roundButton', { width: 60, height: 60, left: 15, top: 1 }),
  // The icon is larger than the ring, to give each button an outline of its own.
  icon('icon', '活动_福利', { size: 60, left: 15, top: -4 }),
  text.outlined('lb_name', '七日目标', {
    left: -1,
    right: -1,
    top: 54,
    height: 26,
    align: 'centre',
    size: 19,
    fit: 'shrink',
  }),
  text.countdown('lb_buy_limit', '02:03:04', {
    left: 1,
    right: 1,
    top: 76,
    height: 22,
    align: 'centre',
    fit: 'shrink',
    on: { 倒计时: '有' },
  }),
  shape('badgeDot', { width: 24, height: 24, left: 61, top: -5, on: { 红点: '有' } }),
]);

function shining() {
  return {
    auto: -1,
    steps: [{ child: 'img_rays', at: 0, duration: 24, ease: 'linear', to: { rotation: 360 } }],
  } as const;
}
