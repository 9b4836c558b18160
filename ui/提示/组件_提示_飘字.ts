import { floating } from './floating';

export default floating('使用成功');
