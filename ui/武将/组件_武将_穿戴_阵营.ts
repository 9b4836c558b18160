import { tab } from '../穿戴/tab';

export default tab(94);
