/*
 * Shows the legion screen with five sample merits and one finished task, then with 200 copies of a
 * long entry.
 */
import { screenExample } from '#design/example';
import { Legion } from '#test/screens/legion';

const merits = [
  { name: '拔山客', power: '312.8万', merit: 10000, state: '已领取' },
  { name: '南风知意', power: '286.4万', merit: 10000, state: '可领取' },
  { name: '长平旧卒', power: '271.0万', merit: 10000, state: '可领取' },
  { name: '老将军饭否', power: '228.6万', merit: 8260, state: '未达成' },
  { name: '运筹一卷', power: '196.3万', merit: 6410, state: '未达成' },
] as const;
const longest = { name: '一个名字很长的玩家', power: '99,999.9亿', merit: 9999, state: '未达成' } as const;
const tasks = [{ goods: '兵书', count: 5, done: 10, times: 10 }];

/**
 * `endTime` is in seconds, so the milliseconds of `Date.now()` are divided by 1000. The fullest
 * example ends 99 hours, or 356,400 seconds, after the module loads.
 */
export default screenExample(Legion, {
  typical: { merits, tasks, endTime: 0 },
  fullest: { merits: Array(200).fill(longest), tasks, endTime: Date.now() / 1000 + 99 * 3600 },
});
