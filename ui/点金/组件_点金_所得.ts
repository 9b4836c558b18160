import { floating } from '../提示/floating';

export default floating('12.5万(VIP3加成)', { picture: '货币_铜钱', color: '#FFE08A' });
