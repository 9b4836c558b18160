/*
 * Tab made with 94, against 116 in 组件_武将_穿戴_标签5.
 */
import { tab } from '../样板/gear/tab';

export default tab(94);
