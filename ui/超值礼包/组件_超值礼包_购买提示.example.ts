import { SuperGiftTips } from '#features/activity/cheap-gifts/super-gift-tips';
import { screenExample } from '../../design/example';

export default screenExample(SuperGiftTips, { typical: undefined });
