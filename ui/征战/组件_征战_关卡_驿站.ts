import { component, noYes, shape, text } from '#design';

const centreX = 31;

/** Vertical centre of the stage on the pages 高 and 低 of the controller 位置. */
const highY = 44;
const lowY = 84;

/** Position of an element in the centre of the stage. */
const centredOnStage = (size: number) => {
  const top = highY - size / 2;
  const when = { 位置: { 低: { y: top + lowY - highY } } };
  return { width: size, height: size, left: centreX - size / 2, top, when, pivot: [0.5, 0.5] } as const;
};

/** A stage on the road, with a dot that leads to the next one. */
export default component(
  {
    width: 2 * centreX,
    height: 128,
    pages: { 状态: ['未到', '当前', '已过'], 位置: ['高', '低'], 末关: noYes },
    transitions: {
      // Highlights the current stage.
      beat: {
        times: -1,
        steps: [
          { child: 'now', at: 0, duration: 0.5, ease: 'sineInOut', from: { scale: 1 }, to: { scale: 1.1 } },
          { child: 'now', at: 0.5, duration: 0.7, ease: 'sineInOut', to: { scale: 1 } },
        ],
      },
    },
  },
  [
    shape('stationDot', {
      width: 10,
      height: 10,
      left: 2 * centreX - 5,
      top: (highY + lowY) / 2 - 5,
      on: { 末关: '否' },
    }),
    shape('stationAhead', { ...centredOnStage(48), on: { 状态: '未到' } }),
    shape('stationPassed', { ...centredOnStage(48), on: { 状态: '已过' } }),
    shape('stationNow', { name: 'now', ...centredOnStage(60), on: { 状态: '当前' } }),
    text.strong('text_number', '10', {
      ...centredOnStage(30),
      align: 'centre',
      size: 24,
      when: {
        ...centredOnStage(30).when,
        状态: { 未到: { color: '#9C8052' }, 当前: { color: '#FFF3DD' }, 已过: { color: '#4A2A0A' } },
      },
    }),
  ],
);
