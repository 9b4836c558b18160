import { component, noYes, shape, text } from '#design';

const middle = 31;

/** The road goes up and down between the stations. */
const upper = 44;
const lower = 84;

/** Something that lies in the middle of the station, wherever that is. */
const onStation = (size: number) => {
  const top = upper - size / 2;
  const when = { 位置: { 低: { y: top + lower - upper } } };
  return { width: size, height: size, left: middle - size / 2, top, when };
};

/** A step of the way to the next station. */
const step = shape('roadDot', {
  width: 10,
  height: 10,
  left: 2 * middle - 5,
  top: (upper + lower) / 2 - 5,
  on: { 末关: '否' },
});

/** A stage on the road of its chapter, and the way that leads on from it. */
export default component(
  {
    width: 2 * middle,
    height: 128,
    pages: { 状态: ['未到', '当前', '已过'], 位置: ['高', '低'], 末关: noYes },
  },
  [
    step,
    shape('stationAhead', { ...onStation(48), on: { 状态: '未到' } }),
    shape('stationPassed', { ...onStation(48), on: { 状态: '已过' } }),
    shape('stationNow', { ...onStation(60), on: { 状态: '当前' } }),
    text.name('text_number', '10', { ...onStation(30), align: 'centre' }),
  ],
);
