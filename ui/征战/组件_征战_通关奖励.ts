/*
 * Fills the shared task list with a title and a picture.
 */
import { taskList } from './task-list';

export default taskList('通关奖励', { name: 'map/chapter-4', top: -90, width: 720, height: 560 });
