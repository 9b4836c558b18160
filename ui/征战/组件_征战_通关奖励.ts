import { taskList } from './task-list';

export default taskList('通关奖励');
