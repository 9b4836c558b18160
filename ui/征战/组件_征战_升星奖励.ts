import { taskList } from './task-list';

export default taskList('升星奖励');
