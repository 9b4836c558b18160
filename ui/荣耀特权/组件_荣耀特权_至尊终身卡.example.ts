import { PrivilegeType } from '#app/enum/recharge';
import { cardExample } from './example-cards';

export default cardExample(PrivilegeType.ZhiZunZhongShenKa);
