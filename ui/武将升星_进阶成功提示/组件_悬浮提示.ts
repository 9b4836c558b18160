import { floating } from '../提示/floating';

export default floating('扩充成功，背包上限+5');
