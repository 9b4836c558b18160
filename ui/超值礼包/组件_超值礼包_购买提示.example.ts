import { SuperGiftTips } from '#features/activity/cheap-gifts/purchase-tips';
import { screenExample } from '../../design/example';

export default screenExample(SuperGiftTips, { typical: undefined });
