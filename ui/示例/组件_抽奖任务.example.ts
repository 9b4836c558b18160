/*
 * Shows draw tasks that are finished, unfinished and already taken.
 */
import { screenExample } from '#design/example';
import { DrawTask } from '#test/screens/draw-task';

const tasks = [
  { goods: '兵书', count: 5, times: 10, done: 10 },
  { goods: '玉露', count: 20, times: 30, done: 30 },
  { goods: '破军刃', count: 1, times: 50, done: 32 },
  { goods: '粮草', count: 20000, times: 5, done: 5, isTaken: true },
];

/**
 * `flat` is needed because `fill` repeats the whole array: 20 copies of four tasks become one list
 * of 80.
 */
export default screenExample(DrawTask, { typical: tasks, fullest: Array(20).fill(tasks).flat() });
