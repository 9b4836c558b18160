import { component, noYes, part, picture, shape, text, use } from '#design';

/** Reward for an online time: locked, claimable or claimed. */
export default component({ width: 118, height: 141, pages: { 已领取: noYes } }, [
  part('com_effect', { left: -11, top: -14, width: 140, height: 140, untouchable: true }, [
    picture('fx/rays', { additive: true, alpha: 0.7 }),
    shape('chosen', { left: 18, top: 18, width: 104, height: 104 }),
  ]),
  use('com_icon', 'ui://公用0组件/公用_道具_all', { left: 7, top: 4, untouchable: true }),
  shape('taken', { left: 7, top: 4, width: 104, height: 104, on: { 已领取: '是' } }),
  text.small('text_time', '10分钟', { centre: 'x', top: 110 }),
]);
