import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { Example } from '../../design/example';

const tasks = [
  { goods: '兵书', count: 5, times: 10, done: 10, taken: false },
  { goods: '玉露', count: 20, times: 30, done: 30, taken: false },
  { goods: '破军刃', count: 1, times: 50, done: 32, taken: false },
  { goods: '粮草', count: 20000, times: 5, done: 5, taken: true },
];

const fill = (shown: typeof tasks) => (panel: { tm: typeof List.prototype.tm }) => {
  const list = panel.tm('list_task', List);
  list.init(undefined, (_index, row, task: (typeof tasks)[number]) => {
    row.tm('com_cell.icon').icon = `道具_${task.goods}`;
    row.tm('com_cell.text_count').text = String(task.count);
    row.tm('text_name').text = `累计抽奖${task.times}次`;
    row.tm('btn_get').setSelectedPage('红点', '有');
    const bar = row.tm('bar', ProgressBar);
    bar.max = task.times;
    bar.value = task.done;
    row.setSelectedPage('状态', task.taken ? '已领取' : task.done < task.times ? '未达成' : '可领取');
  });
  list.update(shown);
};

export default { typical: fill(tasks), fullest: fill([...tasks, ...tasks]) } satisfies Example;
