/*
 * Toast for gained copper coins, with a sample amount as text.
 */
import { toast } from '../提示/toast';

export default toast('12.5万(VIP3加成)', { picture: '货币_铜钱', color: '#FFE08A' });
