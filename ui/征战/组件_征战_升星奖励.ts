/*
 * Fills the shared task window with a title and header art.
 */
import { taskList } from './task-list';

export default taskList('升星奖励', { name: 'altar/star', top: -150, width: 720, height: 760 });
